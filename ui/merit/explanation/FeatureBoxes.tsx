/*
 * Lays out four short claims about the badges as boxes that wrap, with titles and bodies from the
 * texts.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "../../Text"
import { useOwnTexts } from "../../texts/locale"
import { MERIT_COLORS } from "../tierLooks"
import { MERIT_TYPE } from "./pieces"
import { MERIT_TEXTS } from "./texts"

/**
 * The first of a pair is the key of its entry in `features`, so it has to match the texts. The
 * order here is the order on the page.
 */
const FEATURES = [
  ["continuous", "★"],
  ["measurable", "◎"],
  ["trust", "盾"],
  ["forward", "↗"],
] as const

export function FeatureBoxes() {
  const { features } = useOwnTexts(MERIT_TEXTS)
  return (
    <View style={styles.boxes}>
      {FEATURES.map(([key, icon]) => (
        <View key={key} style={styles.box}>
          <Text style={MERIT_TYPE.name}>
            <Text aria-hidden style={styles.icon}>
              {icon}{" "}
            </Text>
            {features[key].title}
          </Text>
          <Text style={MERIT_TYPE.body}>{features[key].body}</Text>
        </View>
      ))}
    </View>
  )
}

/**
 * Boxes share a line evenly while each gets at least 145: two need 302 with their gap, four need
 * 616. Below that they wrap.
 */
const styles = StyleSheet.create({
  boxes: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
  box: {
    flex: 1,
    minWidth: 145,
    gap: 4,
    paddingRight: 10,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: MERIT_COLORS.border,
  },
  icon: { color: MERIT_COLORS.gold },
})
