import type { BriefingPayload } from "@/core/queries/briefing"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { briefingItemsOf } from "./briefingItems"

const router = memberRouter()

router.get("/api/briefing", (c) => {
  const { community, member } = c.var
  // Without a field of the member's, the items could be anybody's.
  const isFallback = member.tags.length === 0
  return c.json({ items: briefingItemsOf(community, member), isFallback } satisfies BriefingPayload)
})

export const briefing: Feature = { endpoints: [router] }
