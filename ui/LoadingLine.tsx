import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Spinner } from "./Spinner"
import { Text } from "./Text"

type LoadingLineProps = { text: string; style?: StyleProp<ViewStyle>; testID?: string }

/** Stands where something will be, and says that it is on its way. */
export function LoadingLine({ text, style, testID }: LoadingLineProps) {
  return (
    <View testID={testID} style={[styles.place, style]}>
      <Spinner />
      <Text variant="small" tone="dim" centered>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { alignItems: "center", justifyContent: "center", gap: 12, paddingVertical: 28 },
})
