/*
 * Shows one announcement between two hairlines: a red dot, a label, the text itself and a tag with
 * the time. All words come from the captain's dictionary, and the row wraps where the screen is
 * narrow.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { outlinedTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { captainLooks } from "./captainLooks"

export function BroadcastStrip() {
  const t = useText(captainTexts)
  return (
    <View style={styles.strip}>
      <View style={styles.dot} />
      <Text variant="kicker" tone="danger" bold style={captainLooks.eyebrow}>
        {t("captain.broadcastLabel")}
      </Text>
      <View style={styles.divider} />
      <Text variant="small" style={[captainLooks.cardBody, styles.words]}>
        {t("captain.broadcastText")}
      </Text>
      <Tag variant="kicker" label={t("captain.broadcastTime")} tone={outlinedTag(MARITIME.brassDeep)} />
    </View>
  )
}

/**
 * The text takes what the line has left but at least 220, so on a narrow screen it moves to a line
 * of its own instead of being squeezed into a thin column.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 10,
    rowGap: 6,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: MARITIME.hairline,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: MARITIME.red },
  divider: { width: 1, height: 14, backgroundColor: MARITIME.line },
  words: { flex: 1, minWidth: 220 },
})
