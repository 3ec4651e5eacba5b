/** Bundled files are numbers to the app. */
module.exports = 1
