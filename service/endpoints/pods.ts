/*
 * Answers the pod list with a fixed empty array.
 */
import { endpoints } from "../context"

export const pods = endpoints()

pods.get("/api/pod", (c) => c.json({ items: [] }))
