/*
 * Ties reflections into the service: their endpoints, a scene with one finished reflection, and
 * the member's export and removal. The scene writes through `reviseSource`, as the endpoints do,
 * so its reflection has a revision that a later edit can be based on.
 */
import { EXPLORATION_REFLECTION_PROMPT_VERSION } from "@/features/reflections/records/questions"
import type { ReflectionContent } from "@/features/reflections/records/reflectionRecords"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { LIN } from "../../members/ids"
import { applyStep } from "../../scenes"
import { DAY_MS } from "../../time"
import { earlierCheckins } from "../deeds/earlierCheckins"
import { reflectionEndpoints } from "./reflectionEndpoints"
import { reflectionsOf, reviseSource, sourceStates, stateOf, writtenReflection } from "./reflections"

const ON_THE_PROTOTYPE: ReflectionContent = {
  sourceType: "deed",
  sourceId: "both-build-one-night-prototype",
  discoveryCode: "liked_more",
  nextStepCode: "adjust",
  reflectionText: "原来让我高兴的不是它动了，是有人陪我等它动。下次从早上开始做。",
  visibility: "private",
  promptVersion: EXPLORATION_REFLECTION_PROMPT_VERSION,
}

/** Lin has thought over one of her deeds; the others wait for it. */
function linsReflection(community: Community) {
  applyStep(community, earlierCheckins)
  const state = stateOf(community, LIN, ON_THE_PROTOTYPE)
  // Dated 22 days before the clock's present. With no earlier reflection in `state`, that one time
  // becomes `reflectedAt`, `createdAt` and `updatedAt`.
  const reflection = writtenReflection(state, ON_THE_PROTOTYPE, "gt_60s", community.clock.now() - 22 * DAY_MS)
  reviseSource(community, LIN, ON_THE_PROTOTYPE, { reflection })
}

/** No other member is shown a reflection here, whatever its visibility. */
export const reflections: Feature = {
  endpoints: [reflectionEndpoints],
  scenes: { reflections: { steps: [linsReflection] } },
  exportMember: (community, { id }) => ({ reflections: reflectionsOf(community, id) }),
  forgetMember: (community, { id }) => {
    // Counted before the deletion, as nothing would be left to count afterwards. Sources with a
    // revision but no reflection are deleted too, though not included in the number.
    const { length } = reflectionsOf(community, id)
    sourceStates(community).delete(id)
    return length
  },
}
