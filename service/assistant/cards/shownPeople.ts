import { type Community, defineState, deleteWhere } from "../../community"

/** The cards that pick somebody by themselves: the words above them name nobody. */
type PickingCard = "fate" | "near_miss"

/** Whom such a card has shown a member last. */
const shownPeople = defineState(() => new Map<string, { memberId: string; personId: string }>())

const keyOf = (memberId: string, card: PickingCard) => `${card} ${memberId}`

export function noteShown(community: Community, memberId: string, card: PickingCard, personId?: string) {
  if (personId) shownPeople(community).set(keyOf(memberId, card), { memberId, personId })
}

export const lastShown = (community: Community, memberId: string, card: PickingCard) =>
  shownPeople(community).get(keyOf(memberId, card))?.personId

export const forgetShown = (community: Community, id: string) =>
  deleteWhere(shownPeople(community), ({ memberId, personId }) => memberId === id || personId === id)
