import { type Community, defineState, deleteWhere } from "../../community"

/** The cards that pick somebody by themselves: the words above them name nobody. */
type PickingCard = "fate" | "near_miss"

/** Whom such a card has shown a member last; nobody where it was empty. */
const shownPeople = defineState(() => new Map<string, { memberId: string; personId: string }>())

const keyOf = (memberId: string, card: PickingCard) => `${card} ${memberId}`

export function noteShown(community: Community, memberId: string, card: PickingCard, personId?: string) {
  const key = keyOf(memberId, card)
  if (personId) shownPeople(community).set(key, { memberId, personId })
  else shownPeople(community).delete(key)
}

export const lastShown = (community: Community, memberId: string, card: PickingCard) =>
  shownPeople(community).get(keyOf(memberId, card))?.personId

export const forgetShown = (community: Community, id: string) =>
  deleteWhere(shownPeople(community), ({ memberId, personId }) => memberId === id || personId === id)
