import { useSyncExternalStore } from "react"
import { type MemberCard, useExactMemberQuery, useMembersQuery } from "@/core/queries/members"
import { readInvitation } from "@/core/sentences/invitation"
import { nameInvited } from "@/core/sentences/people"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { useCardMemory, useCardState } from "../kit/cardState"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { isDeciding } from "./deciding"
import { DIRECT_TEXTS } from "./directTexts"
import { invitationStep } from "./invitee"
import { ResolvedDirectMeetupCard } from "./ResolvedDirectMeetupCard"
import { useAttempt } from "./useDirectInvitation"

/** The invitation to the one member whom the question names; nothing is drawn where it names nobody. */
export function DirectMeetupCardImpl(turn: TurnOfCard) {
  const { query = "", aiContent, personId } = turn
  const t = useOwnTexts(DIRECT_TEXTS)
  const attempt = useAttempt()
  const [chosen, setChosen] = useCardState<MemberCard | undefined>("invitee", undefined)
  const memory = useCardMemory()
  const deciding = isDeciding(memory)
  const isOpen = useSyncExternalStore(deciding.subscribe, deciding.get)
  const directory = useMembersQuery()
  const lookup = useExactMemberQuery(nameInvited(query), !attempt)

  const invitee = attempt ? (directory.data?.find(({ id }) => id === attempt.to.id) ?? attempt.to) : chosen
  if (invitee) {
    const invitation = readInvitation(query, directory.data ?? [invitee], memory.askedAt, invitee)
    return <ResolvedDirectMeetupCard member={invitee} invitation={invitation} />
  }
  if (isOpen) return null
  const talk = { query, aiContent, personId, askedAt: memory.askedAt }
  const next = invitationStep(talk, { directory, lookup, maySend: false })
  if (next.step === "wait") return null
  if (next.step === "unreadable") {
    return (
      <Card>
        <DirectoryNotLoaded read={directory} />
      </Card>
    )
  }
  if (next.step === "choose") {
    return (
      <PersonPicker
        label={t.chooseLabel}
        hint={t.chooseHint}
        turn={turn}
        people={next.people}
        onPick={setChosen}
      />
    )
  }
  return <ResolvedDirectMeetupCard member={next.member} invitation={next.invitation} />
}
