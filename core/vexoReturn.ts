import { parseUrl } from "./parseUrl"
import { settings } from "./settings"

/** Where the course planner lives, which sends members here and takes them back. */
export const VEXO_RETURN_ORIGIN = settings.sisterOrigins.vexo
export const DEFAULT_VEXO_RETURN_URL = `${VEXO_RETURN_ORIGIN}/schedules/`

const PATHS = ["/schedules/", "/schedules/revarovu.html"]
const ADDRESS_MAX_LENGTH = 2_048
const VALUE_MAX_LENGTH = 512
const KEPT_PARAMETERS = [
  ...["school", "planner", "mine", "semester", "course", "q", "dept", "sort", "view", "plan", "p"],
  ...["embed", "release"],
]
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go.
const CONTROL_CHARACTERS = /[\x00-\x1f\x7f]/g

const ADDRESS_WITH_RECEIPT_MAX_LENGTH = 6_144
const RECEIPT_MAX_LENGTH = 4_096
const RECEIPT = /^mr1\.[A-Za-z0-9_-]+\.[A-Za-z0-9_-]+$/

const isReceipt = (text: string) => text.length <= RECEIPT_MAX_LENGTH && RECEIPT.test(text)

/** An address of the planner with the parameters it knows and no others, or null for any other place. */
export function safeVexoReturnUrl(address: string | null | undefined): string | null {
  if (!address || address.length > ADDRESS_MAX_LENGTH) return null
  const url = parseUrl(address, VEXO_RETURN_ORIGIN)
  if (!url || url.origin !== VEXO_RETURN_ORIGIN || url.username || url.password) return null
  if (!PATHS.includes(url.pathname)) return null
  const kept = [...url.searchParams]
    .filter(([key, value]) => KEPT_PARAMETERS.includes(key) && value.length <= VALUE_MAX_LENGTH)
    .map(([key, value]) => [key, value.replace(CONTROL_CHARACTERS, "")])
  const query = new URLSearchParams(kept).toString()
  return VEXO_RETURN_ORIGIN + url.pathname + (query && `?${query}`)
}

/** The same for an address that takes a receipt back in its fragment; null without a readable one. */
export function safeVexoReceiptReturnUrl(address: string | null | undefined): string | null {
  if (!address || address.length > ADDRESS_WITH_RECEIPT_MAX_LENGTH) return null
  const [page, ...fragment] = address.split("#")
  const entries = [...new URLSearchParams(fragment.join("#"))]
  const [key, receipt = ""] = entries[0] ?? []
  if (entries.length !== 1 || key !== "relayReceipt" || !isReceipt(receipt)) return null
  const safe = safeVexoReturnUrl(page)
  return safe && `${safe}#relayReceipt=${receipt}`
}

/** The way back to the planner, with the receipt of what the member has done here. */
export function returnUrlWithReceipt(address: string | undefined, receipt?: string): string {
  const safe = safeVexoReturnUrl(address)
  if (!safe) return DEFAULT_VEXO_RETURN_URL
  return receipt && isReceipt(receipt) ? `${safe}#relayReceipt=${receipt}` : safe
}
