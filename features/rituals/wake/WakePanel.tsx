import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

type WakePanelProps = {
  eyebrow: string
  /** Of the eyebrow and the border, in place of brass. */
  accent?: string
  /** Stand before the eyebrow, and at the other end of its line. */
  mark?: string
  aside?: ReactNode
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The paper on which the cards of the first two lanes are written. */
export function WakePanel({ eyebrow, accent, mark, aside, style, children }: WakePanelProps) {
  const color = accent ?? MARITIME.brassDeep
  return (
    <PaperPanel
      screws={false}
      textureOpacity={0.1}
      style={[!!accent && { borderColor: accent }, style]}
      contentStyle={styles.content}
    >
      <View style={styles.head}>
        {!!mark && (
          <View aria-hidden style={[styles.ring, { borderColor: color }]}>
            <Text allowFontScaling={false} variant="caption" bold style={{ color }}>
              {mark}
            </Text>
          </View>
        )}
        <Text role="heading" variant="meta" bold style={[styles.eyebrow, { color }]}>
          {eyebrow}
        </Text>
        {aside}
      </View>
      {children}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  content: { gap: 10, padding: 16 },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  ring: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 12,
  },
  eyebrow: { flex: 1, letterSpacing: 0.5 },
})
