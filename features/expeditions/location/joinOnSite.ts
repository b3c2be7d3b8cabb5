import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import type { HeldIdentity } from "@/core/session/session"
import { expeditionAdultSafetyFields } from "../rules/safety"
import { fixFields, readFix, realtimeEntryGate } from "./readFix"

type Join = {
  isConfirmed: boolean
  /** The words for a refused permission. */
  refused: string
  identity: HeldIdentity
}

/** Joins a realtime game with a fresh fix. Without the confirmation, the position is not even read. */
export async function joinOnSite(
  expeditionId: string,
  { isConfirmed, refused, identity }: Join,
): Promise<unknown> {
  const safety = expeditionAdultSafetyFields(isConfirmed)
  const fix = await readFix({ refused, gate: realtimeEntryGate })
  return postAction(apiPath`/api/expedition/${expeditionId}/join`, { ...fixFields(fix), ...safety }, identity)
}
