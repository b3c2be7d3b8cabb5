import { Children, type ReactNode } from "react"
import { Pressable, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** A labelled box whose rows are parted by thin rules. */
export function Section({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.label}>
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
      <Text style={[styles.title, isAlarming && styles.alarming]}>{title}</Text>
      {hint && <Text style={styles.hint}>{hint}</Text>}
    </View>
  )
}

/** A row that only tells something; "—" where there is nothing to tell. */
export function FactRow({ label, value }: { label: string; value: string | null }) {
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{label}</Text>
      <Text numberOfLines={1} style={styles.value}>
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
      style={({ pressed }) => [styles.row, (pressed || disabled) && styles.dimmed]}
    >
      <RowTexts {...texts} />
      {role === "link" && (
        <Text aria-hidden style={styles.chevron}>
          ›
        </Text>
      )}
      {sign}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  section: { marginTop: 30 },
  label: { marginBottom: 8, color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 10, letterSpacing: 2 },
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
  title: { color: MARITIME.ink, fontSize: 15, lineHeight: 22 },
  alarming: { color: MARITIME.vermilion, fontWeight: "700" },
  hint: { color: MARITIME.dim, fontSize: 12, lineHeight: 18 },
  value: { flexShrink: 1, color: MARITIME.dim, fontSize: 14, lineHeight: 22 },
  dimmed: { opacity: 0.5 },
  chevron: { color: MARITIME.dim, fontSize: 20 },
})
