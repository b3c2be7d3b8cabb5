/*
 * Frames one step of the application: a numbered head, a lead line and whatever controls the step
 * passes as children. It holds no state; the caller decides when the step is done and supplies the
 * words for both cases.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag, tintedTag } from "@/ui/Tag"
import { Text } from "@/ui/Text"

type StepProps = {
  /**
   * A string, so that "01" keeps its leading zero.
   */
  number: string
  texts: { title: string; lead: string; done: string; open: string }
  isDone: boolean
  children: ReactNode
}

/** One numbered panel of the application, with a tag that says whether it is done. */
export function ApplicationStep({ number, texts, isDone, children }: StepProps) {
  // The same flag picks the colour here and the word in the tag below, so the two can't disagree.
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
        <Tag bold label={isDone ? texts.done : texts.open} tone={tintedTag(color)} />
      </View>
      <Text variant="small" tone="dim">
        {texts.lead}
      </Text>
      {children}
    </PaperPanel>
  )
}

/**
 * A radius of 16 on a 32 square makes the number's circle. The title takes the spare width, which
 * pushes the tag to the far end of the row.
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
})
