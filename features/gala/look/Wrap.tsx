import { StyleSheet, View, type ViewProps } from "react-native"

/** Buttons, tags or words side by side, on as many lines as they need. */
export function Wrap({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.wrap, style]} />
}

const styles = StyleSheet.create({
  wrap: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
})
