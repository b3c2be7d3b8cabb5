import { use, useEffect, useState } from "react"
import { useExactMemberQuery, useMembersQuery } from "@/core/queries/members"
import { CardMemoryContext } from "../cardMemory"
import { Card } from "../kit/Card"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import type { TurnOfCard } from "../kit/turnOfCard"
import { directMeetupTargetHint, findInvitee } from "./invitee"
import { ResolvedDirectMeetupCard } from "./ResolvedDirectMeetupCard"
import { useAttempt } from "./useDirectInvitation"

/** Invites the one member whom the question names; nothing is drawn where it names nobody. */
export function DirectMeetupCardImpl({ query = "", aiContent }: TurnOfCard) {
  const wasJustTyped = useWasJustTyped()
  const [attempt] = useAttempt()
  const directory = useMembersQuery()
  const members = directory.data ?? []
  const hint = directMeetupTargetHint(query)
  const lookup = useExactMemberQuery(hint, !attempt)
  const [hasFailed, setHasFailed] = useState(false)
  if (directory.isError && !hasFailed) setHasFailed(true)

  if (attempt) {
    const member = members.find(({ id }) => id === attempt.to.id) ?? attempt.to
    return <ResolvedDirectMeetupCard query={query} member={member} />
  }
  // An earlier answer will do for drawing, but not for sending unasked.
  if (hint && (!lookup.isFetched || (wasJustTyped && lookup.isFetching))) return null
  const invitee = findInvitee([...(lookup.data ?? []), ...members], { query, aiContent })
  if (!invitee && hasFailed && !directory.data) {
    return (
      <Card>
        <DirectoryNotLoaded read={directory} />
      </Card>
    )
  }
  // Somebody with a longer name may be meant.
  if (!invitee || (wasJustTyped && directory.isPending && !hasFailed)) return null
  return (
    <ResolvedDirectMeetupCard
      query={query}
      member={invitee.member}
      sendsItself={wasJustTyped && invitee.isCertain && !hasFailed}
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
