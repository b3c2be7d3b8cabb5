// Serves the app from its sources beside the service: an edit is in sight within a second.
import { readFileSync } from "node:fs"
import { join } from "node:path"
import { bin, CLASS_CONTACTS, installPackages, launch, ROOT } from "./tools.mjs"

const port = Number(process.env.PORT || 8787)
const pagePort = port + 1
const service = `http://127.0.0.1:${port}`
const page = `http://127.0.0.1:${pagePort}`

await installPackages()

/** Not by `run`, whose `CI` would end the reloading. */
function start(program, args, env) {
  const child = launch(bin(program), args, { env: { ...process.env, ...env } })
  child.on("exit", (code) => process.exit(code ?? 1))
}

start("tsx", ["service/main.ts"], { PORT: String(port), PAGE_ORIGIN: page, WEB_DIR: "public" })
start("expo", ["start", "--web", "--port", String(pagePort)], {
  BROWSER: "none",
  DEVELOPMENT_SERVICE: service,
  EXPO_NO_TELEMETRY: "1",
  SILTPATH_REALTIME_ORIGIN: service,
  SILTPATH_GALA_CLASS_CONTACTS:
    process.env.SILTPATH_GALA_CLASS_CONTACTS ?? readFileSync(join(ROOT, CLASS_CONTACTS), "utf8"),
})
