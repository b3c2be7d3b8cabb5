/*
 * Draws the bar at the top of a profile, with a heading that tells the viewer's own from another's
 * and a button that calls onClose. Padding just the top safe edge lets the band's colour reach
 * under the status bar.
 */
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function ProfileHeader({ isOwn, onClose }: { isOwn: boolean; onClose: () => void }) {
  return (
    <SafeAreaView edges={["top"]} style={styles.band}>
      <Column style={styles.line}>
        <Text role="heading" variant="heading" tone="brass">
          {isOwn ? "● 我的画像" : "● 同学主页"}
        </Text>
        <Button label="关闭 ✕" look="link" size="small" guardsDoubleTap onPress={onClose} />
      </Column>
    </SafeAreaView>
  )
}

/**
 * A minimum height lets the line grow with enlarged text.
 */
const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, borderBottomColor: MARITIME.line, backgroundColor: MARITIME.paperSoft },
  line: { minHeight: 52, flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
})
