import { useLayoutEffect } from "react"
import { aiMentioned, type MemberCard, useMembersQuery } from "@/core/queries/members"
import { useCardState } from "./cardState"

type Turn = { query?: string; aiContent?: string }

const OFFERED_UNNAMED = 4

/** The first in the directory whom the reply names; the question counts only where there is no reply. */
export const firstNamed = (members: readonly MemberCard[], { query, aiContent }: Turn): MemberCard | null =>
  aiMentioned(members, aiContent || query)[0] ?? null

/** Everybody whom the reply names, or else the head of the directory. */
export function offeredPeople(members: readonly MemberCard[], aiContent?: string): MemberCard[] {
  const named = aiMentioned(members, aiContent)
  return named.length > 0 ? named : members.slice(0, OFFERED_UNNAMED)
}

/**
 * Whom a card is about. Chosen once, as soon as the directory has arrived or failed: one that is read anew changes
 * nobody under a finger.
 */
export function useNamedPerson(turn: Turn) {
  const { data = [], isPending } = useMembersQuery()
  const [chosen, setChosen] = useCardState<MemberCard | null | undefined>("person", undefined)
  const isDue = chosen === undefined && !isPending
  const person = isDue ? firstNamed(data, turn) : (chosen ?? null)
  useLayoutEffect(() => {
    if (isDue) setChosen(person)
  }, [isDue, person, setChosen])
  return [person, setChosen] as const
}
