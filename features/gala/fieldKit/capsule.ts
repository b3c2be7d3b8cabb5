/*
 * Works out when a capsule would come back, sends it, and maps a failed sending to a text key. The
 * panel sends the `deliverInDays` found here along with the text, so the date it shows and the
 * delay it asks for come from the same calculation.
 */
import { UnansweredError } from "@/core/api/timedFetch"
import { GALA_EVENT_AT } from "@/core/gala/clock"
import { galaAnniversaryAt } from "@/core/gala/programmeTimes"
import { twoDigits } from "@/core/numbers"
import { shanghaiCalendar, shanghaiDayNumber } from "@/core/shanghaiTime"
import { galaRequest, HttpError } from "../request/galaRequest"

export const GALA_CAPSULE_LIMIT = 200

/** When a capsule sealed now comes back: on the gala's day while that lies ahead, else on its anniversary, then never. */
export function galaCapsuleDelivery(now: number): { date: string; deliverInDays: number } | null {
  // Counts calendar days in Shanghai, not spans of 24 hours: from 23:59 on the 27th to the 28th is
  // 1 day.
  const daysUntil = (instant: number) => shanghaiDayNumber(instant) - shanghaiDayNumber(now)
  // The order matters, as the first date still ahead wins. On the day itself the difference is 0,
  // which does not count as ahead.
  const dueAt = [GALA_EVENT_AT, galaAnniversaryAt()].find((instant) => daysUntil(instant) > 0)
  if (dueAt === undefined) return null
  const { year, month, day } = shanghaiCalendar(dueAt)
  const date = [year, month, day].map(twoDigits).join(".")
  return { date, deliverInDays: daysUntil(dueAt) }
}

export async function sealCapsule(body: {
  prompt: string
  answer: string
  deliverInDays: number
}): Promise<void> {
  // An unsuccessful reply is turned into an error here, so that its status reaches
  // `capsuleFailureKey`.
  const { ok, status } = await galaRequest("/api/capsules", { body })
  if (!ok) throw new HttpError(status)
}

export function capsuleFailureKey(error: unknown) {
  if (error instanceof UnansweredError) return "gala.capsule.errOffline"
  // An error without a status counts as 0 and ends at the general text; a 503 gets the server's.
  const status = error instanceof HttpError ? error.status : 0
  if (status === 400 || status === 401) return `gala.capsule.err${status}` as const
  return status >= 500 ? "gala.capsule.errServer" : "gala.capsule.errFailed"
}
