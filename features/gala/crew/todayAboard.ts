import { shanghaiDayNumber } from "@/core/shanghaiTime"
import type { GalaTicket } from "../records/wall"

type Lighting = Pick<GalaTicket, "id" | "lit" | "litAt">

const litTimeOf = ({ litAt }: Lighting) => (litAt ? new Date(litAt).getTime() : Number.NaN)

/** Who lit their name on this day in Shanghai, newest first; while nobody has, those of the day before. */
export function galaTodayAboard<Ticket extends Lighting>(tickets: readonly Ticket[], now: number) {
  const today = shanghaiDayNumber(now)
  for (const [day, number] of [
    ["today", today],
    ["yesterday", today - 1],
  ] as const) {
    const people = tickets
      .filter((ticket) => ticket.lit && shanghaiDayNumber(litTimeOf(ticket)) === number)
      .sort((a, b) => litTimeOf(b) - litTimeOf(a) || (a.id < b.id ? -1 : 1))
    if (people.length > 0) return { day, people }
  }
  return null
}
