import type { PodList } from "@/core/queries/pods"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"

const router = memberRouter()

router.get("/api/pod", (c) => c.json({ items: [] } satisfies PodList))

export const pods: Feature = { endpoints: [router] }
