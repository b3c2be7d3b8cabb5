import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Spinner } from "./Spinner"
import { Text } from "./Text"

type LoadingLineProps = {
  text: string
  /** One low line, for a place among other content. */
  inline?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** Stands where something will be, and says that it is on its way. */
export function LoadingLine({ text, inline, style, testID }: LoadingLineProps) {
  return (
    <View testID={testID} style={[inline ? styles.line : styles.place, style]}>
      <Spinner aria-hidden={inline} />
      <Text variant="small" tone="dim" centered={!inline} style={styles.text}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
  place: { alignItems: "center", justifyContent: "center", gap: 12, paddingVertical: 28 },
})
