import type { Community } from "../community"
import { madeUpMembers } from "."
import type { Member } from "./member"

const CROWD_IDS = madeUpMembers(0)
  .slice(2)
  .map(({ id }) => id)

/** The made-up members but the first two, each with a sign of the pattern, which is repeated as often as it takes. */
export const crowdWithSigns = ({ members }: Community, pattern: string) =>
  CROWD_IDS.flatMap((id, place) =>
    members.has(id) ? [[id, pattern.charAt(place % pattern.length)] as const] : [],
  )

/** A few words about up to three members, which tell nobody who they are. */
export const namelessLabels = (members: Member[]): string[] =>
  [
    ...new Set(members.map(({ school, city }) => [school, city].filter(Boolean).join(" · ") || "一位船员")),
  ].slice(0, 3)
