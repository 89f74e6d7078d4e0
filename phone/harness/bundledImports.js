/** A Babel plugin. A phone has one bundle, so `import()` loads nothing: it hands over what is there. */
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
