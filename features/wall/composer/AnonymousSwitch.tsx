/*
 * Draws the switch between posting anonymously and under one's name, with the words that explain
 * it. It keeps no state: a press reports the opposite of `isOn`, and the picture changes when the
 * parent passes the new value back.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** One control with its words, so the track is only drawn: a `Toggle` inside would be a second one. */
export function AnonymousSwitch({ isOn, onChange }: { isOn: boolean; onChange: (isOn: boolean) => void }) {
  return (
    <Pressable role="switch" aria-checked={isOn} onPress={() => onChange(!isOn)} style={styles.line}>
      <View style={[styles.track, isOn && styles.trackOn]}>
        <View style={styles.knob} />
      </View>
      <View style={styles.words}>
        <Text variant="body" bold>
          {isOn ? "匿名发布" : "实名发布"}
        </Text>
        <Text variant="caption" tone="dim">
          匿名只对同学 · 显示为稳定化名 + 粗队列（如「同院船员」），后台永远可追溯
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The knob moves by alignment alone. It starts 3 from the left, and `flex-end` puts it at 42 − 3 −
 * 18 = 21. The height of 24 comes from the knob and the padding, so a radius of 12 rounds the ends
 * fully.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-start", gap: 12 },
  track: { width: 42, padding: 3, borderRadius: 12, backgroundColor: MARITIME.line },
  trackOn: { alignItems: "flex-end", backgroundColor: MARITIME.ink },
  knob: { width: 18, height: 18, borderRadius: 9, backgroundColor: MARITIME.surface },
  words: { flex: 1, gap: 2 },
})
