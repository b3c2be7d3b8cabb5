/*
 * Shows one address in a web view and covers it until `usePageLoad` says that the page is shown.
 * The web view stays mounted beneath the waiting and failure overlays, so a page can still finish
 * loading or report itself. While the page has a history and the screen is focused, the back key
 * belongs to the web view.
 */
import { useEffect, useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { WebView, type WebViewProps } from "react-native-webview"
import { backKey } from "@/platform/backKey"
import { useIsFocused } from "@/ui/navigation"
import { admitNavigation } from "./documents"
import { FailureOverlay, PAGE_COLOR, WaitOverlay } from "./overlays"
import { usePageLoad } from "./usePageLoad"
import { usePageRequests } from "./usePageRequests"

const SETTINGS = {
  // The library hands whatever its list refuses to the system, in any scheme: `admitNavigation` decides instead.
  originWhitelist: ["*"],
  onShouldStartLoadWithRequest: admitNavigation,
  javaScriptEnabled: true,
  domStorageEnabled: true,
  sharedCookiesEnabled: true,
  thirdPartyCookiesEnabled: false,
  mixedContentMode: "never",
  allowsInlineMediaPlayback: true,
  mediaPlaybackRequiresUserAction: true,
  setSupportMultipleWindows: false,
  javaScriptCanOpenWindowsAutomatically: false,
  allowFileAccess: false,
  allowFileAccessFromFileURLs: false,
  allowUniversalAccessFromFileURLs: false,
  geolocationEnabled: false,
  cacheEnabled: true,
} satisfies WebViewProps

/**
 * `onRetry` reloads nothing here: the parent answers it with a new `key`, which mounts this
 * component afresh.
 */
type EmbeddedPageProps = { url: string; script: string; onRetry: () => void }

/** One web view from its first load on; a new `key` begins from scratch. */
export function EmbeddedPage({ url, script, onRetry }: EmbeddedPageProps) {
  const view = useRef<WebView>(null)
  const { load, handlers } = usePageLoad(view, script, usePageRequests(view))
  const [canGoBack, setCanGoBack] = useState(false)
  const isFocused = useIsFocused()

  // What `take` returns serves as the effect's cleanup, so the key is given back once the history
  // is at its start, the focus is lost or the page is unmounted.
  useEffect(() => {
    if (canGoBack && isFocused) return backKey.take(() => view.current?.goBack())
  }, [canGoBack, isFocused])

  // The handlers are spread last and win over a prop of the same name. A state other than
  // "loading" and "shown" is a failure and goes whole to its overlay.
  return (
    <View style={styles.page}>
      <WebView
        ref={view}
        testID="gala-native-web-surface"
        source={{ uri: url }}
        injectedJavaScriptBeforeContentLoaded={script}
        injectedJavaScript={script}
        onNavigationStateChange={(navigation) => setCanGoBack(navigation.canGoBack)}
        style={styles.page}
        {...SETTINGS}
        {...handlers}
      />
      {load.state === "loading" ? (
        <WaitOverlay reason="loading" />
      ) : (
        load.state !== "shown" && <FailureOverlay failure={load} onRetry={onRetry} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: PAGE_COLOR } })
