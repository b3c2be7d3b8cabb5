import type { PodList } from "@/core/queries/pods"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { leaveAllPods, podsOf } from "./pods"

const router = memberRouter()

router.get("/api/pod", (c) => c.json({ items: [] } satisfies PodList))

export const pods: Feature = {
  endpoints: [router],
  exportMember: (community, { id }) => ({
    pods: podsOf(community, id).map(({ memberIds: _others, ...pod }) => pod),
  }),
  forgetMember: (community, { id }) => leaveAllPods(community, id),
}
