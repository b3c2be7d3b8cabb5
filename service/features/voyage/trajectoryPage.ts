import type { TrajectoryPage } from "@/features/voyage/trajectory/trajectory"
import type { TrailStep } from "../../featureHooks"
import { isoTime } from "../../time"

const PAGE_SIZE = 30

/**
 * The newest first. A cursor is the time of the last step served and how many of that very time were served: a page
 * may end among equals, and steps taken meanwhile must not shift the rest.
 */
export function trajectoryPage(steps: TrailStep[], cursor: string | undefined): TrajectoryPage {
  const [before = Number.POSITIVE_INFINITY, served = 0] = cursor ? cursor.split("-").map(Number) : []
  const older = steps.filter(({ at }) => at <= before).sort((one, other) => other.at - one.at)
  const end = served + PAGE_SIZE
  const lastAt = older[end - 1]?.at
  return {
    items: older.slice(served, end).map(({ kind, at, title, detail = "", peerId = "" }) => ({
      kind,
      ts: isoTime(at),
      title,
      detail,
      peerUserId: peerId,
    })),
    nextBefore: older.length > end ? `${lastAt}-${end - older.findIndex(({ at }) => at === lastAt)}` : null,
  }
}
