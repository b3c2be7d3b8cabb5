/*
 * Combines two reads, the source's own reflections and the pending list, into whether the sheet
 * may open, is still being checked or could not be checked. A saved reflection settles it alone,
 * so loading or failure of the pending list counts only while none is known.
 */
import { useQuery } from "@tanstack/react-query"
import { useUser } from "@/core/session/InviteAuthProvider"
import { SIGNED_OUT_OWNER } from "@/core/stores/owner"
import { type ExplorationReflectionSource, reflectionSourceKey } from "./records/reflectionRecords"
import { pendingReflectionsQuery, reflectionQuery } from "./reflectionCache"

const NO_SOURCE: ExplorationReflectionSource = { sourceType: "deed", sourceId: "" }

/** Whether the sheet may open for a source: it has a saved reflection, or the service lists it as pending. */
export function useExplorationReflectionEntry(
  given: ExplorationReflectionSource | undefined,
  enabled: boolean,
) {
  const { user } = useUser()
  const source = given ?? NO_SOURCE
  // Both queries wait for this flag. A disabled query without data stays pending, so the results
  // below are tied to it too; otherwise isChecking would never end.
  const isActive = enabled && !!user && source.sourceId !== ""
  const reflectionQ = useQuery({ ...reflectionQuery(user?.id, source), enabled: isActive })
  const pendingQ = useQuery({ ...pendingReflectionsQuery(user?.id), enabled: isActive })

  const isSaved = !!reflectionQ.data?.reflections.length
  const isListed = !!pendingQ.data?.pending.map(reflectionSourceKey).includes(reflectionSourceKey(source))
  return {
    canOpen: isActive && (isSaved || isListed),
    isChecking: isActive && (reflectionQ.isPending || (!isSaved && pendingQ.isPending)),
    failedClosed: isActive && (reflectionQ.isError || (!isSaved && pendingQ.isError)),
    reflectionQ,
    pendingQ,
    userId: user?.id ?? SIGNED_OUT_OWNER,
  }
}
