/*
 * Shows under the message what the draft rests on, sentence by sentence, with remarks for a
 * missing reason and for an edited text. It reads the draft and not the field, so the list stays
 * put while the member types.
 */
import { StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { BerthInviteDraft } from "./inviteDraft"

/** Each drafted sentence, and where it came from. */
export function DraftSources({ draft, isEdited }: { draft: BerthInviteDraft; isEdited: boolean }) {
  // The rows are keyed by field, so a draft may hold one sentence per field at most. The two
  // remarks are independent: an edited draft without a reason shows both.
  return (
    <View style={styles.group}>
      <FieldLabel>这段话的依据</FieldLabel>
      <View style={styles.box}>
        {draft.sentences.map(({ field, text, note }) => (
          <View key={field}>
            <Text variant="small" tone="soft">
              {text}
            </Text>
            <Text variant="caption" tone="dim">
              ↳ {note}
            </Text>
          </View>
        ))}
        {draft.reason.type === "none" && (
          <Text variant="caption" tone="dim">
            ↳ 这一位没解析出可引用的交集，所以稿子里不写理由——宁可不写，也不编。
          </Text>
        )}
        {isEdited && (
          <Text variant="caption" tone="danger">
            ↳ 你已手动改过正文，以上是代拟稿的依据，实际发出的是上面输入框里的字。
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  box: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.notice,
  },
})
