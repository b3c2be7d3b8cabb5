import type { ReactNode } from "react"
import { StyleSheet, View, type ViewProps } from "react-native"

/** `onward` is the colour of the line to the next stop. */
type RailStop = { key: string; node: ReactNode; label: ReactNode; onward: string }

/** Stops side by side, joined by a line, each with its label under it. */
export function Rail({ stops, ...props }: Omit<ViewProps, "style"> & { stops: readonly RailStop[] }) {
  return (
    <View {...props} style={styles.rail}>
      {stops.map(({ key, node, label, onward }, index) => (
        <View key={key} style={styles.stop}>
          <View style={styles.track}>
            <View style={[styles.line, { backgroundColor: stops[index - 1]?.onward }]} />
            {node}
            <View style={[styles.line, index < stops.length - 1 && { backgroundColor: onward }]} />
          </View>
          <View style={styles.label}>{label}</View>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  rail: { flexDirection: "row" },
  stop: { flex: 1, gap: 6 },
  track: { flexDirection: "row", alignItems: "center" },
  line: { flex: 1, height: 1.5 },
  label: { paddingHorizontal: 2 },
})
