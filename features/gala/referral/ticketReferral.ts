import { GALA_WEB_URL } from "@/core/gala/entry"
import { PAGE_KEYS } from "@/core/stores/keys"
import { pageRecord } from "../records/pageRecord"

export const GALA_REF_PARAM = "via"
const GALA_TICKET_URL = GALA_WEB_URL
const GALA_REF_SERIAL_WIDTH = 3
const GALA_REF_STORAGE_KEY = PAGE_KEYS.galaReferrer

/** Belongs to the browser, not to a member: a visitor keeps it through sign-in. */
const storedRef = pageRecord(GALA_REF_STORAGE_KEY)

export function normalizeGalaRefSerial(value: unknown): string | null {
  if (typeof value !== "string" && typeof value !== "number") return null
  const digits = String(value).trim()
  return /^\d{1,8}$/.test(digits) && Number(digits) > 0 ? digits.padStart(GALA_REF_SERIAL_WIDTH, "0") : null
}

/** Keeps the serial of the ticket whose link opened the page; without a valid one, an earlier one stays. */
export function captureGalaRef(via: unknown): string | null {
  const serial = normalizeGalaRefSerial(via)
  if (serial) storedRef.write(serial)
  return serial
}

export const readGalaRef = (): string | null => normalizeGalaRefSerial(storedRef.read())
export const clearGalaRef = storedRef.clear

export function galaTicketLink(serial: unknown): string {
  const via = normalizeGalaRefSerial(serial)
  return via ? `${GALA_TICKET_URL}?${GALA_REF_PARAM}=${via}` : GALA_TICKET_URL
}
