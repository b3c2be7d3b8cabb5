// Brings a newcomer from a fresh clone to the running app.
import { bin, buildWebApp, installPackages, run } from "./tools.mjs"

await installPackages()
await buildWebApp()
await run(bin("tsx"), ["service/main.ts"])
