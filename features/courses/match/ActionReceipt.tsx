/*
 * Shows what became of an invitation, with a link to the page of sent invitations. The receipt's
 * `queued` flag picks one of two constant sets of words and colours, and the person's name is put
 * into the chosen sentence. It keeps no state, so whoever passes the receipt decides how long it
 * stays.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

export type CourseInviteReceipt = { personName: string; queued: boolean }

const QUEUED = {
  mark: "↻",
  eyebrow: "QUEUED · 尚未送达",
  text: (name: string) => `给 ${name} 的邀请已保存，联网后自动补发。`,
  color: MARITIME.warning,
  backgroundColor: MARITIME.warningSoft,
}
/**
 * Needs the same keys as `QUEUED`, because the component destructures whichever of the two it
 * picks.
 */
const SENT = {
  mark: "✓",
  eyebrow: "REQUEST SENT · 已发出",
  text: (name: string) => `已邀请 ${name}；对方接受后会直接进入私聊。`,
  color: "#44590f",
  backgroundColor: "#f1f7d8",
}

export function ActionReceipt({ receipt }: { receipt: CourseInviteReceipt }) {
  const { mark, eyebrow, text, color, backgroundColor } = receipt.queued ? QUEUED : SENT
  // The border is the text colour at an alpha of 0.3, so a set needs no border colour of its own.
  return (
    <View style={[styles.receipt, { backgroundColor, borderColor: withAlpha(color, 0.3) }]}>
      <Text aria-hidden variant="title" style={{ color }}>
        {mark}
      </Text>
      <View style={styles.words}>
        <Text variant="kicker" bold style={{ color }}>
          {eyebrow}
        </Text>
        <Text variant="small">{text(receipt.personName)}</Text>
        <Button
          look="link"
          size="small"
          label="查看进度 →"
          description="查看我发出的邀请"
          onPress={() => openPage(SENT_INVITATIONS, { staysBelow: true })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  receipt: { flexDirection: "row", gap: 10, padding: 12, paddingBottom: 2, borderWidth: 1, borderRadius: 8 },
  words: { flex: 1, alignItems: "flex-start", gap: 2 },
})
