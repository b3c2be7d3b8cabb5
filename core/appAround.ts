/** Set by the app on a page in its web view. An older app, which takes no requests, doesn't set it. */
export const APP_TAKES_REQUESTS = "__KQ_NATIVE_GALA_REQUESTS__"

/** The window event by which the app says that it has got the picture, before anything is saved. */
export const PICTURE_TAKEN = "kq-gala-picture-taken"

/** What a page in the app's web view asks of the app, since neither the page nor the view can do it. */
export type PageRequest =
  /** With an address below the web app's root. */
  | { type: "kq-gala-open"; address: string }
  | { type: "kq-gala-leave" }
  /** The picture is a data address. */
  | { type: "kq-gala-save-picture"; png: string }
  | { type: "kq-gala-add-to-calendar" }

type Page = {
  ReactNativeWebView?: { postMessage?: (text: string) => void }
  [APP_TAKES_REQUESTS]?: boolean
}

const page = globalThis as Page

export const isInWebView = (): boolean => !!page.ReactNativeWebView

/** Whether an app around this page takes requests. On Android the script that says so can come after the page's own. */
export const hasAppAround = (): boolean => isInWebView() && page[APP_TAKES_REQUESTS] === true

/** False where no app is there to take the request. */
export function askApp(request: PageRequest): boolean {
  if (hasAppAround()) page.ReactNativeWebView?.postMessage?.(JSON.stringify(request))
  return hasAppAround()
}
