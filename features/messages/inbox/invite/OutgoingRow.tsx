/*
 * Draws one sent invitation as an inbox row, with a control to take it back while its status is
 * "pending". The creation time and the shared clock feed both the relative time and the note on
 * how long the other side has been silent. A successful take-back is only reported upward through
 * onRetracted with the invitation's id; the row itself changes when its item does.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import type { InboxInvite } from "@/core/queries/inbox"
import { joinFacts } from "@/core/textLine"
import { TakeBackButton } from "@/features/invitations/TakeBackButton"
import { initialOf, personTone } from "@/ui/person"
import { relTime } from "@/ui/relTime"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { InboxRow } from "../InboxRow"
import { inviteAgingLabel } from "./inviteAging"
import { inviteRowLink } from "./inviteRowLink"
import { meetupPhrase, statusBadge, statusCN } from "./inviteTexts"

const TEXTS = {
  somebody: ["同学", "Classmate"],
  sent: ["我发出", "Sent"],
  justSentLocal: ["刚发 · 本地", "just sent · local"],
  justSent: ["刚发", "JUST SENT"],
} as const

type OutgoingRowProps = {
  item: InboxInvite
  onRetracted: (id: string) => void
}

/** An invitation that the member sent. */
export const OutgoingRow = memo(function OutgoingRow(props: OutgoingRowProps) {
  const { item, onRetracted } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { id, status, createdAt } = item
  const name = item.toName || t.somebody
  const now = useNow()
  const time = relTime(createdAt, language, now)
  // Gates both the aging note and the take-back button, so an answered, recalled or closed
  // invitation shows neither.
  const isOpen = status === "pending"
  // False for an answered invitation and undefined before the seventh day; joinFacts gets either
  // in place of a text. At 8 days in English the note is "No reply for 8 days".
  const aging = isOpen && inviteAgingLabel(Date.parse(createdAt), now, "sent", language)
  // Without grade and company the line opens with the plain word for "sent".
  const to = joinFacts(item.toGrade, item.toCompany) || t.sent
  return (
    <View>
      <InboxRow
        avatarText={initialOf(name)}
        avatarTone={personTone(item.toUserId, item.toSchool)}
        name={`${meetupPhrase(item, name, "sent", language)} · ${statusCN(status, language)}`}
        sub={joinFacts(to, time, item._localOnly && t.justSentLocal, aging)}
        body={item.message}
        badge={item._localOnly ? { kind: "pending", label: t.justSent } : statusBadge(status)}
        time={time}
        {...inviteRowLink(item, item.toUserId, language)}
      />
      {isOpen && (
        <TakeBackButton
          invitations={[{ id, sentAt: Date.parse(createdAt) }]}
          onTakenBack={() => onRetracted(id)}
          style={styles.takeBack}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({ takeBack: { alignSelf: "flex-end", marginTop: 8 } })
