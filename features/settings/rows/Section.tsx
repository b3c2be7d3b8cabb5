import { Children, type ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** A labelled box whose rows are separated by thin rules. */
export function Section({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} variant="kicker" tone="dim">
        {label}
      </Text>
      <View style={styles.box}>
        {Children.toArray(children).map((row, index) => (
          <View key={index} style={index > 0 && styles.ruled}>
            {row}
          </View>
        ))}
      </View>
    </View>
  )
}

/** A row with a control of its own; `wraps` lets the control go below the texts. */
export function ControlRow({ children, wraps = false }: { children: ReactNode; wraps?: boolean }) {
  return <View style={[styles.row, wraps && styles.wrapping]}>{children}</View>
}

type RowTextsProps = {
  title: string
  hint?: string
  /** The title warns of what the next press does. */
  isAlarming?: boolean
}

/** What a row is about, and the small print below. */
export function RowTexts({ title, hint, isAlarming = false }: RowTextsProps) {
  return (
    <View style={styles.texts}>
      <Text variant="reading" bold={isAlarming} style={isAlarming && styles.alarming}>
        {title}
      </Text>
      {hint && (
        <Text variant="caption" tone="dim">
          {hint}
        </Text>
      )}
    </View>
  )
}

/** A row that only tells something; "—" where there is nothing to tell. */
export function FactRow({ label, value }: { label: string; value: string | null }) {
  return (
    <View style={styles.row}>
      <Text variant="reading">{label}</Text>
      <Text numberOfLines={1} variant="body" tone="dim" style={styles.value}>
        {value || "—"}
      </Text>
    </View>
  )
}

type ActionRowProps = RowTextsProps & {
  role?: "button" | "link"
  /** Stands at the end of the row. */
  sign?: ReactNode
  disabled?: boolean
  onPress: () => void
}

/** A row that does something or leads somewhere. */
export function ActionRow({ role = "button", sign, disabled = false, onPress, ...texts }: ActionRowProps) {
  return (
    <Pressable
      role={role}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.dimmed]}
    >
      <RowTexts {...texts} />
      {role === "link" && (
        <Text aria-hidden variant="title" tone="dim">
          ›
        </Text>
      )}
      {sign}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  box: { borderWidth: 1, borderColor: MARITIME.line, borderRadius: 8, backgroundColor: MARITIME.surface },
  ruled: { borderTopWidth: 1, borderTopColor: MARITIME.paperDeep },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 14,
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  wrapping: { flexDirection: "column", alignItems: "stretch" },
  texts: { flexGrow: 1, flexShrink: 1, gap: 3 },
  alarming: { color: MARITIME.vermilion },
  value: { flexShrink: 1 },
  dimmed: { opacity: 0.5 },
})
