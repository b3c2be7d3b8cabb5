import { asyncStore } from "@/platform/asyncStore"
import { parseUrl } from "../parseUrl"
import { ASYNC_KEYS } from "./keys"

const INVITE_KEY = ASYNC_KEYS.pendingInvite
const CONNECT_KEY = ASYNC_KEYS.pendingConnect
const TEST_KEY = ASYNC_KEYS.pendingTest

const idOf = (text: string, maxLength: number) => text.replace(/[^A-Za-z0-9_-]/g, "").slice(0, maxLength)
const codeOf = (text: string) =>
  text
    .replace(/[^A-Za-z0-9]/g, "")
    .toUpperCase()
    .slice(0, 16)

/** Keeps what any link may bring along: an invite code, the member who sent it, a persona test. */
export async function capturePendingInviteFromUrl(address: string): Promise<boolean> {
  const query = parseUrl(address)?.searchParams
  const found = [
    [INVITE_KEY, codeOf(query?.get("invite") ?? "")],
    [CONNECT_KEY, idOf(query?.get("u") ?? "", 64)],
    [TEST_KEY, idOf(query?.get("test") ?? "", 32)],
  ].filter(([, text]) => text) as Array<[key: string, text: string]>
  const writes = found.map(([key, text]) => asyncStore.setItem(key, text))
  return Promise.all(writes).then(
    () => found.length > 0,
    () => false,
  )
}

/** What waits, as the parameters by which another link would bring it along. */
export async function pendingInviteParams(): Promise<Record<string, string>> {
  const keys = { invite: INVITE_KEY, u: CONNECT_KEY, test: TEST_KEY }
  const waiting = Object.entries(keys).map(async ([name, key]) => [name, await asyncStore.getItem(key)])
  return Object.fromEntries((await Promise.all(waiting)).filter(([, text]) => text))
}

/** Keeps the member whose profile a visitor wants to see, as a link would. */
export const storePendingConnect = (memberId: string): Promise<void> =>
  asyncStore.setItem(CONNECT_KEY, idOf(memberId, 64)).catch(() => {})

async function consume(key: string): Promise<string | null> {
  try {
    const text = await asyncStore.getItem(key)
    if (text) await asyncStore.removeItem(key)
    return text || null
  } catch {
    return null
  }
}

export const consumePendingInvite = (): Promise<string | null> => consume(INVITE_KEY)
/** The member whose profile is to open: mostly that of a link's sender. */
export const consumePendingConnect = (): Promise<string | null> => consume(CONNECT_KEY)
export const consumePendingTest = (): Promise<string | null> => consume(TEST_KEY)
