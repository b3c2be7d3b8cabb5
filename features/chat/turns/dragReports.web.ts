import { type CreateDragReports, metricsOf } from "./dragReports.types"
import type { ScrollMetrics } from "./endFollower"

const REST_MS = 150

/**
 * A browser reports scrolling but no drags. The app itself only ever scrolls down to the end, so whatever moves up,
 * or moves while the end isn't followed, is the member's doing; their drag ends once the list has come to rest.
 */
export const createDragReports: CreateDragReports = (follower) => {
  let last: ScrollMetrics = { offset: 0, visible: 0, content: 0 }
  let restTimer: ReturnType<typeof setTimeout> | undefined

  function rest(): void {
    restTimer = undefined
    follower.dragEnds(last)
  }

  return {
    onScroll(event) {
      const metrics = metricsOf(event)
      const movedUp = metrics.offset < last.offset && metrics.content >= last.content
      last = metrics
      if (restTimer !== undefined) follower.dragMoves(metrics)
      else if (movedUp || !follower.isFollowing()) follower.dragBegins(metrics)
      else return
      clearTimeout(restTimer)
      restTimer = setTimeout(rest, REST_MS)
    },
  }
}
