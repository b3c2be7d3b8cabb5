import Constants from "expo-constants"
import * as v from "valibot"
import { webStorage } from "@/platform/webStorage"
import { isRecord, parseJson, readRecord } from "../json"
import type { RememberedRequests } from "../writes/clientRequestId"
import { PAGE_KEYS } from "./keys"
import { unlessRefused } from "./unlessRefused"

const KEY = PAGE_KEYS.unsentForms
const VERSION = Constants.expoConfig?.version ?? ""

/** What a member was writing, each by what it is about. */
export type Unsent = {
  values: Map<string, unknown>
  /** In which it has left without an answer. */
  requests: RememberedRequests
  /** What of it is on its way, or was in vain: it outlasts its form. */
  sent: Set<string>
}

const UnsentRecordSchema = v.object({
  ownerUserId: v.string(),
  version: v.string(),
  values: v.record(v.string(), v.unknown()),
  requests: v.fallback(v.record(v.string(), v.object({ key: v.string(), id: v.string() })), {}),
})

/** Some forms hold dates and maps, which JSON doesn't know. */
function withTypes(this: unknown, key: string, value: unknown): unknown {
  const held = (this as Record<string, unknown>)[key]
  if (held instanceof Date) return { $date: held.getTime() }
  return held instanceof Map ? { $map: [...held] } : value
}

function typed(_key: string, value: unknown): unknown {
  if (!isRecord(value)) return value
  if (typeof value.$date === "number") return new Date(value.$date)
  return Array.isArray(value.$map) ? new Map(value.$map) : value
}

/** Keeps it until the browser loads the page anew. */
export const keepUnsentRecord = (ownerUserId: string, { values, requests }: Omit<Unsent, "sent">): void =>
  unlessRefused(() => {
    const record = {
      ownerUserId,
      version: VERSION,
      values: Object.fromEntries(values),
      requests: Object.fromEntries(requests),
    }
    webStorage.perTab.setItem(KEY, JSON.stringify(record, withTypes))
  })

export const clearUnsentRecord = (): void =>
  unlessRefused(() => {
    webStorage.perTab.removeItem(KEY)
    webStorage.perTab.removeItem(PAGE_KEYS.formerUnsentQuestion)
  })

/** Gives it out once: what has been sent since must not come back. */
export function takeUnsentRecord(): (Unsent & { ownerUserId: string }) | undefined {
  const text = unlessRefused(() => webStorage.perTab.getItem(KEY))
  clearUnsentRecord()
  const record = readRecord(UnsentRecordSchema, parseJson(text, typed))
  if (!record) return undefined
  // Forms change with the version: from another one only plain texts are taken over.
  const isReadable = ([, value]: [string, unknown]) => record.version === VERSION || typeof value === "string"
  return {
    ownerUserId: record.ownerUserId,
    values: new Map(Object.entries(record.values).filter(isReadable)),
    requests: new Map(Object.entries(record.requests)),
    // The reload has ended the writes, and what they sent may have arrived: whoever finds it and closes it is done with it.
    sent: new Set(),
  }
}
