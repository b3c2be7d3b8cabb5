/*
 * Sets a plain string in small, dim type, for explanations beside a form's fields.
 */
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function Hint({ children }: { children: string }) {
  return <Text style={styles.hint}>{children}</Text>
}

const styles = StyleSheet.create({
  hint: { color: MARITIME.dim, fontSize: 13, lineHeight: 20 },
})
