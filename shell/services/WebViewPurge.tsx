import { useSyncExternalStore } from "react"
import { StyleSheet, View } from "react-native"
import { WebView } from "react-native-webview"
import { webOrigin } from "@/core/api/origin"
import { webViewPurge } from "@/core/stores/webViewPurge"

const EMPTY_STORAGE = "localStorage.clear(); window.ReactNativeWebView.postMessage(''); true;"

/** The gala's page keeps drafts, ids and copies in the web view's own storage, which no deletion from outside reaches. */
export function WebViewPurge() {
  if (!useSyncExternalStore(webViewPurge.subscribe, webViewPurge.isDue)) return null
  return (
    <View aria-hidden pointerEvents="none" style={styles.unseen}>
      <WebView
        testID="web-view-purge"
        // A page of that origin, without asking for one.
        source={{ html: "<!doctype html>", baseUrl: webOrigin() }}
        originWhitelist={["*"]}
        injectedJavaScript={EMPTY_STORAGE}
        onMessage={webViewPurge.end}
      />
    </View>
  )
}

const styles = StyleSheet.create({ unseen: { position: "absolute", width: 1, height: 1, opacity: 0 } })
