import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = { close: ["关闭 ×", "Close ×"] } as const

type FleetHeaderProps = {
  kicker: string
  title: string
  closeLabel: string
  onClose: () => void
  isWide: boolean
}

export function FleetHeader({ kicker, title, closeLabel, onClose, isWide }: FleetHeaderProps) {
  const t = useOwnTexts(TEXTS)
  const { top } = useSafeAreaInsets()
  return (
    <Column style={[styles.header, { paddingTop: top + 14 }]}>
      <View style={styles.words}>
        <Text variant="kicker" tone="brass">
          {kicker}
        </Text>
        <Text role="heading" variant={isWide ? "display" : "title"}>
          {title}
        </Text>
      </View>
      <Button
        look="outline"
        size="small"
        label={t.close}
        description={closeLabel}
        onPress={onClose}
        guardsDoubleTap
      />
    </Column>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 12, paddingBottom: 8 },
  words: { flex: 1, gap: 2 },
})
