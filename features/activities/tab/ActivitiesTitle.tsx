/*
 * Draws the heading of the activities tab: a badge, the title and a subtitle on a dark panel, with
 * texts that follow the reader's language. Title and subtitle shrink rather than wrap or be cut at
 * once, the title down to 0.74 of its size.
 */
import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { MARITIME } from "@/ui/palette"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useText } from "@/ui/texts/locale"

export function ActivitiesTitle() {
  const t = useText(activitiesTexts)
  return (
    <DarkGoldPanel contentStyle={styles.content}>
      <BrassPlate>{t("tabs.activities.hero_badge")}</BrassPlate>
      <View role="heading">
        <FittedLine smallestScale={0.74} style={styles.title}>
          {t("tabs.activities.title")}
        </FittedLine>
      </View>
      <Text
        variant="meta"
        tone="gold"
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.72}
        style={styles.subtitle}
      >
        {t("tabs.activities.subtitle")}
      </Text>
    </DarkGoldPanel>
  )
}

/**
 * The order in `title` matters: the variant is spread first, so that the size, line height and
 * colour after it win.
 */
const styles = StyleSheet.create({
  content: { gap: 2, paddingHorizontal: 18, paddingTop: 14, paddingBottom: 12 },
  title: { ...TEXT_VARIANTS.title, fontSize: 24, lineHeight: 34, color: MARITIME.onDarkWarm },
  subtitle: { textTransform: "uppercase" },
})
