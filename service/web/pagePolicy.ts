import { createHash } from "node:crypto"

const INLINE_SCRIPT = /<script>([\s\S]*?)<\/script>/gi

/**
 * The Content-Security-Policy of a served page. `host` is that of the request: older browsers don't count its WebSocket
 * as "self".
 */
export function pagePolicy(page: string, host = ""): string {
  const hashes = [...page.matchAll(INLINE_SCRIPT)].map(
    ([, script = ""]) => `'sha256-${createHash("sha256").update(script).digest("base64")}'`,
  )
  const policy = {
    "default-src": ["'self'"],
    "script-src": ["'self'", ...hashes],
    "style-src": ["'self'", "'unsafe-inline'"],
    // Posters are drawn into data and blob addresses, and read back from there.
    "img-src": ["'self'", "data:", "blob:"],
    "media-src": ["'self'", "data:", "blob:"],
    "font-src": ["'self'", "data:"],
    "connect-src": ["'self'", `ws://${host}`, "data:", "blob:"],
    "object-src": ["'none'"],
    "base-uri": ["'none'"],
    "form-action": ["'self'"],
    "frame-ancestors": ["'none'"],
  }
  return Object.entries(policy)
    .map(([directive, sources]) => [directive, ...sources].join(" "))
    .join("; ")
}
