import { ActivityIndicator, StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

export function RestoringConversation() {
  const t = useText()
  return (
    <View style={styles.page}>
      <ActivityIndicator color={MARITIME.brassDeep} />
      <Text style={styles.line}>{t("tabs.chat.input_placeholder_restoring")}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 14 },
  line: { fontSize: 13, color: MARITIME.dim },
})
