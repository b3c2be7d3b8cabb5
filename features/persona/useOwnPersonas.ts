import { useQuery } from "@tanstack/react-query"
import { useEffect, useSyncExternalStore } from "react"
import {
  type PersonaCacheScope,
  personaCacheRevision,
  personaCacheScope,
  readPersonaTestsDone,
  writePersonaTestsDone,
} from "@/core/persona/personaCache"
import { ownPortraitQuery } from "@/core/queries/me"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { mergedPortraitDims } from "./portraitDims"
import { readStoredResults, type StoredResults } from "./result/storedResults"

export type OwnPersonas = {
  scope: PersonaCacheScope
  /** The tests that the device or the service knows as finished. */
  doneIds: readonly string[]
  stored: StoredResults
  /** The result keys that the service holds, by test id; none for a visitor. */
  remoteKeys: Readonly<Record<string, string>>
  isSyncing: boolean
  /** Set while the service's list could not be read, so that `doneIds` may lack tests; asks for it again. */
  retrySync?: () => void
}

const NO_KEYS = {}

/** Takes the revision so that React Compiler reads anew after each write. */
const readAt = (_revision: number, scope: PersonaCacheScope, remoteDims: readonly string[] | undefined) => ({
  doneIds: mergedPortraitDims(remoteDims, scope),
  stored: readStoredResults(scope),
})

/** What the member, or the visitor, has finished so far. It follows every result, also one from another screen. */
export function useOwnPersonas(): OwnPersonas {
  const { isLoaded, isSignedIn, user } = useAuth()
  const scope = personaCacheScope(isLoaded, isSignedIn, user?.id)
  const { data: portrait, isFetching, isError, refetch } = useQuery(ownPortraitQuery(scope))
  const remoteDims = portrait?.portraitDims
  const revision = useSyncExternalStore(personaCacheRevision.subscribe, personaCacheRevision.getSnapshot)

  // Kept on the device, so that tests finished elsewhere still count without a network.
  useEffect(() => {
    const merged = mergedPortraitDims(remoteDims, scope)
    if (merged.length <= readPersonaTestsDone(scope).length) return
    unlessRefused(() => writePersonaTestsDone(scope, merged))
  }, [remoteDims, scope])

  const { doneIds, stored } = readAt(revision, scope, remoteDims)
  const retrySync = isError && !portrait ? () => void refetch() : undefined
  return {
    scope,
    doneIds,
    stored,
    remoteKeys: portrait?.portraitDimKeys ?? NO_KEYS,
    isSyncing: isFetching,
    retrySync,
  }
}
