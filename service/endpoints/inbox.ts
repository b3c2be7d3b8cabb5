import { endpoints } from "../context"

export const inbox = endpoints()

inbox.get("/api/inbox", (c) => c.json({ incoming: [], outgoing: [], sys: [] }))
inbox.get("/api/dm/list", (c) => c.json({ conversations: [] }))
inbox.get("/api/pod", (c) => c.json({ items: [] }))
