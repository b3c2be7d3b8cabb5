/** The tests' runner has no `import()` of its own. */
const requireOnDemand = ({ template }) => {
  const load = template.expression("Promise.resolve().then(() => require(PATH))")
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type === "Import") path.replaceWith(load({ PATH: path.node.arguments[0] }))
      },
    },
  }
}

module.exports = (api) => {
  api.cache(true)
  return { presets: ["babel-preset-expo"], env: { test: { plugins: [requireOnDemand] } } }
}
