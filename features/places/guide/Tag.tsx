/*
 * Sets a short string in brass on a rounded patch of deeper paper; it takes plain text, not
 * elements.
 */
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function Tag({ children }: { children: string }) {
  return (
    <Text variant="caption" tone="brass" style={styles.tag}>
      {children}
    </Text>
  )
}

const styles = StyleSheet.create({
  tag: { paddingHorizontal: 9, paddingVertical: 2, borderRadius: 11, backgroundColor: MARITIME.paperDeep },
})
