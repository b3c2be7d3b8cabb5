import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "./palette"
import { Spinner } from "./Spinner"
import { Text } from "./Text"

type TextActionProps = {
  text: string
  onPress: () => void
  /** For screen readers, where the text alone doesn't say enough. */
  label?: string
  isBusy?: boolean
}

/** A small action below a text that says what it is about. */
export function TextAction({ text, onPress, label = text, isBusy = false }: TextActionProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isBusy}
      disabled={isBusy}
      onPress={onPress}
      style={({ pressed }) => [styles.action, (pressed || isBusy) && styles.dimmed]}
    >
      {isBusy && <Spinner />}
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  action: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 40 },
  dimmed: { opacity: 0.5 },
  text: { color: MARITIME.brassDeep, fontSize: 14, lineHeight: 20, fontWeight: "700" },
})
