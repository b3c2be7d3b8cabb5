/*
 * Draws a card that opens the voyage report page. The whole row is a single button with one spoken
 * name, so the arrow is no separate target. It takes no props, and its content stays the same
 * whatever the member's standing.
 */
import { StyleSheet, View } from "react-native"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { CHART } from "../brass/chartLook"
import { PARCHMENT_BOX } from "../brass/Parchment"

export function QuarterLogLink() {
  return (
    <Pressable
      aria-label="季度航海报告"
      onPress={() => openPage("/voyage-report")}
      style={[PARCHMENT_BOX, styles.link]}
      pressedStyle={styles.pressed}
    >
      <View style={styles.words}>
        <Text variant="kicker" tone="brass">
          QUARTER LOG
        </Text>
        <Text variant="heading">季度航海报告</Text>
        <Text variant="caption" tone="brass">
          每季度的漾上足迹——约成的局、接上的瓶、聊活的对话
        </Text>
      </View>
      <Text variant="title" tone="brass">
        →
      </Text>
    </Pressable>
  )
}

/**
 * The pressed look changes only the background, so nothing moves under the finger.
 */
const styles = StyleSheet.create({
  link: { flexDirection: "row", alignItems: "center", gap: 12, marginTop: 12, padding: 16 },
  pressed: { backgroundColor: CHART.beige },
  words: { flex: 1, gap: 2 },
})
