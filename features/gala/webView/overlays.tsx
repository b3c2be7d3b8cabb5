/*
 * Draws what lies over the gala's web view while its page can't be used: a spinner with one line
 * during a wait, or a failure notice with its buttons. Both take their words from one table of
 * Chinese and English pairs. The state that `usePageLoad` gives a failure is also the key of its
 * text, so the notice needs no mapping of its own. Retrying is left to the caller through
 * `onRetry`.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { Spinner } from "@/ui/Spinner"
import { useOwnTexts } from "@/ui/texts/locale"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { ZUR_BLUE } from "../look/palette"
import { openEngineUpdate } from "./documents"
import type { LoadFailure } from "./usePageLoad"

export const PAGE_COLOR = "#f1e7d8"

/**
 * `timedOut`, `loadError`, `httpError` and `engineUnsupported` must keep the names of the
 * `LoadFailure` states, since `reason` looks them up by state. `httpError` holds functions,
 * because its sentence carries the status.
 */
const TEXTS = {
  joining: ["正在接入rezo…", "Joining rezo…"],
  loading: ["正在加载最新专题…", "Loading the latest page…"],
  failed: ["专题暂时没有加载出来", "The page could not be loaded"],
  timedOut: [
    "连接时间过长。请检查网络后重新加载，已经完成的操作不会丢失。",
    "This is taking too long. Check your connection and reload; nothing you have done is lost.",
  ],
  loadError: ["页面加载失败", "The page failed to load"],
  httpError: [
    (status: number) => `页面暂时不可用（${status}）`,
    (status: number) => `The page is unavailable for now (${status})`,
  ],
  needsUpdate: ["需要更新系统浏览组件", "Your phone's web component needs an update"],
  engineUnsupported: [
    "当前系统浏览组件无法运行最新版专题。请先在系统应用商店更新 Chrome 或 Android System WebView，再返回重试。",
    "It is too old to run this page. Update Chrome or Android System WebView in your app store, then come back and retry.",
  ],
  update: ["去更新", "Update"],
  updateA11y: ["更新系统浏览组件", "Update the web component"],
  reload: ["重新加载", "Reload"],
  reloadA11y: ["重新加载rezo专题", "Reload the rezo page"],
} as const

export function WaitOverlay({ reason }: { reason: "joining" | "loading" }) {
  const t = useOwnTexts(TEXTS)
  // The overlay takes no touches, so they go through to the web view beneath.
  return (
    <View
      testID={reason === "joining" ? "gala-native-auth-loading" : undefined}
      pointerEvents="none"
      style={styles.overlay}
    >
      <Spinner color={ZUR_BLUE} />
      <GalaCopy variant="small" tone="dim">
        {t[reason]}
      </GalaCopy>
    </View>
  )
}

export function FailureOverlay({ failure, onRetry }: { failure: LoadFailure; onRetry: () => void }) {
  const t = useOwnTexts(TEXTS)
  const needsUpdate = failure.state === "engineUnsupported"

  function reason() {
    // Has to come first, as this text is a function and must be called: status 503 gives "The page
    // is unavailable for now (503)".
    if (failure.state === "httpError") return t.httpError(failure.status)
    // An empty description counts as none, and the general sentence for `loadError` stands in.
    return (failure.state === "loadError" && failure.description) || t[failure.state]
  }
  function update() {
    track(events.galaLoadRetry, { surface: "native_webview_engine_update" })
    // Leaves the notice up without retrying; whoever comes back with a newer engine presses
    // reload.
    openEngineUpdate()
  }
  function retry() {
    track(events.galaLoadRetry, { surface: "native_webview" })
    onRetry()
  }

  // With an engine that is too old, updating becomes the solid button and reload steps back to a
  // ghost beside it.
  return (
    <View testID="gala-native-load-error" role="alert" style={styles.overlay}>
      <GalaCopy role="heading" variant="heading" tone="deep" centered>
        {needsUpdate ? t.needsUpdate : t.failed}
      </GalaCopy>
      <GalaCopy tone="dim" centered>
        {reason()}
      </GalaCopy>
      <View style={styles.buttons}>
        {needsUpdate && <GalaBtn tone="solid" label={t.update} a11y={t.updateA11y} onPress={update} />}
        <GalaBtn
          tone={needsUpdate ? "ghost" : "solid"}
          label={t.reload}
          a11y={t.reloadA11y}
          onPress={retry}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    padding: 32,
    backgroundColor: PAGE_COLOR,
  },
  buttons: { width: "100%", maxWidth: 280, gap: 10, marginTop: 8 },
})
