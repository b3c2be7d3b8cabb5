import { Linking, StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { DEFAULT_VEXO_RETURN_URL } from "@/core/vexoReturn"
import { VEXO_BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { goBack, openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

const ACTIVITIES = "/(tabs)/activities"

const BACK = { label: "返回dad", onPress: () => goBack(ACTIVITIES) }
const BACK_TO_VEXO = {
  label: `关闭，回到 ${VEXO_BRAND}`,
  description: `关闭并返回 ${VEXO_BRAND}`,
  onPress: () =>
    Linking.openURL(DEFAULT_VEXO_RETURN_URL).catch(() => openPage(ACTIVITIES, { replace: true })),
}

export function DirectoryBar({ isFromVexo }: { isFromVexo: boolean }) {
  return (
    <SafeAreaView edges={["top"]} style={styles.bar}>
      <Button look="link" {...(isFromVexo ? BACK_TO_VEXO : BACK)} />
      <Text role="heading" variant="heading">
        课程图鉴
      </Text>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
})
