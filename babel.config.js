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

/** react-native-web lists all its parts in one file; each then runs when it is first asked for. */
const partsOnDemand = ({ template, types }) => {
  const mark = template.statement("Object.defineProperty(exports, '__esModule', { value: true })")
  const part = template.statement(
    "Object.defineProperty(exports, NAME, { enumerable: true, get: () => require(PATH).default })",
  )
  return {
    visitor: {
      Program: (path) => void path.unshiftContainer("body", mark()),
      ExportNamedDeclaration(path) {
        const { source, specifiers } = path.node
        const names = specifiers.map(({ exported }) => types.stringLiteral(exported.name))
        path.replaceWithMultiple(names.map((NAME) => part({ NAME, PATH: source })))
      },
    },
  }
}

/** Chromium 80 can't read `??=`. Expo's preset brings the plugin, but leaves it out of web builds. */
const LOGICAL_ASSIGNMENT = require.resolve("@babel/plugin-transform-logical-assignment-operators", {
  paths: [require.resolve("babel-preset-expo")],
})

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === "web")
  return {
    // Presets run last to first, and the React Compiler must see the code as it was written.
    presets: [{ plugins: isWeb ? [LOGICAL_ASSIGNMENT] : [] }, "babel-preset-expo"],
    overrides: [
      { test: (file = "") => file.endsWith("react-native-web/dist/index.js"), plugins: [partsOnDemand] },
    ],
    env: { test: { plugins: [requireOnDemand] } },
  }
}
