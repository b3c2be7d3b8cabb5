/*
 * Serves a build directory below `/web/`, with `index.html` for addresses that look like screens.
 * The decoded address goes to `open`, which checks the disk and a memory cache shared by all
 * requests; `send` then sets the headers and picks plain or gzipped bytes. `send` gives undefined
 * when there is no file, so the route decides between 404, the app's page and 503.
 */
import { readFile, stat } from "node:fs/promises"
import { extname, relative, resolve } from "node:path"
import { promisify } from "node:util"
import { gzip } from "node:zlib"
import { type Context, Hono } from "hono"
import { getMimeType } from "hono/utils/mime"
import type { ServiceEnv } from "../http/context"
import { withClock } from "./pageClock"
import { pagePolicy } from "./pagePolicy"

const compress = promisify(gzip)

const COMPRESSIBLE = [".html", ".js", ".css", ".json", ".svg", ".txt", ".map", ".ttf", ".otf"]
const HASHED = /^(_expo|assets)\//
const NOT_BUILT = "The web app isn't built yet. Run: npm start"

/** The part of an address below /web/; an address that can't be decoded names no file. */
function fileOf(url: string): string {
  // `/web/assets/a%20b.js` gives `assets/a b.js`; `/web/` itself gives an empty string, which the
  // route turns into `index.html`.
  const path = new URL(url).pathname.slice("/web/".length)
  try {
    return decodeURIComponent(path)
  } catch {
    return path
  }
}

/**
 * Promises are kept instead of bytes, so requests that arrive during a read or a compression share
 * it.
 */
type BuiltFile = { mtimeMs: number; plain: Promise<Buffer>; gzipped?: Promise<Buffer> }

/** The built web app under /web/; an address without a file behind it is one of its screens. */
export function builtApp(webDir: string) {
  const root = resolve(webDir)
  const cache = new Map<string, BuiltFile>()
  const app = new Hono<ServiceEnv>()

  /** From memory, unless a newer build has replaced it. */
  async function open(path: string): Promise<BuiltFile | undefined> {
    const file = resolve(root, path)
    // `/web/..%2Fx` decodes to `../x`, which resolves above the root and ends here before the disk
    // is touched.
    if (relative(root, file).startsWith("..")) return undefined
    const found = await stat(file).catch(() => undefined)
    if (!found?.isFile()) return undefined
    const known = cache.get(path)
    if (known?.mtimeMs === found.mtimeMs) return known
    const read: BuiltFile = { mtimeMs: found.mtimeMs, plain: readFile(file) }
    cache.set(path, read)
    return read
  }

  async function send(c: Context<ServiceEnv>, path: string) {
    const built = await open(path)
    if (!built) return undefined
    const { clock } = c.var.community
    if (extname(path) === ".html") {
      const plain = String(await built.plain)
      const page = clock.isSet() ? withClock(plain, clock.now()) : plain
      // The policy lists hashes of the page's inline scripts, so the clock's script must already
      // be in the page.
      c.header("Content-Security-Policy", pagePolicy(page, c.req.header("host")))
      // With a set clock the page changes between requests while its file does not, so it leaves
      // before a tag is made from the file's time.
      if (clock.isSet()) return c.html(page, 200, { "Cache-Control": "no-store" })
    }
    // Weak, since the plain and the gzipped body share one tag. A time of 1296 gives `W/"100"`.
    const tag = `W/"${built.mtimeMs.toString(36)}"`
    c.header("Cache-Control", HASHED.test(path) ? "public, max-age=31536000, immutable" : "no-cache")
    c.header("ETag", tag)
    if (c.req.header("If-None-Match") === tag) return c.body(null, 304)

    c.header("Content-Type", getMimeType(path) ?? "application/octet-stream")
    if (!COMPRESSIBLE.includes(extname(path))) return c.body(new Uint8Array(await built.plain))
    c.header("Vary", "Accept-Encoding")
    if (!/\bgzip\b/.test(c.req.header("Accept-Encoding") ?? ""))
      return c.body(new Uint8Array(await built.plain))
    built.gzipped ??= built.plain.then((bytes) => compress(bytes))
    c.header("Content-Encoding", "gzip")
    return c.body(new Uint8Array(await built.gzipped))
  }

  const toApp = (c: Context<ServiceEnv>) => c.redirect(`/web/${new URL(c.req.url).search}`)
  app.get("/", toApp)
  app.get("/web", toApp)
  app.get("/web/*", async (c) => {
    const path = fileOf(c.req.url) || "index.html"
    const file = await send(c, path)
    if (file) return file
    // `/web/assets/gone.js` is a 404, not a page of HTML in place of a script; `/web/dm/42` has no
    // extension and gets `index.html`.
    if (extname(path)) return c.notFound()
    return (await send(c, "index.html")) ?? c.text(NOT_BUILT, 503)
  })
  return app
}
