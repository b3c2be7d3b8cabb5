import { Platform } from "react-native"
import { webOrigin } from "@/core/api/origin"
import { openOutside } from "@/ui/openOutside"

export const GALA_WEB_ORIGIN = webOrigin()

const OUTSIDE_ADDRESS = /^(https?:\/\/|mailto:|tel:)/i
/** Up to Android 7.1 Chrome itself draws the web views. */
const LAST_API_LEVEL_WITH_CHROME = 25

export const isGalaOrigin = (url: string) => url === GALA_WEB_ORIGIN || url.startsWith(`${GALA_WEB_ORIGIN}/`)

const isInternalDocument = (url: string) =>
  isGalaOrigin(url) ||
  url === "about:blank" ||
  url.startsWith(`blob:${GALA_WEB_ORIGIN}/`) ||
  url.startsWith("data:image/")

/** Whether the web view may load it. Other web, mail and phone addresses go to the system, and the rest nowhere. */
export function admitNavigation({ url }: { url: string }): boolean {
  if (isInternalDocument(url)) return true
  if (OUTSIDE_ADDRESS.test(url)) openOutside(url)
  return false
}

/** In the store's app, or on a phone without one on the store's web page. */
export function openEngineUpdate(): void {
  const engine =
    Number(Platform.Version) <= LAST_API_LEVEL_WITH_CHROME
      ? "com.android.chrome"
      : "com.google.android.webview"
  openOutside(`market://details?id=${engine}`, () =>
    openOutside(`https://play.google.com/store/apps/details?id=${engine}`),
  )
}
