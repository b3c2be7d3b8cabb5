/*
 * Introduces the application with the captain's clip and four lines of text. It reads no data and
 * takes just the width flag from the screen. On a wide screen the picture stands to the left of
 * the words; on a narrow one everything is stacked and centred.
 */
import { StyleSheet, View } from "react-native"
import { CaptainClip } from "@/ui/CaptainClip"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  title: ["漾 · 船队", "漾 · Fleet"],
  line: [
    "CLASS FLEET · 一份可保存、可恢复、可提交的正式申请",
    "CLASS FLEET · a formal application to save, resume and submit",
  ],
  lead: [
    "确认班级信息，查看系统里的真实同届数据。已有吉祥物资料可以继续查看；新图片上传维护中，恢复前不会假装完成申请。",
    "Confirm your class and see the real figures of your year. A mascot you already have stays in view; picture uploads are paused, and until they return no application is passed off as complete.",
  ],
  motto: [
    "先聚同班人 · 已有资料可继续 · 新图暂不接收",
    "Classmates first · saved details carry on · no new pictures for now",
  ],
} as const

/**
 * The frame is larger than the clip by 24 on a wide screen (154 - 130) and by 18 on a narrow one
 * (118 - 100), which leaves 12 or 9 on each side, border included. Change the two together to keep
 * that margin.
 */
const SIZES = { wide: { clip: 130, frame: 154 }, narrow: { clip: 100, frame: 118 } }

export function FleetHero({ isWide }: { isWide: boolean }) {
  const t = useOwnTexts(TEXTS)
  const { clip, frame } = SIZES[isWide ? "wide" : "narrow"]
  return (
    <PaperPanel texture={false} contentStyle={[styles.hero, isWide && styles.wide]}>
      <View style={[styles.frame, { width: frame, height: frame }]}>
        <CaptainClip size={clip} />
      </View>
      <View style={[styles.words, isWide && styles.beside]}>
        <Text variant="display" centered={!isWide}>
          {t.title}
        </Text>
        <Text variant="meta" tone="brass" centered={!isWide}>
          {t.line}
        </Text>
        <Text variant="body" tone="soft" centered={!isWide}>
          {t.lead}
        </Text>
        <Text variant="caption" bold centered={!isWide} style={styles.motto}>
          {t.motto}
        </Text>
      </View>
    </PaperPanel>
  )
}

/**
 * The wide style comes after hero in the array, so its gap and padding of 26 replace 12 and 20. In
 * the row, beside lets the words fill what the frame leaves over; without it long lines would not
 * be held to that space.
 */
const styles = StyleSheet.create({
  hero: { alignItems: "center", gap: 12, padding: 20 },
  wide: { flexDirection: "row", gap: 26, padding: 26 },
  frame: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: MARITIME.brass,
    borderRadius: 14,
    backgroundColor: MARITIME.background,
  },
  words: { gap: 6 },
  beside: { flex: 1 },
  motto: { color: MARITIME.purple },
})
