import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { CheckMark, type CheckMarkProps } from "./CheckMark"
import { Pressable, type PressableProps } from "./Pressable"
import { MARITIME } from "./palette"

type CheckRowProps = CheckMarkProps &
  Pick<PressableProps, "accessibilityHint" | "disabled" | "style"> & {
    onChange: (checked: boolean) => void
    /** For screen readers, in place of its words. */
    description?: string
    /** Stands in a box of its own: for a statement that the member agrees to. */
    boxed?: boolean
    children: ReactNode
  }

/** A checkbox with its words, which take the press too. */
export function CheckRow({
  checked,
  warns,
  small,
  onChange,
  description,
  boxed,
  style,
  children,
  ...props
}: CheckRowProps) {
  return (
    <Pressable
      {...props}
      role="checkbox"
      aria-checked={checked}
      aria-label={description}
      onPress={() => onChange(!checked)}
      style={[
        styles.row,
        small && styles.tight,
        boxed && styles.box,
        boxed && checked && styles.ticked,
        style,
      ]}
    >
      <CheckMark checked={checked} warns={warns} small={small} />
      <View style={styles.words}>{children}</View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10, maxWidth: "100%" },
  tight: { gap: 6 },
  box: {
    alignItems: "flex-start",
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  ticked: { borderColor: MARITIME.success },
  words: { flexShrink: 1, gap: 2 },
})
