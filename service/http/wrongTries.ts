import { type Community, defineState, deleteWhere } from "../community"

type Limit = { most: number; withinMs: number }

/** Counts wrong tries at a secret, by whose it is or by who tries. From `most` on, even the right one has to wait. */
export function limitWrongTries({ most, withinMs }: Limit) {
  const triesByKey = defineState(() => new Map<string, number[]>())
  // A clock that was set back must not shut anybody out until it has caught up.
  const isRecent = ({ clock }: Community, at: number) => Math.abs(clock.now() - at) < withinMs
  const recentTries = (community: Community, key: string) =>
    (triesByKey(community).get(key) ?? []).filter((at) => isRecent(community, at))

  return {
    /** How long the key must wait before its next try; 0 when it may. */
    waitMs(community: Community, key: string): number {
      const tries = recentTries(community, key)
      return tries.length < most ? 0 : Math.min(...tries) + withinMs - community.clock.now()
    },
    count(community: Community, key: string): void {
      const tries = [...recentTries(community, key), community.clock.now()]
      deleteWhere(triesByKey(community), (times) => !times.some((at) => isRecent(community, at)))
      triesByKey(community).set(key, tries)
    },
    forget: (community: Community, key: string) => triesByKey(community).delete(key),
  }
}
