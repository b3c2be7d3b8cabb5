/*
 * Remembers on the device which version of the terms was accepted. Storage failures are swallowed,
 * so they never block the form.
 */
import * as v from "valibot"
import { parseJson, readRecord } from "@/core/json"
import { ASYNC_KEYS } from "@/core/stores/keys"
import { asyncStore } from "@/platform/asyncStore"

/** Changes whenever the terms do; everybody is asked again then. */
export const TERMS_VERSION = "2026-08-14"
export const TERMS_ACCEPTED_KEY = ASYNC_KEYS.termsAccepted

/**
 * Only the version matters when reading; acceptedAt is stored but not required.
 */
const AcceptanceSchema = v.object({ version: v.string() })

/**
 * Gives null when nothing usable is stored, which matches no version, so consent is asked for
 * again.
 */
export async function readAcceptedTermsVersion(): Promise<string | null> {
  const text = await asyncStore.getItem(TERMS_ACCEPTED_KEY).catch(() => null)
  return readRecord(AcceptanceSchema, parseJson(text))?.version ?? null
}

export async function writeAcceptedTermsVersion(): Promise<void> {
  const acceptance = { version: TERMS_VERSION, acceptedAt: new Date().toISOString() }
  await asyncStore.setItem(TERMS_ACCEPTED_KEY, JSON.stringify(acceptance)).catch(() => {})
}

export async function clearAcceptedTermsVersion(): Promise<void> {
  await asyncStore.removeItem(TERMS_ACCEPTED_KEY).catch(() => {})
}
