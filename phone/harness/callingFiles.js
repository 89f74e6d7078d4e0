/**
 * The preset looks through the calling files for a native module's own stand-in. The library that it asks for them
 * can't read the path of a folder like "zuvo (1)".
 */
exports.getSync = () => {
  const { prepareStackTrace } = Error
  Error.prepareStackTrace = (_, calls) => calls.map((call) => ({ fileName: call.getFileName() ?? '' }))
  const { stack } = new Error()
  Error.prepareStackTrace = prepareStackTrace
  return stack
}
