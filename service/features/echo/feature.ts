/*
 * Sums up what a member hasn't seen yet, by merging the signals the features contribute, and
 * passes the news that it was seen back to them.
 */
import type { EchoSummary } from "@/core/queries/echo"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"

const SILENCE: Omit<EchoSummary, "hasAny" | "unseen"> = {
  touches: { unseen: 0, items: [] },
  watches: { unseen: 0, items: [] },
  visitors: { unseen: 0 },
  echoes: { unseen: 0, post: undefined },
}

const router = memberRouter()

router.get("/api/echo", (c) => {
  const { community, member, features } = c.var
  // A shallow copy is enough: Object.assign replaces whole kinds on it, so SILENCE stays unchanged
  // between requests. The later feature wins a kind that two supply.
  const signals = { ...SILENCE }
  for (const { echoSignals } of features) Object.assign(signals, echoSignals?.(community, member, features))
  const unseen = Object.values(signals).reduce((sum, kind) => sum + kind.unseen, 0)
  // Touches already seen still count as something to show.
  const hasAny = unseen > 0 || signals.touches.items.length > 0
  return c.json({ ...signals, unseen, hasAny } satisfies EchoSummary)
})

router.post("/api/echo", (c) => {
  for (const { markEchoSeen } of c.var.features) markEchoSeen?.(c.var.community, c.var.member)
  return c.json({ ok: true })
})

export const echo: Feature = { endpoints: [router] }
