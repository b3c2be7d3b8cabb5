/*
 * Binds the me-too state to an `ActionPill`, and leaves the number out while the count is 0.
 */
import { ActionPill } from "./ActionPill"
import type { Reactions } from "./useReactions"

export function ReactPill({ reactions: { count, saidMeToo, isBusy, sayMeToo } }: { reactions: Reactions }) {
  const label = count > 0 ? `我也是 ${count}` : "我也是"
  return <ActionPill icon="people" label={label} isActive={saidMeToo} disabled={isBusy} onPress={sayMeToo} />
}
