import { useSyncExternalStore } from "react"
import { personaCacheRevision } from "@/core/persona/personaCache"
import { PORTRAIT_ASSESSMENT_TOTAL } from "@/core/progression/merit"
import { meQuery } from "@/core/queries/me"
import { mergedPortraitDims } from "@/features/persona/portraitDims"
import { useTabQuery } from "./useTabQuery"

/** Takes the revision so that React Compiler reads anew after each finished test. */
const litAt = (_revision: number, remoteDims: readonly string[] | undefined, userId: string) =>
  mergedPortraitDims(remoteDims, userId)

/** The persona tests that the device or the service knows as finished. */
export function useLitDims(userId: string) {
  const { data: me } = useTabQuery(meQuery())
  const revision = useSyncExternalStore(personaCacheRevision.subscribe, personaCacheRevision.getSnapshot)
  const litDims = litAt(revision, me?.portraitDims, userId)
  const isKnown = me !== undefined || litDims.length > 0
  return {
    litDims,
    dimKeys: me?.portraitDimKeys,
    dimsDone: isKnown ? Math.min(litDims.length, PORTRAIT_ASSESSMENT_TOTAL) : undefined,
  }
}
