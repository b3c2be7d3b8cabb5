import {
  type QueryClient,
  type QueryKey,
  queryOptions,
  useQuery,
  useQueryClient,
} from "@tanstack/react-query"
import { useEffect, useEffectEvent, useRef } from "react"
import { ProfileSchema } from "@/core/queries/ownProfile"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useIsFocused } from "@/ui/navigation"
import { useIsInFront } from "@/ui/useIsInFront"
import { EMPTY_GALA_ME, GalaMeSchema } from "../records/me"
import { galaRead, HttpError } from "../request/galaRequest"
import { useLocalPhase } from "./useGalaClock"

const FRESH_MS = 8_000
const MEMBER_KEY = ["gala", "member"]

/** Asked once, read anew only when the page says so, and gone with the page. */
export const PAGE_RECORD = {
  retry: false,
  gcTime: 0,
  refetchOnWindowFocus: false,
  refetchOnReconnect: false,
} as const

export const galaMeQuery = () =>
  queryOptions({
    ...PAGE_RECORD,
    queryKey: [...MEMBER_KEY, "me"],
    queryFn: () => galaRead("/api/gala/me", GalaMeSchema),
    staleTime: FRESH_MS,
  })

const galaProfileQuery = () =>
  queryOptions({
    ...PAGE_RECORD,
    queryKey: [...MEMBER_KEY, "profile"],
    async queryFn() {
      const profile = await galaRead("/api/profile/me", ProfileSchema)
      if (profile.isFallback) throw new Error("A sample came in place of the member's profile")
      return profile
    },
    staleTime: FRESH_MS,
  })

/** Reads a record anew; the answer to a load that began earlier is dropped. Never rejects. */
export async function reloadPageRecord(cache: QueryClient, queryKey: QueryKey): Promise<void> {
  // A refetch replaces a running load only where there is data already; a first load it would join.
  await cache.cancelQueries({ queryKey, predicate: ({ state }) => state.data === undefined })
  await cache.refetchQueries({ queryKey })
}

/** Calls back when the clock crosses into another phase while the page is open. */
export function useOnPhaseChange(onChange: () => void): void {
  const phase = useLocalPhase()
  const last = useRef(phase)
  const tell = useEffectEvent(onChange)
  useEffect(() => {
    if (last.current !== phase) tell()
    last.current = phase
  }, [phase])
}

/** "failed" only without any record: one that was loaded before stays, and `meFailed` tells that it may be old. */
type GalaMeState = "visitor" | "loading" | "failed" | "ready"

/** The member's gala record and profile. Each identity has its own cache, so nothing of a former member remains. */
export function useMemberRecords() {
  const cache = useQueryClient()
  const { isSignedIn: authed } = useAuth()
  const me = useQuery({ ...galaMeQuery(), enabled: authed })
  const profile = useQuery({ ...galaProfileQuery(), enabled: authed })

  // On a page that covers this one the member may answer what still waits for them here.
  const isCovered = !useIsFocused()
  useEffect(() => {
    if (isCovered) void cache.invalidateQueries({ queryKey: MEMBER_KEY, refetchType: "none" })
  }, [isCovered, cache])

  const isInFront = useIsInFront()
  useEffect(() => {
    if (isInFront) void cache.refetchQueries({ queryKey: MEMBER_KEY, stale: true }, { cancelRefetch: false })
  }, [isInFront, cache])
  useOnPhaseChange(() => reloadPageRecord(cache, MEMBER_KEY))

  const loadState = me.data ? "ready" : me.isError ? "failed" : "loading"
  const meState: GalaMeState = authed ? loadState : "visitor"
  return {
    authed,
    /** Empty for a visitor, and until the record has come. */
    me: me.data ?? EMPTY_GALA_ME,
    meState,
    meFailed: me.isError,
    /** The service no longer takes the member's cookie, and no retry brings it back. */
    hasLostSession: me.error instanceof HttpError && me.error.status === 401,
    profile: profile.data ?? null,
    profileLoading: profile.isFetching,
    profileFailed: profile.isError,
  }
}

export const reloadGalaMe = (cache: QueryClient) => reloadPageRecord(cache, galaMeQuery().queryKey)
export const reloadGalaProfile = (cache: QueryClient) => reloadPageRecord(cache, galaProfileQuery().queryKey)
