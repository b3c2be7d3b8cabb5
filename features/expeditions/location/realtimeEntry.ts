import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import type { WriteCall } from "@/ui/useWrite"
import { createdGameId } from "../records/createdGame"
import { expeditionAdultSafetyFields } from "../rules/safety"
import type { ExpeditionCampus } from "../rules/vocabulary"
import { fixFields, readFix, realtimeEntryGate } from "./readFix"

const WINDOW_SEC = 60

type Entry = {
  /** The adult confirmation is ticked. Without it not even the position is read. */
  isAdult: boolean
  /** What a refused location permission stands in the way of. */
  refused: string
}

async function readEntry({ isAdult, refused }: Entry, { isMounted }: WriteCall) {
  const safety = expeditionAdultSafetyFields(isAdult)
  return { safety, fix: fixFields(await readFix({ refused, gate: realtimeEntryGate, isWanted: isMounted })) }
}

/** Takes a seat in a realtime game, with one fresh fix to show that the member is on its campus. */
export async function joinRealtimeGame(id: string, entry: Entry, call: WriteCall): Promise<void> {
  const { safety, fix } = await readEntry(entry, call)
  await postAction(apiPath`/api/expedition/${id}/join`, { ...fix, ...safety }, call.identity)
}

/**
 * Starts a game on the spot, and answers its id. The fix is no part of the request id: a second press reads a newer one.
 * Once its window has closed, a game whose answer was lost is over, and the next press starts another.
 */
export async function createRealtimeGame(
  campus: ExpeditionCampus,
  entry: Entry,
  call: WriteCall,
): Promise<string | undefined> {
  const { safety, fix } = await readEntry(entry, call)
  const clientRequestId = call.requestId(["expedition-now", campus, "treasure"], WINDOW_SEC * 1_000)
  const body = { campus, mode: "treasure", ...fix, windowSec: WINDOW_SEC, ...safety, clientRequestId }
  return createdGameId(await postAction("/api/expedition/now", body, call.identity))
}
