/*
 * Draws the row that leads to the share card and, on each press, checks whether the profile holds
 * enough for one. A complete profile goes straight to the share page. Otherwise a toast says what
 * to fill in first, and the card editor opens at that same part.
 */
import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { openPage } from "@/ui/navigation"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { ENTRY_STYLES, Entry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { missingCardPart } from "./cardReadiness"
import { openCardEditorAt } from "./openCardEditor"

/**
 * The keys are the values of CardPart, because `open` looks the toast up by the missing part
 * itself. A part added to that type needs its pair of texts here as well.
 */
const FILL_IN_FIRST = {
  basics: ["先填姓名再生成名片吧", "Add your name before generating a card"],
  school: ["先选学校再生成名片吧", "Choose your school before generating a card"],
  bio: ["先写两句自我介绍再生成名片吧", "Add a short bio before generating a card"],
  company: ["先填公司/方向或标签再生成名片吧", "Add a company, focus, or tag before generating a card"],
} as const

export function ShareCardEntry({ profile }: { profile: ProfileView }) {
  const t = useMeText()
  const fillInFirst = useOwnTexts(FILL_IN_FIRST)
  const { show } = useToast()

  function open() {
    // Names one part at a time: with a usable name but neither school nor bio it is "school", and
    // the bio comes up on a later press.
    const missing = missingCardPart(profile)
    if (!missing) return openPage("/share-card")
    show(fillInFirst[missing])
    openCardEditorAt(missing)
  }

  return (
    <Entry onPress={open} style={[ENTRY_STYLES.row, styles.entry]}>
      <View style={styles.bar} />
      <View style={ENTRY_STYLES.texts}>
        <Text variant="reading" bold>
          {t("share_card_title")}
        </Text>
        <Text variant="caption" tone="soft">
          {t("share_card_sub")}
        </Text>
      </View>
      <View style={styles.pill}>
        <Text variant="caption" tone="onDark" bold>
          {t("share_card_cta")}
        </Text>
      </View>
    </Entry>
  )
}

const styles = StyleSheet.create({
  entry: { backgroundColor: withAlpha(MARITIME.red, 0.05) },
  bar: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3, backgroundColor: MARITIME.red },
  pill: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 16, backgroundColor: MARITIME.red },
})
