/*
 * Turns a received invitation into the props of an InboxRow, with the content actions placed below
 * it as a sibling. Whether the status is "pending" steers most of it: an open invitation gets an
 * aging label and the two answer buttons, a settled one gets the badge of its status instead.
 * Answers aren't sent from here but passed up through onAnswer, and the caller reports back with
 * pending.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import { type InboxInvite, inboxQuery } from "@/core/queries/inbox"
import { joinFacts } from "@/core/textLine"
import { initialOf, personTone } from "@/ui/person"
import { relTime } from "@/ui/relTime"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useNow } from "@/ui/useNow"
import { InboxRow } from "../InboxRow"
import { inviteAgingLabel } from "./inviteAging"
import { inviteRowLink } from "./inviteRowLink"
import { meetupPhrase, statusBadge } from "./inviteTexts"
import type { InviteAnswer } from "./useInviteAnswer"

const TEXTS = {
  somebody: ["同学", "Classmate"],
  received: ["收到", "Received"],
  wish: ["对方希望和你线下见一面。", "They would like to meet you in person."],
  fresh: ["新", "NEW"],
  accept: ["接受", "Accept"],
  decline: ["婉拒", "Decline"],
} as const

type IncomingRowProps = {
  item: InboxInvite
  /**
   * Memo compares props by identity, so a new function on each render of the caller would redraw
   * each row.
   */
  onAnswer: (answer: InviteAnswer) => void
  pending: boolean
}

/** An invitation that the member received. Memoized, so that marking one as read redraws that one alone. */
export const IncomingRow = memo(function IncomingRow(props: IncomingRowProps) {
  const { item, onAnswer, pending } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { id, status, createdAt } = item
  // An empty name falls back to "Classmate" as well, and the avatar's initial is then taken from
  // that word.
  const name = item.fromName || t.somebody
  // One reading of the clock serves both the relative time and the aging label, so they can't
  // disagree.
  const now = useNow()
  const time = relTime(createdAt, language, now)
  const isOpen = status === "pending"
  // False once the invitation has been settled.
  const aging = isOpen && inviteAgingLabel(Date.parse(createdAt), now, "received", language)
  // With neither grade nor company, the sub line starts with "Received".
  const from = joinFacts(item.fromGrade, item.fromCompany) || t.received
  // Used while the status is "pending" or empty; any other status shows its own badge, even on an
  // unread row. An invitation without a message shows the standard wish, unless it was recalled,
  // when it has no body at all.
  const newBadge = item.read ? undefined : ({ kind: "new", label: t.fresh } as const)
  return (
    <View>
      <InboxRow
        unread={!item.read}
        avatarText={initialOf(name)}
        avatarTone={personTone(item.fromUserId || item.outboxId, item.fromSchool)}
        name={meetupPhrase(item, name, "received", language)}
        sub={joinFacts(from, time, aging)}
        body={item.message || (status === "recalled" ? undefined : t.wish)}
        unclampedBody
        badge={isOpen || status === "" ? newBadge : statusBadge(status)}
        time={time}
        actions={
          isOpen
            ? [
                { label: t.accept, onPress: () => onAnswer({ id, action: "accept" }) },
                { label: t.decline, onPress: () => onAnswer({ id, action: "decline" }) },
              ]
            : undefined
        }
        pending={pending}
        {...inviteRowLink(item, item.fromUserId, language)}
      />
      <UgcContentActions
        targetType="inbox"
        targetId={id}
        testIDPrefix={`inbox-incoming-${id}`}
        refreshes={[inboxQuery()]}
        style={styles.report}
      />
    </View>
  )
})

/**
 * The negative margin draws whatever follows 10 closer to the content actions.
 */
const styles = StyleSheet.create({ report: { alignSelf: "flex-end", marginBottom: -10 } })
