import { useEffect, useSyncExternalStore } from "react"
import { type MemberCard, useExactMemberQuery, useMembersQuery } from "@/core/queries/members"
import { nameInvited } from "@/core/sentences/people"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { useCardMemory, useCardState } from "../kit/cardState"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { DIRECT_TEXTS } from "./directTexts"
import { invitationStep } from "./invitee"
import { ResolvedDirectMeetupCard } from "./ResolvedDirectMeetupCard"
import { useAttempt } from "./useDirectInvitation"

/** Invites the one member whom the question names; nothing is drawn where it names nobody. */
export function DirectMeetupCardImpl(turn: TurnOfCard) {
  const { query = "", aiContent, personId } = turn
  const t = useOwnTexts(DIRECT_TEXTS)
  const [attempt] = useAttempt()
  const [chosen, setChosen] = useCardState<MemberCard | undefined>("invitee", undefined)
  const { askedAt } = useCardMemory()
  const directory = useMembersQuery()
  const lookup = useExactMemberQuery(nameInvited(query), !attempt)
  const maySend = useMaySend({ unless: directory.isError })

  if (attempt) {
    const member = directory.data?.find(({ id }) => id === attempt.to.id) ?? attempt.to
    return <ResolvedDirectMeetupCard query={query} member={member} />
  }
  if (chosen) return <ResolvedDirectMeetupCard query={query} member={chosen} />
  const next = invitationStep({ query, aiContent, personId, askedAt }, { directory, lookup, maySend })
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
  return <ResolvedDirectMeetupCard query={query} member={next.member} sendsItself={next.step === "send"} />
}

/**
 * True only throughout the first showing of a card whose question the member typed, and only until a failure or their
 * next message.
 */
function useMaySend({ unless: hasFailed }: { unless: boolean }): boolean {
  const { subscribe, isJustTyped, setJustTyped } = useCardMemory()
  const maySend = useSyncExternalStore(subscribe, isJustTyped)
  useEffect(() => {
    if (hasFailed) setJustTyped(false)
  }, [hasFailed, setJustTyped])
  useEffect(() => () => setJustTyped(false), [setJustTyped])
  return maySend && !hasFailed
}
