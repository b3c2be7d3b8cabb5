import * as v from "valibot"
import { webStorage } from "@/platform/webStorage"
import { parseJson, readRecord } from "../json"
import { PAGE_KEYS } from "../stores/keys"
import { unlessRefused } from "../stores/unlessRefused"

const KEY = PAGE_KEYS.unsentQuestion

const ReloadRecordSchema = v.object({
  ownerUserId: v.string(),
  input: v.string(),
  unanswered: v.optional(v.string(), ""),
  arrival: v.record(v.string(), v.unknown()),
})

/**
 * What stands in the chat beside the kept conversation, for when the browser loads the page anew: the question in the
 * composer, the one whose answer is still to come, and the parameters of the receipts.
 */
export type ReloadRecord = Omit<v.InferOutput<typeof ReloadRecordSchema>, "ownerUserId">

const NOTHING: ReloadRecord = { input: "", unanswered: "", arrival: {} }

/** As it was when the browser loaded the page anew. */
export function readReloadRecord(ownerUserId: string | undefined): ReloadRecord {
  const text = unlessRefused(() => webStorage.perTab.getItem(KEY))
  const record = readRecord(ReloadRecordSchema, parseJson(text))
  return record && record.ownerUserId === ownerUserId ? record : NOTHING
}

export const keepReloadRecord = (ownerUserId: string | undefined, change: Partial<ReloadRecord>): void =>
  unlessRefused(() => {
    const record = { ...readReloadRecord(ownerUserId), ...change, ownerUserId }
    webStorage.perTab.setItem(KEY, JSON.stringify(record))
  })

/**
 * Puts the question whose answer a reload has cut off back into the composer, before what was written meanwhile. Returns
 * both, or nothing where no question was open.
 */
export function returnUnanswered(ownerUserId: string): string | undefined {
  const { input, unanswered } = readReloadRecord(ownerUserId)
  if (unanswered === "") return undefined
  const returned = `${unanswered} ${input}`.trim()
  keepReloadRecord(ownerUserId, { input: returned, unanswered: "" })
  return returned
}

export const clearReloadRecord = async (): Promise<void> => webStorage.perTab.removeItem(KEY)
