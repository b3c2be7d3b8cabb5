// Who may import whom, by resolved path. `npm run lint` checks it.

/** The app's folders; each imports only from those before it. */
const LAYERS = ["platform", "core", "ui", "shell", "features", "routes"]
/**
 * Matches paths that end in .test.ts or .test.tsx. Only app-stands-alone exempts them, so a test
 * inside a layer may import from testing/ but still has to keep the direction of the layers.
 */
const TEST = "\\.test\\.tsx?$"

/**
 * Gives a pattern for the start of a path: ["service", "e2e"] becomes ^(service|e2e)/. The slash
 * at the end keeps core from matching a folder whose name merely begins with it.
 */
const anyOf = (folders) => `^(${folders.join("|")})/`

/**
 * Makes one rule for each layer but the last, since nothing stands above routes. For core, at
 * index 1, the forbidden targets are ui, shell, features and routes, so a new folder's place in
 * LAYERS decides its rights.
 */
const direction = LAYERS.slice(0, -1).map((layer, index) => ({
  name: `${layer}-imports-downwards`,
  comment: `${layer}/ stands below ${LAYERS.slice(index + 1).join(", ")}: pass in what it needs, or move that down.`,
  from: { path: anyOf([layer]) },
  to: { path: anyOf(LAYERS.slice(index + 1)) },
}))

/**
 * Each entry describes what is forbidden, and the export adds the severity. In
 * feature-keeps-its-subfolders, $1 is the feature captured by `from`: features/chat/a.ts may
 * import features/chat/parts/b.ts, but not features/deeds/parts/b.ts.
 */
const rules = [
  ...direction,
  {
    name: "app-stands-alone",
    comment: "The local service, the tests and the scripts are no part of the app.",
    from: { path: anyOf(LAYERS), pathNot: TEST },
    to: { path: anyOf(["service", "e2e", "testing", "scripts"]) },
  },
  {
    name: "no-cycle",
    comment: "Move what both modules need into a third.",
    from: {},
    to: { circular: true },
  },
  {
    name: "no-ring-of-features",
    comment:
      "What two features need of each other moves down: to core/, to ui/ or into a feature of its own.",
    scope: "folder",
    from: { path: "^features/[^/]+$" },
    to: { path: "^features/", circular: true },
  },
  {
    name: "feature-keeps-its-subfolders",
    comment: "Other features take only the files directly in features/<name>/.",
    from: { path: "^features/([^/]+)/" },
    to: { path: "^features/[^/]+/[^/]+/", pathNot: "^features/$1/" },
  },
  {
    name: "route-takes-a-features-face",
    comment: "A route takes only the files directly in features/<name>/.",
    from: { path: "^routes/" },
    to: { path: "^features/[^/]+/[^/]+/" },
  },
  {
    name: "no-index-in-a-feature",
    comment: "One import from a barrel file pulls all that it names into the importer's script.",
    module: { path: "^features/.*/index\\.tsx?$", numberOfDependentsLessThan: 100 },
    from: {},
  },
  {
    name: "import-resolves",
    comment: "No other rule can see an import that leads nowhere.",
    from: {},
    to: { path: "^(@/|\\.)", couldNotResolve: true },
  },
]

/** @type {import("dependency-cruiser").IConfiguration} */
module.exports = {
  forbidden: rules.map((rule) => ({ ...rule, severity: "error" })),
  options: {
    exclude: { path: "^node_modules/" },
    tsConfig: { fileName: "tsconfig.json" },
    tsPreCompilationDeps: true,
    skipAnalysisNotInRules: true,
  },
}
