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
            <View key={label} style={styles.stop}>
              <View style={styles.line}>
                {!isFirst && <View style={styles.link} />}
                <View style={[styles.dot, isFirst && styles.firstDot]} />
                {!isLast && <View style={styles.link} />}
              </View>
              <FittedLine
                smallestScale={0.72}
                style={[styles.label, isFirst && styles.first, isLast && styles.last]}
              >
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
  stop: { flex: 1, gap: 5 },
  link: { flex: 1, height: 1, backgroundColor: MARITIME.frame },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: MARITIME.brass },
  firstDot: { backgroundColor: MARITIME.red },
  label: { color: MARITIME.dim, fontSize: 10.5, lineHeight: 16, textAlign: "center" },
  first: { color: MARITIME.red, textAlign: "left" },
  last: { textAlign: "right" },
})
