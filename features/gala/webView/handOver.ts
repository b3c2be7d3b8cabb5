import { APP_TAKES_REQUESTS, PICTURE_TAKEN } from "@/core/appAround"
import type { AuthUser } from "@/core/session/records"
import { PAGE_KEYS, SECURE_KEYS } from "@/core/stores/keys"

const GALA_MIN_CHROMIUM_MAJOR = 80

/** The first three are where the web build keeps its session. */
const GALA_NATIVE_AUTH_STORAGE_KEYS = {
  envelope: `kq_ss_${SECURE_KEYS.session}`,
  token: `kq_ss_${SECURE_KEYS.sessionToken}`,
  user: `kq_ss_${SECURE_KEYS.sessionUser}`,
  signedOutMarker: PAGE_KEYS.galaSignedOut,
} as const

export const GALA_NATIVE_MESSAGE_TYPES = {
  pageReady: "kq-gala-page-ready",
  engineUnsupported: "kq-gala-engine-unsupported",
} as const

const KEYS = GALA_NATIVE_AUTH_STORAGE_KEYS
const literal = JSON.stringify

/**
 * Runs the statements in a document of the gala's origin and in no other: Android lets a navigation pass when the app
 * takes over 250 ms to refuse it. All of it is ES5, so that an engine too old for the page can still say so.
 */
const inGalaPage = (origin: string, statements: string) => `(function () {
  try {
    if (window.location.origin !== ${literal(origin)}) return;
    var post = function (message) {
      var bridge = window.ReactNativeWebView;
      if (bridge && typeof bridge.postMessage === "function") bridge.postMessage(JSON.stringify(message));
    };
    ${statements}
  } catch (error) {}
})();
true;`

const POST_READY = `post({ type: ${literal(GALA_NATIVE_MESSAGE_TYPES.pageReady)} });`

/** On Android this script may come after the page's own, which reads its session anew on this event. */
const TELL_PAGE = `window.dispatchEvent(new StorageEvent("storage", { key: ${literal(KEYS.envelope)} }));`
const SET_MARKER = `sessionStorage.setItem(${literal(KEYS.signedOutMarker)}, "1");`

const writeSession = (token: string, user: AuthUser) => `
    localStorage.setItem(${literal(KEYS.envelope)}, ${literal(JSON.stringify({ v: 2, token, user }))});
    localStorage.setItem(${literal(KEYS.token)}, ${literal(token)});
    localStorage.setItem(${literal(KEYS.user)}, ${literal(JSON.stringify(user))});
    ${SET_MARKER}
    ${TELL_PAGE}`

/** Once for each web view, so that a sign-in made inside the page survives the script's later runs. */
const CLEAR_SESSION = `
    if (sessionStorage.getItem(${literal(KEYS.signedOutMarker)}) !== "1") {
      localStorage.removeItem(${literal(KEYS.envelope)});
      localStorage.removeItem(${literal(KEYS.token)});
      localStorage.removeItem(${literal(KEYS.user)});
      ${SET_MARKER}
      ${TELL_PAGE}
    }`

/** Checks the engine, hands the app's session to the page at `origin` and reports once that the page is there. */
export const galaNativeAuthScript = (token: string | null, user: AuthUser | null, origin: string): string =>
  inGalaPage(
    origin,
    `var userAgent = (window.navigator && window.navigator.userAgent) || "";
    var engine = /Chrom(?:e|ium)\\/(\\d+)/.exec(userAgent);
    if (engine && parseInt(engine[1], 10) < ${GALA_MIN_CHROMIUM_MAJOR}) {
      window.__KQ_NATIVE_GALA_ENGINE_UNSUPPORTED__ = true;
      post({ type: ${literal(GALA_NATIVE_MESSAGE_TYPES.engineUnsupported)}, userAgent: userAgent });
      return;
    }
    ${token && user ? writeSession(token, user) : CLEAR_SESSION}
    window.__KQ_NATIVE_GALA__ = true;
    window.${APP_TAKES_REQUESTS} = true;
    var report = function () {
      if (window.__KQ_NATIVE_GALA_READY_REPORTED__) return;
      window.__KQ_NATIVE_GALA_READY_REPORTED__ = true;
      ${POST_READY}
    };
    if (document.readyState === "loading") document.addEventListener("DOMContentLoaded", report);
    else report();`,
  )

/** Tells the page, before the member is asked for permission, that the app knows how to save a picture. */
export const galaPictureTakenScript = (origin: string): string =>
  inGalaPage(origin, `window.dispatchEvent(new Event(${literal(PICTURE_TAKEN)}));`)

/** Answers every time, since the one report may have come before the bridge. */
export const galaReadyProbeScript = (origin: string): string =>
  inGalaPage(
    origin,
    `if (window.__KQ_NATIVE_GALA__ === true && document.readyState !== "loading") ${POST_READY}`,
  )
