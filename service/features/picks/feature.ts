import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { berthEndpoints } from "./berth"
import { startPicking } from "./overlaps"
import { bottleEndpoints, bottles, bottlesOf } from "./weeklyBottles"

/** Whom the captain picks for a member: three at noon, and one a week in a bottle. */
export const picks: Feature = {
  endpoints: [berthEndpoints, bottleEndpoints],
  scenes: { picks: { steps: [startPicking] } },
  defaultSteps: [startPicking],
  exportMember: (community, { id }) => ({ weeklyBottles: bottlesOf(community, id) }),
  forgetMember: (community, { id }) =>
    deleteWhere(bottles(community), ({ memberId, peerId }) => [memberId, peerId].includes(id)),
}
