/** A Babel plugin for tests: `import()` loads nothing, as in a phone's one bundle. It hands over what is there. */
module.exports = ({ types, template }) => ({
  name: 'bundled-imports',
  visitor: {
    CallExpression(call) {
      if (!types.isImport(call.node.callee)) return
      const [name] = call.node.arguments
      call.replaceWith(
        template.expression('Promise.resolve(NAME).then((name) => require(name))')({ NAME: name }),
      )
    },
  },
})
