/*
 * Joins the stances to the service: their endpoints, their scenes, and what happens to a member's
 * answers on export and on leaving.
 */
import type { Feature } from "../../feature"
import { isoTime } from "../../time"
import { opinionEndpoints } from "./opinionEndpoints"
import { sevenDivides, twoHundredDivides } from "./scenes"
import { takesOf } from "./stances"

export const stances: Feature = {
  endpoints: [opinionEndpoints],
  scenes: { stances: { steps: [sevenDivides] }, "many-stances": { steps: [twoHundredDivides] } },
  defaultSteps: [sevenDivides],
  exportMember: (community, { id }) => ({
    stances: takesOf(community, id).map(({ proposition, at, ...take }) => ({
      text: proposition.text,
      ...take,
      takenAt: isoTime(at),
    })),
  }),
  forgetMember: (community, { id }) => {
    const takes = takesOf(community, id)
    // takesOf has already gathered its own array, so deleting from the maps doesn't disturb this
    // loop or the count returned.
    for (const { proposition } of takes) proposition.takes.delete(id)
    return takes.length
  },
}
