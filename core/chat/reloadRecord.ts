import * as v from "valibot"
import { webStorage } from "@/platform/webStorage"
import { parseJson, readRecord } from "../json"
import { unlessRefused } from "../stores/unlessRefused"

const KEY = "kq_chat_unsent_v1"

const ReloadRecordSchema = v.object({
  ownerUserId: v.string(),
  input: v.string(),
  arrival: v.record(v.string(), v.unknown()),
})

/**
 * What stands in the chat beside the conversation, for when the browser loads the page anew: the question in the composer,
 * and the parameters of the receipts.
 */
export type ReloadRecord = Omit<v.InferOutput<typeof ReloadRecordSchema>, "ownerUserId">

const NOTHING: ReloadRecord = { input: "", arrival: {} }

/** As it was when the browser loaded the page anew. */
export function readReloadRecord(ownerUserId: string | undefined): ReloadRecord {
  const text = unlessRefused(() => webStorage.perTab.getItem(KEY))
  const record = readRecord(ReloadRecordSchema, parseJson(text))
  return record && record.ownerUserId === ownerUserId ? record : NOTHING
}

export const keepReloadRecord = (ownerUserId: string | undefined, record: ReloadRecord): void =>
  unlessRefused(() => webStorage.perTab.setItem(KEY, JSON.stringify({ ...record, ownerUserId })))

export const clearReloadRecord = async (): Promise<void> => webStorage.perTab.removeItem(KEY)
