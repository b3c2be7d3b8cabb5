/*
 * Fills a card's place for people while there are none to show: a spinner during a read, a panel
 * to press after a failed one, and a plain note for an empty list. `DirectoryNotLoaded` picks
 * between the first two from the state of the read; the empty note is left for the caller to
 * choose. The three share one box style.
 */
import { StyleSheet, View } from "react-native"
import type { Read } from "@/ui/Loaded"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

// What stands in a card in place of the people of the directory.

const TEXTS = {
  loading: ["正在读取真实候选人…", "Reading the member list…"],
  failed: ["名单加载失败 · 点这里重试", "The list didn't load · tap to retry"],
  nobodyMadeUp: ["不会用虚构姓名填充候选人", "No made-up names will fill the gap"],
  empty: ["暂时没有可邀请的真实同学", "Nobody to invite just now"],
  later: ["稍后刷新名单再试", "Refresh the list a little later"],
} as const

export function DirectoryLoading({ text }: { text?: string }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.box}>
      <Spinner aria-hidden color={MARITIME.brassDeep} />
      <Text variant="small" tone="dim" centered>
        {text ?? t.loading}
      </Text>
    </View>
  )
}

/**
 * The whole panel is the retry button, so it holds no separate one.
 */
export function DirectoryFailed({ onRetry }: { onRetry: () => void }) {
  const t = useOwnTexts(TEXTS)
  return (
    <Pressable onPress={onRetry} style={[styles.box, styles.failed]}>
      <Text variant="small" tone="danger" bold centered>
        {t.failed}
      </Text>
      <Text variant="caption" tone="soft" centered>
        {t.nobodyMadeUp}
      </Text>
    </Pressable>
  )
}

/** For a read of the directory that holds nobody yet. */
export function DirectoryNotLoaded({ read, loading }: { read: Read<unknown>; loading?: string }) {
  // Fetching is tested first, so a retry replaces the failure panel with the spinner. A read that
  // is idle counts as failed, even without an error.
  return read.isFetching ? <DirectoryLoading text={loading} /> : <DirectoryFailed onRetry={read.refetch} />
}

export function DirectoryEmpty() {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.box}>
      <Text variant="small" bold centered>
        {t.empty}
      </Text>
      <Text variant="caption" tone="dim" centered>
        {t.later}
      </Text>
    </View>
  )
}

/**
 * `failed` is listed after `box` and replaces its two colours; the border width still comes from
 * `box`.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: "center",
    gap: 4,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.notice,
  },
  failed: { borderColor: withAlpha(MARITIME.danger, 0.3), backgroundColor: MARITIME.dangerSoft },
})
