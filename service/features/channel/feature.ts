import type { ChannelPulse } from "@/core/queries/channel"
import type { ChannelMatches } from "@/core/queries/channelMatches"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"

const router = memberRouter()

router.get("/api/channel/matches", (c) => c.json({ items: [] } satisfies ChannelMatches))
router.get("/api/channel/pulse", (c) => c.json({ latestAt: null } satisfies Record<keyof ChannelPulse, null>))

export const channel: Feature = { endpoints: [router] }
