import { useSyncExternalStore } from "react"
import { type MemberCard, useExactMemberQuery, useMembersQuery } from "@/core/queries/members"
import { useOwnTexts } from "@/ui/texts/locale"
import { isDeciding } from "../inviteUnasked"
import { Card } from "../kit/Card"
import { useCardMemory, useCardState } from "../kit/cardState"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { DIRECT_TEXTS } from "./directTexts"
import { directMeetupTargetHint, invitationStep } from "./invitee"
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
  const lookup = useExactMemberQuery(directMeetupTargetHint(query), !attempt)

  if (attempt) {
    const member = directory.data?.find(({ id }) => id === attempt.to.id) ?? attempt.to
    return <ResolvedDirectMeetupCard query={query} member={member} />
  }
  if (chosen) return <ResolvedDirectMeetupCard query={query} member={chosen} />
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
  return <ResolvedDirectMeetupCard query={query} member={next.member} />
}
