import { StyleSheet, View } from "react-native"
import { openChat } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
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
      <Pressable aria-label={t("captain.close")} hitSlop={14} onPress={() => openChat()}>
        <Text variant="small" tone="dim">
          {t("captain.close")} ×
        </Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({ titles: { flex: 1 } })
