import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { haptics } from "@/platform/haptics"
import { BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { goBack } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

function close() {
  haptics.selectionTick()
  goBack()
}

export function GlowHeader() {
  return (
    <SafeAreaView edges={["top"]} style={styles.band}>
      <Column style={styles.line}>
        <Text aria-hidden variant="heading" tone="brass">
          ✦
        </Text>
        <Text variant="heading" numberOfLines={1} style={styles.title}>{`${BRAND} · 同频亮灯`}</Text>
        <Button look="quiet" size="small" label="关闭" guardsDoubleTap onPress={close} />
      </Column>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, borderBottomColor: MARITIME.line, backgroundColor: MARITIME.paperSoft },
  line: { flexDirection: "row", alignItems: "center", gap: 8, paddingVertical: 6 },
  title: { flex: 1 },
})
