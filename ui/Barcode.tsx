import { StyleSheet, View, type ViewStyle } from "react-native"

type BarcodeProps = {
  bars: readonly Pick<ViewStyle, "width" | "height" | "backgroundColor">[]
  height: number
  /** Without one, screen readers pass it by. */
  label?: string
}

/** A strip of bars that only decorates. */
export function Barcode({ bars, height, label }: BarcodeProps) {
  const spoken = label
    ? ({ accessible: true, role: "img", "aria-label": label } as const)
    : { "aria-hidden": true }
  return (
    <View {...spoken} style={[styles.strip, { height }]}>
      {bars.map((bar, place) => (
        <View key={place} style={bar} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ strip: { flexDirection: "row", alignItems: "flex-end", gap: 2 } })
