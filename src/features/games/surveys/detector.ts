const SUBMITTED = 'submitForm'

/** Runs in the form's page: says again and again that its confirmation shows. */
export const SUBMIT_DETECTOR = `setInterval(function () {
  var shown = ['freebirdFormviewerViewResponseConfirmContentContainer', 'vHW8K'].some(function (name) {
    return document.getElementsByClassName(name).length > 0
  })
  if (shown) window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'click', message: '${SUBMITTED}' }))
}, 1500)`

export function isSubmitted(text: string): boolean {
  try {
    return JSON.parse(text)?.message === SUBMITTED
  } catch {
    return false
  }
}
