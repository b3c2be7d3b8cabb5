import type { TrajectoryEvent, TrajectoryPage } from "./trajectory"

/** An event with its place in its day's panel. The list is flat, so that only the rows in view are drawn. */
export type TimelineRow = {
  event: TrajectoryEvent
  day: string
  time: string
  opensDay: boolean
  closesDay: boolean
}

const twoDigits = (figure: number) => String(figure).padStart(2, "0")

/** In the phone's time zone; both are empty for a time that can't be read. */
function dayAndTimeOf({ ts }: TrajectoryEvent) {
  const date = new Date(ts)
  if (Number.isNaN(date.getTime())) return { day: "", time: "" }
  return {
    day: `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`,
    time: `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`,
  }
}

/** In the service's order: a day whose events are not adjacent gets several panels. */
export const timelineRows = ({ pages }: { pages: TrajectoryPage[] }): TimelineRow[] =>
  pages
    .flatMap(({ items }) => items)
    .map((event) => ({ event, ...dayAndTimeOf(event) }))
    .map((row, index, rows) => ({
      ...row,
      opensDay: rows[index - 1]?.day !== row.day,
      closesDay: rows[index + 1]?.day !== row.day,
    }))
