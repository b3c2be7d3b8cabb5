import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME, withAlpha } from "./palette"
import { Text } from "./Text"

const TONES = {
  plain: { color: MARITIME.brassDeep, ground: MARITIME.notice },
  brand: { color: MARITIME.purple, ground: withAlpha(MARITIME.purple, 0.07) },
  info: { color: MARITIME.info, ground: MARITIME.infoSoft },
  success: { color: MARITIME.success, ground: MARITIME.successSoft },
  warning: { color: MARITIME.warning, ground: MARITIME.warningSoft },
  danger: { color: MARITIME.danger, ground: MARITIME.dangerSoft },
}

/** Android's screen reader speaks a live region when it appears; the role alone does that only in a browser. */
const ANNOUNCED = { role: "alert", "aria-live": "assertive" } as const

type NoticeProps = {
  /** Nothing is drawn without one, so that a write's `failure` can be passed as it is. */
  text: string | undefined
  tone?: keyof typeof TONES
  /** A toast says the same at the same time, and a screen reader would read it out twice. */
  isInToast?: boolean
  /** What the member can do about it. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A line in a box that stays: why a form was refused, what became of something. */
export function Notice({ text, tone = "plain", isInToast, children, style, testID }: NoticeProps) {
  if (!text) return null
  const { color, ground } = TONES[tone]
  return (
    <View
      testID={testID}
      style={[styles.box, { borderColor: withAlpha(color, 0.3), backgroundColor: ground }, style]}
    >
      <Text {...(tone === "danger" && !isInToast && ANNOUNCED)} variant="small" style={{ color }}>
        {text}
      </Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: 6, paddingHorizontal: 12, paddingVertical: 10, borderWidth: 1, borderRadius: 6 },
})
