import type { ComponentType } from "react"
import { StyleSheet, View } from "react-native"
import { whenLineIsFree } from "@/platform/lineIsFree"
import { Button } from "./Button"
import { EmptyState } from "./EmptyState"
import { type CodeFailureProps, loadOnDemand } from "./LoadOnDemand"
import { goBack } from "./navigation"
import { MaritimeBackdrop } from "./panels/MaritimeBackdrop"
import { Spinner } from "./Spinner"
import { useOwnTexts } from "./texts/locale"

const TEXTS = {
  failed: ["这一页没有加载出来", "This page could not be loaded"],
  note: ["看看网络，再试一次", "Check your connection and try again"],
  retry: ["重试", "Retry"],
  reload: ["刷新页面", "Reload"],
  back: ["返回", "Back"],
} as const

/** The first screen has been drawn by then. */
const AT_REST_MS = 1_500

const fetchedAhead: Array<() => void> = []

/**
 * A screen whose code is fetched when it is first opened:
 * `const EchoScreen = lazyScreen(async () => (await import("@/features/profile/EchoScreen")).EchoScreen)`.
 *
 * `ahead` is for what members open every day: it is fetched once the tabs rest. Expo Router runs a route's file only
 * when the route is opened, so routes/(tabs)/_layout.tsx imports the files that say so.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { ahead = false } = {},
) {
  const Screen = loadOnDemand(load, { placeholder: <ScreenOnItsWay />, Failure: ScreenFailed })
  if (ahead) fetchedAhead.push(Screen.preload)
  return Screen
}

/**
 * Fetches the screens that are marked `ahead` in a moment, and returns what cancels that. On a thin line each comes when
 * it is opened.
 */
export function fetchScreensAhead(): () => void {
  const fetchAll = () => {
    for (const preload of fetchedAhead) preload()
  }
  const timer = setTimeout(() => whenLineIsFree(fetchAll), AT_REST_MS)
  return () => clearTimeout(timer)
}

function ScreenOnItsWay() {
  return (
    <MaritimeBackdrop style={styles.page}>
      <Spinner />
    </MaritimeBackdrop>
  )
}

function ScreenFailed({ onRetry, onReload }: CodeFailureProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <MaritimeBackdrop style={styles.page}>
      <View style={styles.panel}>
        <EmptyState role="alert" title={t.failed} note={t.note} action={{ label: t.retry, onPress: onRetry }}>
          {onReload && <Button look="link" label={t.reload} onPress={onReload} />}
          <Button look="link" label={t.back} onPress={() => goBack()} />
        </EmptyState>
      </View>
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: "center", justifyContent: "center", padding: 24 },
  panel: { width: "100%", maxWidth: 400 },
})
