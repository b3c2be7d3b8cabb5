/*
 * Announces a mutual light and offers to go on to the conversation. Both buttons run through
 * close, which gives a tick and calls onClose; the main one then goes on to the thread, or to the
 * inbox when there is no convId.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { haptics } from "@/platform/haptics"
import { Button } from "@/ui/Button"
import { openPage, openThread } from "@/ui/navigation"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Sheet } from "@/ui/Sheet"
import { Text } from "@/ui/Text"
import type { Celebration } from "../state/useLights"

type CelebrationSheetProps = Celebration & {
  onClose: () => void
  /** Called before the conversation opens. */
  onGoOn: () => void
}

export function CelebrationSheet({ candidate, convId, onClose, onGoOn }: CelebrationSheetProps) {
  // Names two archetypes at most; an empty signature leaves its line out.
  const signature = joinFacts(candidate.school, candidate.archetypes.slice(0, 2).join(" / "))

  function close() {
    haptics.selectionTick()
    onClose()
  }

  // The order is onClose, onGoOn, then the new page, so the caller has heard of both before the
  // navigation starts.
  function goCelebrationCta() {
    close()
    onGoOn()
    if (convId) openThread({ id: convId, meetupId: null })
    else openPage("/(tabs)/inbox")
  }

  // A tap beside the card does not close this sheet. The sheet gets the bare onClose, so only the
  // buttons add the tick.
  return (
    <Sheet look="centered" label="双向亮灯成功" closesOnBackdrop={false} onClose={onClose}>
      <DarkGoldPanel style={styles.card} contentStyle={styles.content}>
        <Text variant="meta" tone="gold" centered>
          ✦ 双向亮灯成功
        </Text>
        <Text aria-hidden allowFontScaling={false} tone="gold" centered style={styles.lights}>
          {"✦  ✦"}
        </Text>
        <Text role="heading" variant="display" tone="gold" centered>
          名片已解锁
        </Text>
        {!!signature && (
          <Text variant="body" tone="onDark" centered>
            {signature}
          </Text>
        )}
        <View style={styles.buttons}>
          <Button
            look="gold"
            size="large"
            label={convId ? "进私聊 →" : "去收件箱看看 →"}
            onPress={goCelebrationCta}
          />
          <Button look="onDark" label="先关掉 · 待会儿再说" onPress={close} />
        </View>
      </DarkGoldPanel>
    </Sheet>
  )
}

/**
 * The lights opt out of font scaling, which keeps their size of 48 within the fixed line height.
 */
const styles = StyleSheet.create({
  card: { width: "100%", maxWidth: 360 },
  content: { gap: 8, paddingHorizontal: 24, paddingTop: 30, paddingBottom: 24 },
  lights: { fontSize: 48, lineHeight: 68 },
  buttons: { gap: 10, marginTop: 16 },
})
