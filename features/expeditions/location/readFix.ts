import { WordedError } from "@/core/api/errors"
import { joinFacts } from "@/core/textLine"
import { location } from "@/platform/location"
import type { PrecisePosition } from "@/platform/types"
import { type Fix, validateExpeditionRealtimeEntryPosition } from "../rules/gates"

/** No position could be had, or none that will do. Nothing has been sent. */
export class FixError extends WordedError {}

const KEPT_VAGUE = "你只允许了大致位置 · 请在系统设置中为本应用开启「精确位置」后重试"
const ABANDONED = "这次定位已取消 · 位置没有发出"

export type FixRequest = {
  /** What a refused permission stands in the way of. */
  refused: string
  /** How to go on after that. */
  remedy?: string
  /** The words for a read that fails or takes too long. */
  unreadable?: string
  /**
   * Says why the fix won't do, or null. `now` is the fix's own time: satellites stamp it with theirs, the phone's clock
   * may be off, and only the service can tell its age.
   */
  gate?: (fix: Fix, now: number) => string | null
  /** Asked after each wait: the prompt and the read can take longer than the member stays. */
  isWanted: () => boolean
}

export const fixOf = ({ latitude, longitude, accuracy, timestamp }: PrecisePosition): Fix => ({
  lat: latitude,
  lng: longitude,
  acc: accuracy,
  capturedAt: new Date(timestamp || Date.now()).toISOString(),
})

/** A fix as the body of a request carries it. */
export const fixFields = ({ lat, lng, acc, capturedAt }: Fix) => ({ lat, lng, accuracy: acc, capturedAt })

/** The gate for starting or joining a game on the spot. */
export const realtimeEntryGate = (fix: Fix, now: number) =>
  validateExpeditionRealtimeEntryPosition(fixFields(fix), now)

/** Asks for the permission, reads the position once and judges it. Whatever stands in the way is a `FixError`. */
export async function readFix({
  refused,
  remedy = "请在系统设置中允许后重试",
  unreadable = "没能读取当前位置 · 请检查定位权限和信号后重试",
  gate,
  isWanted,
}: FixRequest): Promise<Fix> {
  const fail = (): never => {
    throw new FixError(unreadable)
  }
  if (!(await location.askPermission().catch(fail))) throw new FixError(joinFacts(refused, remedy))
  if (!isWanted()) throw new FixError(ABANDONED)
  /** Where the member allows only a rough position, no open sky makes it better. */
  const refuse = async (objection: string): Promise<never> => {
    const isKeptVague = gate && (await location.isKeptVague().catch(() => false))
    throw new FixError(isKeptVague ? KEPT_VAGUE : objection)
  }
  const fix = fixOf(await location.precisePosition().catch(() => refuse(unreadable)))
  if (!isWanted()) throw new FixError(ABANDONED)
  const objection = gate?.(fix, Date.parse(fix.capturedAt))
  if (objection) await refuse(objection)
  return fix
}
