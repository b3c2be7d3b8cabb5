/*
 * Registers deeds with the service: the endpoints for check-ins and marks, the sample records, and
 * the hooks through which other features see them. Marks supply the current actions, while
 * check-ins supply the trajectory, the offers to reflect, the export and the erasure. Check-ins
 * store their time as text, so the hooks that need a number parse completedAt back.
 */
import { deedCheckinVisibility } from "@/core/deedCheckin"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { LIN } from "../../members/ids"
import { DAY_MS } from "../../time"
import { checkinEndpoints } from "./checkinEndpoints"
import { addCheckin, checkins, checkinsOf, sampleDeed } from "./checkins"
import { deedMarkEndpoints, markedDeedActions, sampleDeedMarks } from "./deedMarks"

/**
 * Built when the module loads, so a deed id that the catalogue lacks already fails at import. `as
 * const` keeps the visibilities as literals, which addCheckin's type asks for.
 */
const LINS_CHECKINS = [
  {
    daysAgo: 6,
    ...sampleDeed("both-explain-research-ten-minutes"),
    note: "听众是法学院的同学。她问：袖子为什么不能先剪掉？",
    visibility: "named",
  },
  {
    daysAgo: 2,
    ...sampleDeed("both-midnight-walk"),
    note: "样机又坏了，走完一圈才想回去修。",
    visibility: "private",
  },
] as const

/**
 * daysAgo is split off so that it doesn't end up in the stored check-in.
 */
export function linsCheckins(community: Community) {
  for (const { daysAgo, ...deed } of LINS_CHECKINS)
    addCheckin(community, LIN, deed, community.clock.now() - daysAgo * DAY_MS)
}

export const deeds: Feature = {
  endpoints: [checkinEndpoints, deedMarkEndpoints],
  scenes: { "deed-checkins": { steps: [linsCheckins] } },
  defaultSteps: [linsCheckins, sampleDeedMarks],
  currentActions: markedDeedActions,
  trajectory: (community, { id }) =>
    checkinsOf(community, id).map(({ title, note, completedAt }) => ({
      kind: "deed",
      at: Date.parse(completedAt),
      title: `做成了「${title}」`,
      detail: note,
    })),
  // The deed id serves as sourceId, the same pair of type and id with which addCheckin and
  // removeCheckin revise the source.
  reflectionOffers: (community, { id }) =>
    checkinsOf(community, id).map((checkin) => ({
      at: Date.parse(checkin.completedAt),
      entry: { sourceType: "deed", sourceId: checkin.deedId, summary: { title: checkin.title } },
      completion: { note: checkin.note, visibility: deedCheckinVisibility(checkin) },
    })),
  exportMember: (community, { id }) => ({ deedCheckins: checkinsOf(community, id) }),
  // The length is read before the list goes, as it is the number of records reported as forgotten.
  forgetMember: (community, { id }) => {
    const { length } = checkinsOf(community, id)
    checkins(community).delete(id)
    return length
  },
}
