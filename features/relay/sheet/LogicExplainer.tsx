/*
 * Draws a dark panel that explains the connection flow as numbered columns side by side, with the
 * caller's subtitle below a dividing line. The wording lives in TEXTS as Chinese and English
 * pairs, and useOwnTexts turns these into the single strings that get rendered. The component
 * keeps no state and reports nothing back.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * The order of the keys in columns is the order on screen: Object.values walks them as written,
 * and the number shown is index + 1, so goal is 1, match is 2 and meet is 3. Titles also serve as
 * React keys and must differ within a language.
 */
const TEXTS = {
  heading: ["链接会怎样发生", "HOW THE CONNECTION WORKS"],
  columns: {
    goal: {
      title: ["你先说目的", "State the goal"],
      line: ["找同行、问经验，或愿意带路", "Find, ask, or offer help"],
    },
    match: {
      title: ["系统找匹配角色", "Match the right role"],
      line: ["课程 / 社群 / 活动只负责提供共同语境", "The catalog item only supplies shared context"],
    },
    meet: {
      title: ["你决定是否认识", "Choose whether to meet"],
      line: ["双方明确愿意后才显示身份、发起邀约", "Identity appears only after explicit opt-in"],
    },
  },
} as const

export function LogicExplainer({ subtitle }: { subtitle: string }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.panel}>
      <Text variant="kicker" tone="gold">
        {t.heading}
      </Text>
      <View style={styles.columns}>
        {Object.values(t.columns).map(({ title, line }, index) => (
          <View key={title} style={styles.column}>
            <Text variant="heading" tone="gold">
              {index + 1}
            </Text>
            <Text variant="small" tone="onDark" bold>
              {title}
            </Text>
            <Text variant="caption" tone="onDarkDim">
              {line}
            </Text>
          </View>
        ))}
      </View>
      <Text variant="caption" tone="onDark" style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 8, padding: 14, borderRadius: 8, backgroundColor: MARITIME.ink },
  columns: { flexDirection: "row", gap: 10 },
  column: { flex: 1, gap: 2 },
  subtitle: { paddingTop: 8, borderTopWidth: 1, borderTopColor: MARITIME.frameOnDark },
})
