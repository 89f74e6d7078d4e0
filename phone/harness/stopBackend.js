module.exports = () => globalThis.stopBackend()
