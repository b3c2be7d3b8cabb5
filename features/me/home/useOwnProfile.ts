/*
 * Reads the signed-in member's profile, seeding the query from the copy on the device and writing
 * newly read data back to it. The identity held at mount guards the write: data that lands once it
 * is no longer current is not stored.
 */
import { useEffect, useState } from "react"
import { readRecord } from "@/core/json"
import { ownProfileQuery, ProfileSchema, type ProfileView } from "@/core/queries/ownProfile"
import { holdIdentity } from "@/core/session/session"
import { DAY_MS } from "@/core/shanghaiTime"
import { cacheGet, cacheSet, OWN_PROFILE_COPY } from "@/core/stores/ageLimitedCache"
import { useTabQuery } from "./useTabQuery"

const FRESH_MS = 60_000
const COPY_LASTS_MS = DAY_MS

function keptCopy(): ProfileView | undefined {
  const copy = readRecord(ProfileSchema, cacheGet(OWN_PROFILE_COPY, COPY_LASTS_MS))
  return copy?.isFallback ? undefined : copy
}

/** The member's own profile. The device's copy shows at once and is read anew; a fallback record is never kept. */
export function useOwnProfile() {
  const [identity] = useState(holdIdentity)
  const read = useTabQuery({
    ...ownProfileQuery(),
    initialData: keptCopy,
    initialDataUpdatedAt: 0,
    // A fallback is stale at once, so the next return to the tab asks again.
    staleTime: ({ state }) => (state.data?.isFallback ? 0 : FRESH_MS),
  })
  const { data, dataUpdatedAt } = read

  useEffect(() => {
    // Data seeded from the copy carries the time 0 and fails this test, so the copy is not written
    // over itself.
    const isJustRead = Date.now() - dataUpdatedAt < FRESH_MS
    if (data && isJustRead && identity.isCurrent()) cacheSet(OWN_PROFILE_COPY, data.isFallback ? null : data)
  }, [data, dataUpdatedAt, identity])

  return read
}
