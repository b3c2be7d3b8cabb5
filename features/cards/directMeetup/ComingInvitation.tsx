import { useExactMemberQuery } from "@/core/queries/members"
import { nameInvited } from "@/core/sentences/people"
import type { TurnOfCard } from "../kit/turnOfCard"

/** Looks up whom a question seems to invite, while its reply is still coming. */
export function ComingInvitation({ query = "" }: TurnOfCard) {
  useExactMemberQuery(nameInvited(query))
  return null
}
