import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { ChipRow } from "@/ui/ChipRow"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"

/** Between the sheet's edge and what stands on it. */
export const SHEET_SPACING = 18

/** The sheet of paper on which several sections stand. */
export function SectionPanel({ children }: { children: ReactNode }) {
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.panel}>
      {children}
    </PaperPanel>
  )
}

type ProfileSectionProps = {
  label: string
  /** Sets it apart in a tinted box. */
  boxed?: boolean
  children: ReactNode
}

export function ProfileSection({ label, boxed, children }: ProfileSectionProps) {
  return (
    <View style={[styles.section, boxed && styles.box]}>
      <Text role="heading" variant="caption" tone="brass" bold style={styles.label}>
        {label}
      </Text>
      {children}
    </View>
  )
}

/** Words to be read, not pressed. */
export function Tags({ words, children }: { words: readonly string[]; children?: ReactNode }) {
  return (
    <ChipRow>
      {[...new Set(words)].map((word) => (
        <Tag key={word} label={word} />
      ))}
      {children}
    </ChipRow>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 20, padding: SHEET_SPACING },
  section: { gap: 8 },
  label: { letterSpacing: 1 },
  box: {
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.picked,
  },
})
