/*
 * Shows an error as an assertive alert, which screen readers announce at once; undefined or an
 * empty text renders nothing.
 */
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function FormError({ text }: { text: string | undefined }) {
  if (!text) return null
  return (
    <Text role="alert" aria-live="assertive" style={styles.error}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  error: {
    paddingLeft: 12,
    borderLeftWidth: 3,
    borderColor: MARITIME.red,
    color: MARITIME.red,
    fontSize: 14,
    lineHeight: 21,
  },
})
