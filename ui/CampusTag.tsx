import { StyleSheet } from "react-native"
import { withAlpha } from "./palette"
import { Text } from "./Text"

/** The campus that a shout is about, in its school's colour. */
export function CampusTag({ name, color }: { name: string; color: string }) {
  return (
    <Text variant="meta" bold style={[styles.tag, { color, borderColor: withAlpha(color, 0.45) }]}>
      {name}
    </Text>
  )
}

const styles = StyleSheet.create({ tag: { paddingHorizontal: 6, borderWidth: 1, borderRadius: 4 } })
