// Exports an empty object, for imports that need no content.
module.exports = {}
