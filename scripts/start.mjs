// Brings a newcomer from a fresh clone to the running app.
import { bin, buildWebApp, installPackages, launch } from "./tools.mjs"

await installPackages()
await buildWebApp()
// Not by `run`: the service has said itself what stopped it.
launch(bin("tsx"), ["service/main.ts"]).on("exit", (code) => process.exit(code ?? 1))
