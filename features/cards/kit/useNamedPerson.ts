import { useLayoutEffect } from "react"
import { type MemberCard, useMembersWith } from "@/core/queries/members"
import { personMeant } from "@/core/sentences/people"
import { useCardState } from "./cardState"
import type { TurnOfCard } from "./turnOfCard"

/**
 * Whom a card is about. Chosen once, as soon as the directory has arrived or failed: one that is read anew changes
 * nobody under a finger.
 */
export function useNamedPerson(turn: TurnOfCard) {
  const [chosen, setChosen] = useCardState<MemberCard | null | undefined>("person", undefined)
  const { data = [], isPending } = useMembersWith(chosen === undefined ? turn.personId : undefined)
  const isDue = chosen === undefined && !isPending
  const person = isDue ? personMeant(data, turn) : (chosen ?? null)
  useLayoutEffect(() => {
    if (isDue) setChosen(person)
  }, [isDue, person, setChosen])
  return [person, setChosen] as const
}
