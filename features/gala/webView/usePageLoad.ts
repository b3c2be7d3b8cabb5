import { type RefObject, useEffect, useRef, useState } from "react"
import type { WebView, WebViewProps } from "react-native-webview"
import { isRecord, parseJson } from "@/core/json"
import { GALA_WEB_ORIGIN, isGalaOrigin } from "./documents"
import { GALA_NATIVE_MESSAGE_TYPES, galaReadyProbeScript } from "./handOver"

const GALA_NATIVE_LOAD_TIMEOUT_MS = 20_000
const GALA_NATIVE_READY_PROBE_MS = 750
const GALA_NATIVE_RELOAD_DELAY_MS = 500
export const GALA_NATIVE_READY_PROBE_SCRIPT = galaReadyProbeScript(GALA_WEB_ORIGIN)

export type LoadFailure =
  | { state: "timedOut" | "engineUnsupported" }
  | { state: "loadError"; description: string }
  | { state: "httpError"; status: number }

type PageLoad = { state: "loading" } | { state: "shown" } | LoadFailure

/** Follows one web view's loads: asks whether the page is there, gives up in time, and reloads once by itself. */
export function usePageLoad(
  view: RefObject<WebView | null>,
  script: string,
  onRequest: (message: unknown) => void,
) {
  const [load, setLoad] = useState<PageLoad>({ state: "loading" })
  /** The page has reported, or the one reload is spent. */
  const isSettled = useRef(false)
  const pendingReload = useRef<ReturnType<typeof setTimeout>>(undefined)

  // Each start of a load is a new object, and so begins both timers anew.
  useEffect(() => {
    if (load.state !== "loading") return
    const probe = () => view.current?.injectJavaScript(GALA_NATIVE_READY_PROBE_SCRIPT)
    probe()
    const probing = setInterval(probe, GALA_NATIVE_READY_PROBE_MS)
    const timeLimit = setTimeout(() => setLoad({ state: "timedOut" }), GALA_NATIVE_LOAD_TIMEOUT_MS)
    return () => {
      clearInterval(probing)
      clearTimeout(timeLimit)
    }
  }, [load, view])

  useEffect(() => () => clearTimeout(pendingReload.current), [])

  function settle(next: PageLoad) {
    clearTimeout(pendingReload.current)
    isSettled.current = true
    setLoad(next)
  }

  function reload() {
    isSettled.current = true
    view.current?.injectJavaScript(script)
    view.current?.reload()
  }

  const handlers: WebViewProps = {
    onLoadStart({ nativeEvent }) {
      // Android tells of every change of address, also of those that the page makes without loading anything.
      if (nativeEvent.loading !== false) setLoad({ state: "loading" })
    },
    onLoadEnd() {
      clearTimeout(pendingReload.current)
      if (isSettled.current) setLoad((now) => (now.state === "loading" ? { state: "shown" } : now))
      else pendingReload.current = setTimeout(reload, GALA_NATIVE_RELOAD_DELAY_MS)
    },
    onError(event) {
      event.preventDefault() // Or the library puts its own error page in the web view's place.
      setLoad({ state: "loadError", description: event.nativeEvent.description })
    },
    onHttpError({ nativeEvent: { statusCode } }) {
      if (statusCode >= 400) setLoad({ state: "httpError", status: statusCode })
    },
    onMessage({ nativeEvent: { url, data } }) {
      const message = parseJson(data)
      if (!isGalaOrigin(url) || !isRecord(message)) return
      if (message.type === GALA_NATIVE_MESSAGE_TYPES.pageReady) settle({ state: "shown" })
      if (message.type === GALA_NATIVE_MESSAGE_TYPES.engineUnsupported) settle({ state: "engineUnsupported" })
      onRequest(message)
    },
  }
  return { load, handlers }
}
