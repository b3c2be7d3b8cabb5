/*
 * Builds a minimal Expo web app to serve as a baseline for load times. The project is written into
 * a cache folder under node_modules and exported there, and a finished build is reused by later
 * calls.
 */
import { copyFileSync, existsSync, mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs"
import { join } from "node:path"
import { bin, ROOT, run } from "../tools.mjs"

/**
 * The root must name the routes folder made below, and baseUrl must match the /web/ address at
 * which loads.mjs opens the build.
 */
const CONFIG = {
  expo: {
    name: "Empty",
    slug: "empty",
    web: { bundler: "metro", output: "single" },
    plugins: [["expo-router", { root: "routes", sitemap: false }]],
    experiments: { baseUrl: "/web", reactCompiler: true },
  },
}

const SCREEN = `import { TextInput, View } from "react-native"

export default function Empty() {
  return (
    <View>
      <TextInput />
    </View>
  )
}
`

/** Builds an app on the same stack that has one screen and one field, and gives the folder of its web build. */
export async function buildEmptyApp() {
  const folder = join(ROOT, "node_modules", ".cache", "siltpath", "empty-app")
  const built = join(folder, "dist")
  // A change to CONFIG or SCREEN shows up only after the cached folder has been deleted.
  if (existsSync(join(built, "index.html"))) return built
  console.log("Building the empty app …")
  // Clears what an unfinished build left behind, since symlinkSync throws if its link already
  // exists.
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(join(folder, "routes"), { recursive: true })
  for (const name of ["package.json", "tsconfig.json"]) {
    copyFileSync(join(ROOT, name), join(folder, name))
  }
  symlinkSync(join(ROOT, "node_modules"), join(folder, "node_modules"))
  writeFileSync(join(folder, "app.json"), JSON.stringify(CONFIG))
  writeFileSync(join(folder, "index.ts"), 'import "expo-router/entry"\n')
  writeFileSync(join(folder, "routes", "index.tsx"), SCREEN)
  // The output folder is relative to cwd, which makes it the same folder as built.
  await run(bin("expo"), ["export", "-p", "web", "--output-dir", "dist"], {
    cwd: folder,
    stdio: ["ignore", "ignore", "inherit"],
  })
  return built
}
