/*
 * Draws a section heading: a screw in a round medallion, a small kicker above the title, and a
 * hairline that fills the rest of the row. Only the title carries the heading role, so the kicker
 * is not part of the heading that screen readers list.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { BrassScrew } from "../brass/BrassScrew"
import { CHART } from "../brass/chartLook"

export function SectionLabel({ kicker, title }: { kicker: string; title: string }) {
  return (
    <View style={styles.line}>
      <View style={styles.medallion}>
        <BrassScrew size={12} />
      </View>
      <View>
        <Text variant="kicker" tone="brass">
          {kicker}
        </Text>
        <Text role="heading" variant="heading">
          {title}
        </Text>
      </View>
      <View style={styles.rule} />
    </View>
  )
}

/**
 * The radius of 15 is half the medallion's 30, which makes it a circle; change them together.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10, marginTop: 12 },
  medallion: {
    width: 30,
    height: 30,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 15,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: CHART.beige,
  },
  rule: { flex: 1, height: 1, backgroundColor: MARITIME.frame },
})
