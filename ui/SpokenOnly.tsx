import { Platform, StyleSheet, type TextStyle } from "react-native"
import { Text } from "./Text"

/**
 * Words for screen readers alone, before those that they belong to. On the phone they lie behind these, since its reader
 * passes over what takes no room. A label would be heard in place of what it names.
 */
export function SpokenOnly({ text }: { text: string }) {
  return (
    <Text allowFontScaling={false} style={styles.unseen}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  unseen: Platform.select<TextStyle>({
    web: {
      position: "absolute",
      width: 1,
      height: 1,
      overflow: "hidden",
      clipPath: "inset(50%)",
      whiteSpace: "nowrap",
      userSelect: "none",
    } as TextStyle,
    default: { ...StyleSheet.absoluteFill, color: "transparent" },
  }),
})
