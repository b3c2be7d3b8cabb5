import { parseUrl } from "./parseUrl"

/** An outside page's address as it may be opened. A browser would follow any scheme, "javascript:" too. */
export function outsideUrl(link: unknown): string | undefined {
  const url = typeof link === "string" ? parseUrl(link.trim()) : undefined
  return url?.protocol === "http:" || url?.protocol === "https:" ? url.href : undefined
}
