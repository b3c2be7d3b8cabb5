import { webOrigin } from "@/core/api/origin"
import type { ProbeArchiveCard } from "@/core/queries/probeArchive"
import { nativeRouteFromDeepLink } from "@/shell/links/deepLink"
import type { Href } from "@/ui/navigation"

/** A share address without its site. What remains may still be anything, such as "tel:…" or "//host". */
const routePathFromShareUrl = (address: string): string =>
  address.replace(/^https?:\/\/[^/]*/i, "").replace(/^\/web(?=[/?#]|$)/, "") || "/"

function ownPageOf(address: string): string | null {
  const path = routePathFromShareUrl(address)
  return /^[/?#]/.test(path) ? nativeRouteFromDeepLink(webOrigin() + path) : null
}

/** The page that the poster's QR code leads to, where that is one of ours; else the question's own page. */
export function probePage({ probeId, qr }: ProbeArchiveCard): Href {
  const shared = !qr.pending && qr.url ? ownPageOf(qr.url) : null
  return (shared ?? `/probe-answer?probeId=${encodeURIComponent(probeId)}`) as Href
}
