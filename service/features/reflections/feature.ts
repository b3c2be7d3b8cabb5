import type { Feature } from "../../feature"
import { reflectionEndpoints } from "./reflectionEndpoints"
import { reflectionsOf, sourceStates } from "./reflections"
import { linsOlderReflections, linsReflection } from "./sampleReflections"

/** No other member is shown a reflection here, whatever its visibility. */
export const reflections: Feature = {
  endpoints: [reflectionEndpoints],
  scenes: { reflections: { steps: [linsReflection] } },
  defaultSteps: [linsReflection, linsOlderReflections],
  exportMember: (community, { id }) => ({ reflections: reflectionsOf(community, id) }),
  forgetMember: (community, { id }) => {
    const { length } = reflectionsOf(community, id)
    sourceStates(community).delete(id)
    return length
  },
}
