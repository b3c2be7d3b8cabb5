/*
 * Answers both channel routes with fixed empty results.
 */
import { endpoints } from "../context"

export const channel = endpoints()

channel.get("/api/channel/matches", (c) => c.json({ items: [] }))
channel.get("/api/channel/pulse", (c) => c.json({ latestAt: null }))
