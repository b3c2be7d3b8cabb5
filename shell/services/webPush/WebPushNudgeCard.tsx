/*
 * Offers browser notices in a band above the screens, worded after the kind of thing the member
 * has just sent. Both buttons lead to `disarmWebPushNudge`: "Not now" counts the dismissal first,
 * while "Turn on" disarms when its write is done. While that write runs, the dismiss button is
 * disabled, so the two cannot cross.
 */
import { StyleSheet, View } from "react-native"
import { enableWebPush } from "@/core/push/webPush"
import { disarmWebPushNudge, type WebPushNudge } from "@/core/push/webPushNudge"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { countDismissal } from "./dismissals"
import { NUDGE_TEXTS } from "./nudgeTexts"

const TEXTS = {
  enable: ["开启通知", "Turn on"],
  dismiss: ["先不用", "Not now"],
  enabled: ["通知已开 · 有人回应时会叫你一声", "Notifications on"],
  denied: ["已保持安静 · 回应仍会躺在收件箱", "Staying quiet · replies still wait in your inbox"],
  failed: ["这次没开成 · 回应仍会躺在收件箱", "That didn't work · replies still wait in your inbox"],
} as const

function dismiss(): void {
  // Disarming alone would leave no trace. The count and its time are what `WebPushOffer` hands to
  // the decision about the next offer.
  countDismissal()
  disarmWebPushNudge()
}

/** Stands above the screens, like the banners: it covers nothing of what the member has just done. */
export function WebPushNudgeCard({ kind, ownerUserId }: { kind: WebPushNudge; ownerUserId: string }) {
  const t = useOwnTexts(TEXTS)
  const { title, text } = useOwnTexts(NUDGE_TEXTS)[kind]
  const enable = useWrite({
    send: () => enableWebPush(ownerUserId),
    onDone: disarmWebPushNudge,
    // A result that is not ok arrives here too: "denied" has its own words, and every other reason
    // reads as failed. None of them counts as a dismissal.
    done: (result) => (result.ok ? t.enabled : t[result.reason === "denied" ? "denied" : "failed"]),
    failed: t.failed,
  })
  return (
    <View role="region" aria-label={title} aria-live="polite" style={styles.band}>
      <View style={styles.words}>
        <Text variant="heading">{title}</Text>
        <Text variant="small" tone="soft">
          {text}
        </Text>
      </View>
      <View style={styles.buttons}>
        <Button look="quiet" size="small" label={t.dismiss} disabled={enable.isRunning} onPress={dismiss} />
        <Button size="small" label={t.enable} busy={enable.isRunning} onPress={enable.run} />
      </View>
    </View>
  )
}

/**
 * Where 520 of words, the gap of 24 and the buttons don't fit side by side, the buttons wrap
 * below, and the words may shrink under 520.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    columnGap: 24,
    rowGap: 10,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.notice,
  },
  words: { flexBasis: 520, flexShrink: 1, gap: 2 },
  buttons: { flexDirection: "row", gap: 8 },
})
