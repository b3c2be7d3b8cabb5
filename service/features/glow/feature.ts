/*
 * Ties the glow feature into the service: its endpoints, its sample pool, and its part in
 * exporting or forgetting a member. Both member hooks have to cover two stores, the pool's lights
 * and the guests' lamps.
 */
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { involves } from "../../records"
import { glowEndpoints } from "./glowEndpoints"
import { guestLamps } from "./guestLamps"
import { lights } from "./lights"
import { samplePool } from "./samplePool"
import { signatureIdOf } from "./signatures"

export const glow: Feature = {
  endpoints: [glowEndpoints],
  cookieRequests: [/^POST \/api\/glow\/light$/],
  scenes: { "glow-pool": { steps: [samplePool] } },
  defaultSteps: [samplePool],
  // A pool light goes out under its signature's id, because the target's own id would name them.
  exportMember: (community, { id, glowMatchingActive = false }) => ({
    glowMatchingActive,
    glowLights: [...lights(community).values()]
      .filter(({ fromUserId }) => fromUserId === id)
      .map(({ toUserId, createdAt }) => ({ signatureId: signatureIdOf(toUserId, id), createdAt })),
    galaLamps: [...guestLamps(community).values()].filter(({ fromUserId }) => fromUserId === id),
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(lights(community), involves(id)) + deleteWhere(guestLamps(community), involves(id)),
}
