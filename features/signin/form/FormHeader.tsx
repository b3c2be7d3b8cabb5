/*
 * A single row above the form, with the way back at the left and a caption at the right.
 */
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"

type FormHeaderProps = { backLabel: string; caption: string; onBack: () => void }

export function FormHeader({ backLabel, caption, onBack }: FormHeaderProps) {
  return (
    <Column style={styles.header}>
      <Button look="link" label={backLabel} onPress={onBack} />
      <Text variant="meta" tone="dim" style={styles.caption}>
        {caption}
      </Text>
    </Column>
  )
}

/**
 * React Native texts do not shrink in a row by default. With flexShrink a long caption wraps in
 * the space beside the back link and does not run off the edge.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingVertical: 4,
  },
  caption: { flexShrink: 1, letterSpacing: 2, textAlign: "right" },
})
