/** A parsed address, or undefined; not every engine has `URL.canParse`. */
export function parseUrl(text: string, base?: string): URL | undefined {
  try {
    return new URL(text, base)
  } catch {
    return undefined
  }
}

/** Whether a host name stands for this very machine; not every engine keeps the brackets of an IPv6 address. */
export const isLoopback = (hostname: string): boolean =>
  ["localhost", "127.0.0.1", "::1", "[::1]"].includes(hostname)
