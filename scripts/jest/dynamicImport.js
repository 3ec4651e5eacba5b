/** Parts that load by their own `import()` load in a test too: jest knows `require` only. */
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return
      const load = template.expression('Promise.resolve().then(() => require(SOURCE))')
      path.replaceWith(load({ SOURCE: path.node.arguments[0] }))
    },
  },
})
