import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** A chain's stops as dots on a line, the first of them lit. */
export function StopsPreview({ heading, labels }: { heading: string; labels: readonly string[] }) {
  return (
    <View style={styles.preview}>
      <Text variant="kicker" tone="brass">
        {heading}
      </Text>
      <View style={styles.line}>
        {labels.map((label, index) => {
          const [isFirst, isLast] = [index === 0, index === labels.length - 1]
          return (
            <View key={label} style={[styles.stop, isFirst && styles.firstStop, isLast && styles.lastStop]}>
              <View style={[styles.line, styles.track]}>
                {!isFirst && <View style={styles.link} />}
                <View style={[styles.dot, isFirst && styles.firstDot]} />
                {!isLast && <View style={styles.link} />}
              </View>
              <FittedLine smallestScale={0.72} style={[styles.label, isFirst && styles.first]}>
                {label}
              </FittedLine>
            </View>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  preview: { gap: 8, paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  line: { flexDirection: "row", alignItems: "center" },
  stop: { flex: 1, alignItems: "center", gap: 5 },
  firstStop: { alignItems: "flex-start" },
  lastStop: { alignItems: "flex-end" },
  track: { alignSelf: "stretch" },
  link: { flex: 1, height: 1, backgroundColor: MARITIME.frame },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: MARITIME.brass },
  firstDot: { backgroundColor: MARITIME.red },
  label: { color: MARITIME.dim, fontSize: 10, lineHeight: 16, paddingLeft: 4 },
  first: { color: MARITIME.red, paddingLeft: 0 },
})
