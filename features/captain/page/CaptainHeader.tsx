import { StyleSheet, View } from "react-native"
import { openChat } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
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
      <TextLink
        label={`${t("captain.close")} ×`}
        tone="dim"
        description={t("captain.close")}
        hitSlop={14}
        onPress={() => openChat()}
      />
    </View>
  )
}

const styles = StyleSheet.create({ titles: { flex: 1 } })
