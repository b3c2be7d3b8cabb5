/*
 * Passes the platform's own scroll and drag events to the follower as plain measurements, keeping
 * no state between them.
 */
import { type CreateDragReports, metricsOf } from "./dragReports.types"

export const createDragReports: CreateDragReports = (follower) => ({
  onScroll: (event) => follower.dragMoves(metricsOf(event)),
  onScrollBeginDrag: (event) => follower.dragBegins(metricsOf(event)),
  onScrollEndDrag: (event) => follower.dragEnds(metricsOf(event)),
})
