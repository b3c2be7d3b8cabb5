import { useLayoutEffect } from "react"
import { aiMentioned, type MemberCard, useMembersWith } from "@/core/queries/members"
import { TIMES } from "../directMeetup/namedTime"
import { useCardState } from "./cardState"
import type { TurnOfCard } from "./turnOfCard"

const OFFERED_UNNAMED = 4

const PEOPLE_IN_GENERAL =
  "[同大]?学|[学师][长兄姐弟妹]|老师|导师|教授|博士|师[傅父母]|前辈|[班队会社校院船]长|老板|大[佬神]|学霸|校友|朋友|老乡|室友|同事"
/** Some call themselves 周末 or 学长, and such words are seldom about them. */
const ALSO_A_WORD = new RegExp(`^(${TIMES}|${PEOPLE_IN_GENERAL})$`)

export const isAlsoAWord = ({ name }: Pick<MemberCard, "name">): boolean => ALSO_A_WORD.test(name)

/** Everybody whom the question names, else the reply; whose name is a word as well, only in place of nobody. */
function namedPeople(members: readonly MemberCard[], { query, aiContent }: TurnOfCard): MemberCard[] {
  const asked = aiMentioned(members, query)
  const isClear = (member: MemberCard) => !isAlsoAWord(member)
  const clear = asked.filter(isClear)
  if (clear.length > 0) return clear
  const told = aiMentioned(members, aiContent).filter(isClear)
  return told.length > 0 ? told : asked
}

/** Whom a card is about: several, where they share the name, and nobody where none is named. */
export function peopleMeant(members: readonly MemberCard[], turn: TurnOfCard): MemberCard[] {
  // Whoever isn't among the members any more must not turn into a namesake.
  if (turn.personId) return members.filter(({ id }) => id === turn.personId)
  const named = namedPeople(members, turn)
  return named.filter(({ name }) => name === named[0]?.name)
}

/** The one whom a card is about; null also where several share the name. */
export function personMeant(members: readonly MemberCard[], turn: TurnOfCard): MemberCard | null {
  const [person = null, namesake] = peopleMeant(members, turn)
  return namesake ? null : person
}

/** Who share the name that was given, or else everybody who is named, or the head of the directory. */
export function offeredPeople(members: readonly MemberCard[], turn: TurnOfCard): MemberCard[] {
  const meant = peopleMeant(members, turn)
  if (meant.length > 1) return meant
  if (turn.personId && meant.length === 0)
    return members.filter(({ name }) => !turn.query?.includes(name)).slice(0, OFFERED_UNNAMED)
  const named = [...new Set([...namedPeople(members, turn), ...aiMentioned(members, turn.aiContent)])]
  return named.length > 0 ? named : members.slice(0, OFFERED_UNNAMED)
}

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
