import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { glowEndpoints } from "./glowEndpoints"
import { lights } from "./lights"
import { samplePool } from "./samplePool"
import { signatureIdOf, signatureIds } from "./signatures"

export const glow: Feature = {
  endpoints: [glowEndpoints],
  scenes: { "glow-pool": { steps: [samplePool] } },
  defaultSteps: [samplePool],
  exportMember: (community, { id, glowMatchingActive = false }) => ({
    glowMatchingActive,
    glowLights: [...lights(community).values()]
      .filter(({ fromUserId }) => fromUserId === id)
      .map(({ toUserId, createdAt }) => ({ signatureId: signatureIdOf(community, toUserId), createdAt })),
  }),
  forgetMember(community, { id }) {
    signatureIds(community).delete(id)
    return deleteWhere(lights(community), ({ fromUserId, toUserId }) => [fromUserId, toUserId].includes(id))
  },
}
