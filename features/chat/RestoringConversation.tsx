/*
 * Draws a loading line that fills its parent, worded for a conversation that is being restored.
 */
import { StyleSheet } from "react-native"
import { LoadingLine } from "@/ui/LoadingLine"
import { useText } from "@/ui/texts/locale"

export function RestoringConversation() {
  const t = useText()
  return <LoadingLine text={t("tabs.chat.input_placeholder_restoring")} style={styles.page} />
}

const styles = StyleSheet.create({ page: { flex: 1 } })
