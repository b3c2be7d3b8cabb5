import { copyFileSync, existsSync, mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs"
import { join } from "node:path"
import { bin, ROOT, run } from "../tools.mjs"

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
  if (existsSync(join(built, "index.html"))) return built
  console.log("Building the empty app …")
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(join(folder, "routes"), { recursive: true })
  for (const name of ["package.json", "app.config.ts", "tsconfig.json", "babel.config.js"]) {
    copyFileSync(join(ROOT, name), join(folder, name))
  }
  symlinkSync(join(ROOT, "node_modules"), join(folder, "node_modules"))
  writeFileSync(join(folder, "index.ts"), 'import "expo-router/entry"\n')
  writeFileSync(join(folder, "routes", "index.tsx"), SCREEN)
  await run(bin("expo"), ["export", "-p", "web", "--output-dir", "dist"], {
    cwd: folder,
    stdio: ["ignore", "ignore", "inherit"],
  })
  return built
}
