import { webOrigin } from "@/core/api/origin"
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"
import { DAY_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { createPendingStore } from "./createPendingStore"

const pending = createPendingStore({
  key: KEYS.pendingAuthReturn,
  read({ target }) {
    const path = safeAuthReturnPath(target)
    return path === null ? null : { target: path }
  },
  timeField: "storedAt",
  maxAgeMs: DAY_MS,
  maxAheadMs: 0,
})

/** The page that a route shows, when it is one to come back to. Who sent the link is no part of it. */
export function returnablePage(route: string): string | null {
  const url = new URL(route, webOrigin())
  url.searchParams.delete("invite")
  url.searchParams.delete("u")
  return safeAuthReturnPath(url.pathname + url.search)
}

const authReturnFromSearch = (search: string): string | null =>
  safeAuthReturnPath(new URLSearchParams(search).get("returnTo"))

/** Remembers where signing in is to lead; false when that is no page to come back to. */
export function storeAuthReturn(page: unknown): boolean {
  const target = safeAuthReturnPath(page)
  if (target !== null) pending.put({ target })
  return target !== null
}

/** The same for an opened link: the page that its `returnTo` names, or else the one that it opened. */
export const storeAuthReturnOf = (route: string): boolean =>
  storeAuthReturn(authReturnFromSearch(new URL(route, webOrigin()).search) ?? returnablePage(route))

export const pendingAuthReturn = (): string | undefined => pending.peek()?.target

export const consumePendingNativeAuthReturn = (now?: number): string | null =>
  pending.take(now)?.target ?? null
