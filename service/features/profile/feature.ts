/*
 * Connects members' cards to the endpoints, author lookup, export and removal.
 */
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { cardChangedAt } from "./cardChanges"
import { meEndpoints } from "./meEndpoints"
import { profileEndpoints } from "./profileEndpoints"

const findMember = ({ members }: Community, id: string) => members.get(id)?.id

export const profile: Feature = {
  endpoints: [meEndpoints],
  visitorEndpoints: [profileEndpoints],
  authors: { user: findMember, profile: findMember },
  // Everything not taken out here is exported, so a new private field on a member must be named
  // here too.
  exportMember: (_community, { password: _password, last4: _last4, ...card }) => ({ profile: card }),
  forgetMember: (community, { id }) => Number(cardChangedAt(community).delete(id)),
}
