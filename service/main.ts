/*
 * Starts the service with settings from the environment; a failure to start is printed and gives
 * exit code 1.
 */
import { startService } from "./startService"

const port = Number(process.env.PORT || 8787)

startService({
  port,
  webDir: process.env.WEB_DIR || "dist",
  pageOrigin: process.env.PAGE_ORIGIN,
  print: console.log,
}).catch((error: NodeJS.ErrnoException) => {
  console.error(
    error.code === "EADDRINUSE" ? `Port ${port} is taken; choose another with PORT.` : error.message,
  )
  process.exitCode = 1
})
