/*
 * Frames a numbered step with its title, lead and children, and draws the state tag itself from a
 * bordered view. The caller passes in the state and both wordings; nothing is kept or fetched
 * here.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

type StepProps = {
  number: string
  /**
   * Both wordings are required, as either may be shown, depending on isDone.
   */
  texts: { title: string; lead: string; done: string; open: string }
  isDone: boolean
  children: ReactNode
}

/** One numbered panel of the application, with a tag that says whether it is done. */
export function Step({ number, texts, isDone, children }: StepProps) {
  // One colour feeds the whole tag: in full for the text, at 0.4 for the border and at 0.07 for
  // the ground. Changing it here keeps the three in tune.
  const color = isDone ? MARITIME.purple : MARITIME.brassDeep
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.step}>
      <View style={styles.head}>
        <View style={styles.number}>
          <Text variant="meta" tone="gold" bold appSizeOnly>
            {number}
          </Text>
        </View>
        <Text role="heading" variant="heading" style={styles.title}>
          {texts.title}
        </Text>
        <View
          style={[
            styles.tag,
            { borderColor: withAlpha(color, 0.4), backgroundColor: withAlpha(color, 0.07) },
          ]}
        >
          <Text variant="caption" bold style={{ color }}>
            {isDone ? texts.done : texts.open}
          </Text>
        </View>
      </View>
      <Text variant="small" tone="dim">
        {texts.lead}
      </Text>
      {children}
    </PaperPanel>
  )
}

/**
 * A radius of 999 is far more than half the tag's height, so its ends stay round at any text size.
 * The number's circle relies on 16 being half of 32.
 */
const styles = StyleSheet.create({
  step: { gap: 14, padding: 20 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  number: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 16,
    backgroundColor: MARITIME.ink,
  },
  title: { flexGrow: 1, flexShrink: 1 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderWidth: 1, borderRadius: 999 },
})
