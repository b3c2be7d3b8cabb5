import { clockOf, isoDayOf } from "@/core/localTime"
import type { TrajectoryEvent, TrajectoryPage } from "./trajectory"

/** An event with its place in its day's panel. The list is flat, so that only the rows in view are drawn. */
export type TimelineRow = {
  event: TrajectoryEvent
  day: string
  time: string
  opensDay: boolean
  closesDay: boolean
}

/** In the service's order: a day whose events are not adjacent gets several panels. */
export const timelineRows = ({ pages }: { pages: TrajectoryPage[] }): TimelineRow[] =>
  pages
    .flatMap(({ items }) => items)
    .map((event) => ({ event, day: isoDayOf(event.ts), time: clockOf(event.ts) }))
    .map((row, index, rows) => ({
      ...row,
      opensDay: rows[index - 1]?.day !== row.day,
      closesDay: rows[index + 1]?.day !== row.day,
    }))
