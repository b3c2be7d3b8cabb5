import Constants from "expo-constants"
import * as v from "valibot"
import { webStorage } from "@/platform/webStorage"
import { isRecord, parseJson, readRecord } from "../json"
import type { RememberedRequest } from "../writes/clientRequestId"
import { PAGE_KEYS } from "./keys"
import { unlessRefused } from "./unlessRefused"

const KEY = PAGE_KEYS.unsentForms
const VERSION = Constants.expoConfig?.version ?? ""

/** For `Value extends Keepable<Value>`: what comes back from a reload as it was. A set, say, would be an empty record. */
export type Keepable<Value> = {
  [Field in keyof Value]: Value[Field] extends ReadonlySet<unknown> | undefined
    ? undefined
    : Value[Field] extends object | undefined
      ? Keepable<Value[Field]>
      : Value[Field]
}

/** What of a form outlasts a reload. */
export type KeptForm = {
  value?: unknown
  /** In which it has left without an answer. */
  requests: readonly RememberedRequest[]
}

const RequestSchema = v.object({ key: v.string(), id: v.string(), at: v.number() })

const UnsentRecordSchema = v.object({
  ownerUserId: v.string(),
  version: v.string(),
  values: v.record(v.string(), v.unknown()),
  requests: v.fallback(v.record(v.string(), v.array(RequestSchema)), {}),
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

/** Keeps a member's forms, by their names, until the browser loads the page anew. */
export const keepUnsentRecord = (ownerUserId: string, forms: ReadonlyMap<string, KeptForm>): void =>
  unlessRefused(() => {
    const fields = <Field>(fieldOf: (form: KeptForm) => Field) =>
      Object.fromEntries([...forms].map(([name, form]) => [name, fieldOf(form)]))
    const record = {
      ownerUserId,
      version: VERSION,
      values: fields(({ value }) => value),
      requests: fields(({ requests }) => requests),
    }
    webStorage.perTab.setItem(KEY, JSON.stringify(record, withTypes))
  })

export const clearUnsentRecord = (): void =>
  unlessRefused(() => {
    webStorage.perTab.removeItem(KEY)
    webStorage.perTab.removeItem(PAGE_KEYS.formerUnsentQuestion)
  })

/** Gives it out once: what has been sent since must not come back. */
export function takeUnsentRecord(): { ownerUserId: string; forms: Map<string, KeptForm> } | undefined {
  const text = unlessRefused(() => webStorage.perTab.getItem(KEY))
  clearUnsentRecord()
  const record = readRecord(UnsentRecordSchema, parseJson(text, typed))
  if (!record) return undefined
  const { ownerUserId, version, values, requests } = record
  // Forms change with the version: from another one only plain texts are taken over.
  const readable = (value: unknown) => (version === VERSION || typeof value === "string" ? value : undefined)
  const formOf = (name: string): KeptForm => ({
    value: readable(values[name]),
    requests: requests[name] ?? [],
  })
  const names = Object.keys({ ...values, ...requests })
  return { ownerUserId, forms: new Map(names.map((name) => [name, formOf(name)])) }
}
