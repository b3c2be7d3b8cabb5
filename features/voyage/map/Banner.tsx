/*
 * Shows a notice strip on parchment: a gradient bar, a title with a line of explanation, and an
 * optional child at the end, such as a sign-in button. The reason picks the wording and the bar
 * colours together from one table.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GradientFill } from "@/ui/GradientFill"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { evenStops } from "../brass/chartLook"
import { PARCHMENT_BOX, Parchment } from "../brass/Parchment"

/**
 * The `reason` prop takes its type from these keys, so a new entry here is accepted by callers
 * without a second edit.
 */
const BANNERS = {
  visitor: {
    title: "访客预览",
    line: "登录后显示真实画像、邀请数和当前段位。",
    bar: evenStops(MARITIME.purple, MARITIME.red),
  },
  noCount: {
    title: "邀请数暂未同步",
    line: "当前按 0 人显示，刷新后会回到真实段位。",
    bar: evenStops(MARITIME.brass, MARITIME.brassDeep),
  },
}

/** Says why the figures below are not the member's own. */
export function Banner({ reason, children }: { reason: keyof typeof BANNERS; children?: ReactNode }) {
  const { title, line, bar } = BANNERS[reason]
  // The `status` role marks the strip as a live message, which assistive technology can announce
  // without moving the focus.
  return (
    <View role="status" style={[PARCHMENT_BOX, styles.banner]}>
      <Parchment />
      <View style={styles.bar}>
        <GradientFill stops={bar} to={[0, 1]} radius={2} />
      </View>
      <View style={styles.words}>
        <Text variant="body" bold>
          {title}
        </Text>
        <Text variant="caption" tone="brass">
          {line}
        </Text>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  bar: { width: 4, height: 34 },
  words: { flex: 1 },
})
