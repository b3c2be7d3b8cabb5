import { use, useEffect, useState } from "react"
import { useExactMemberQuery, useMembers } from "@/core/queries/members"
import { CardMemoryContext } from "../cardMemory"
import type { TurnOfCard } from "../kit/turnOfCard"
import { directMeetupTargetHint, findInvitee } from "./invitee"
import { ResolvedDirectMeetupCard } from "./ResolvedDirectMeetupCard"
import { useAttempt } from "./useDirectInvitation"

/** Invites the one member whom the question names; nothing is drawn while it names nobody. */
export function DirectMeetupCardImpl({ query = "", aiContent }: TurnOfCard) {
  const wasJustTyped = useWasJustTyped()
  const [attempt] = useAttempt()
  const members = useMembers()
  const hint = directMeetupTargetHint(query)
  const lookup = useExactMemberQuery(hint, !attempt)

  if (attempt) {
    const member = members.find(({ id }) => id === attempt.to.id) ?? attempt.to
    return <ResolvedDirectMeetupCard query={query} member={member} />
  }
  // An earlier answer will do for drawing, but not for sending unasked.
  if (hint && (!lookup.isFetched || (wasJustTyped && lookup.isFetching))) return null
  const invitee = findInvitee([...(lookup.data ?? []), ...members], { query, aiContent })
  if (!invitee) return null
  return (
    <ResolvedDirectMeetupCard
      query={query}
      member={invitee.member}
      sendsItself={wasJustTyped && invitee.isCertain}
    />
  )
}

/** True only throughout the first showing of a card whose question the member typed. */
function useWasJustTyped(): boolean {
  const memory = use(CardMemoryContext)
  const [wasJustTyped] = useState(() => memory?.isJustTyped() ?? false)
  useEffect(() => memory?.setJustTyped(false), [memory])
  return wasJustTyped
}
