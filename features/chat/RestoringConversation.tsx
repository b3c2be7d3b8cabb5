import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

export function RestoringConversation() {
  const t = useText()
  return (
    <View style={styles.page}>
      <Spinner />
      <Text style={styles.line}>{t("tabs.chat.input_placeholder_restoring")}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 14 },
  line: { fontSize: 13, color: MARITIME.dim },
})
