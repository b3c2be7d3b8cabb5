/*
 * Puts the page's eyebrow and title at the left and a close link at the right. Closing opens the
 * chat tab with `replace`, rather than stacking it on top of this page.
 */
import { StyleSheet, View } from "react-native"
import { CloseLink } from "@/ui/headers/CloseLink"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { captainLooks } from "./captainLooks"

export function CaptainHeader({ isWide }: { isWide: boolean }) {
  const t = useText(captainTexts)
  return (
    <View style={captainLooks.between}>
      <View style={styles.titles}>
        <Text variant="kicker" tone="brass">
          {t("captain.deckEyebrow")}
        </Text>
        <Text role="heading" variant="display" style={{ fontSize: isWide ? 27 : 23 }}>
          {t("captain.title")}
        </Text>
      </View>
      <CloseLink
        label={`${t("captain.close")} ×`}
        description={t("captain.close")}
        onPress={() => openPage("/(tabs)/chat", { replace: true })}
      />
    </View>
  )
}

/**
 * The titles take all the room beside the close link, so a long title wraps instead of pushing the
 * link out.
 */
const styles = StyleSheet.create({ titles: { flex: 1 } })
