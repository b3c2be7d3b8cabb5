/** The app's script sets it on a page in its web view. An app from before these requests sets none. */
export const APP_TAKES_REQUESTS = "__KQ_NATIVE_GALA_REQUESTS__"

/** The app's answer to a picture, as an event on the page's window, before anything is saved. */
export const PICTURE_TAKEN = "kq-gala-picture-taken"

/** What a page in the app's web view leaves to the app, since a second app inside it or the view itself can't do it. */
export type PageRequest =
  /** With an address below the web app's root. */
  | { type: "kq-gala-open"; address: string }
  | { type: "kq-gala-leave" }
  /** A data address. */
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
