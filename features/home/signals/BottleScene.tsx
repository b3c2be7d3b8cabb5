import { StyleSheet } from "react-native"
import { BottleMotionScene } from "@/features/letters/BottleMotionScene"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  compose: {
    spoken: ["dodi准备投出漂流瓶", "Vovirud Izire is ready to cast the bottle"],
    caption: ["有些话不必喊给所有人听", "Some thoughts do not need to be broadcast"],
  },
  sent: {
    spoken: ["漂流瓶已经投向一位合适的同学", "The bottle has been delivered to one matching classmate"],
    caption: [
      "这一瓶已经漂走 · 回应会回到你的信箱",
      "Your bottle is on its way · replies return to your mailbox",
    ],
  },
} as const

/** The captain casts a bottle when the sheet opens, and again once the member's has gone. */
export function BottleScene({ isSent }: { isSent: boolean }) {
  const step = isSent ? "sent" : "compose"
  const t = useOwnTexts(TEXTS)[step]
  return (
    <BottleMotionScene
      mode="cast"
      compact
      playback="action"
      replayKey={step}
      accessibilityLabel={t.spoken}
      style={styles.scene}
      mediaStyle={styles.media}
    >
      <Text variant="caption" tone="onDark" style={styles.caption}>
        {t.caption}
      </Text>
    </BottleMotionScene>
  )
}

const styles = StyleSheet.create({
  // Higher in a wide sheet, which would cut the captain's head off.
  scene: { justifyContent: "flex-end", width: "100%", minHeight: 104, aspectRatio: 10 / 3, borderRadius: 8 },
  // His cap reaches above the middle that a scene this low would show.
  media: { height: "130%" },
  caption: { paddingHorizontal: 10, paddingVertical: 2, backgroundColor: withAlpha(MARITIME.ink, 0.62) },
})
