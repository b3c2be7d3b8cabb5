import * as v from "valibot"
import { webStorage } from "@/platform/webStorage"
import { parseJson, readRecord } from "../json"
import { unlessRefused } from "../stores/unlessRefused"

const KEY = "kq_chat_unsent_v1"

const UnsentSchema = v.object({
  ownerUserId: v.string(),
  input: v.string(),
  arrival: v.record(v.string(), v.unknown()),
})

/** What stands in the chat beside the conversation: the question in the composer, and the parameters of the receipts. */
export type Unsent = Omit<v.InferOutput<typeof UnsentSchema>, "ownerUserId">

const NOTHING: Unsent = { input: "", arrival: {} }

/** As it was when the browser loaded the page anew. */
export function readUnsent(ownerUserId: string | undefined): Unsent {
  const text = unlessRefused(() => webStorage.perTab.getItem(KEY))
  const record = readRecord(UnsentSchema, parseJson(text))
  return record && record.ownerUserId === ownerUserId ? record : NOTHING
}

export const keepUnsent = (ownerUserId: string | undefined, unsent: Unsent): void =>
  unlessRefused(() => webStorage.perTab.setItem(KEY, JSON.stringify({ ...unsent, ownerUserId })))

export const clearUnsent = async (): Promise<void> => webStorage.perTab.removeItem(KEY)
