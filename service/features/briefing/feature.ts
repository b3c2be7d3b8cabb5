/*
 * Serves the signed-in member's briefing, computed afresh on each request; nothing is stored.
 */
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { briefingOf } from "./briefingItems"

const router = memberRouter()

router.get("/api/briefing", (c) => c.json(briefingOf(c.var.community, c.var.member)))

export const briefing: Feature = { endpoints: [router] }
