/*
 * Shows a short text on a dashed panel, with an optional eyebrow above and whatever the caller
 * adds below.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideEyebrow } from "./GuideHeading"
import { GuidePanel } from "./GuidePanel"

type GuideNoteProps = { eyebrow?: string; text: string; children?: ReactNode }

/** A guide's small print: what it doesn't promise, and where to ask. */
export function GuideNote({ eyebrow, text, children }: GuideNoteProps) {
  // `!!` turns an empty eyebrow into `false`, which draws nothing; React Native wants strings
  // inside a `Text`, not straight in a `View`.
  return (
    <GuidePanel style={styles.note}>
      {!!eyebrow && <GuideEyebrow>{eyebrow}</GuideEyebrow>}
      <Text variant="caption" tone="soft">
        {text}
      </Text>
      {children}
    </GuidePanel>
  )
}

const styles = StyleSheet.create({
  note: { alignItems: "flex-start", gap: 6, borderStyle: "dashed", backgroundColor: MARITIME.paper },
})
