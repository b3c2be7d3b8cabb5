import type * as v from "valibot"
import type { PageStore } from "@/platform/types"
import { parseJson, readRecord } from "../json"

// A browser may forbid its storage or find it full. Telemetry then goes on without what it would have kept.

export function readPageRecord<Output>(
  store: PageStore,
  key: string,
  schema: v.GenericSchema<unknown, Output>,
): Output | undefined {
  try {
    return readRecord(schema, parseJson(store.getItem(key)))
  } catch {
    return undefined
  }
}

export function writePageRecord(store: PageStore, key: string, record: object): void {
  try {
    store.setItem(key, JSON.stringify(record))
  } catch {}
}

export function removePageRecord(store: PageStore, key: string): void {
  try {
    store.removeItem(key)
  } catch {}
}

export const isWithinAge = (time: number, now: number, maxAgeMs: number): boolean =>
  time <= now && now - time <= maxAgeMs
