import type { ExplorationReflectionSource } from "../records/reflectionRecords"
import { useExplorationReflectionEntry } from "../useExplorationReflectionEntry"

/** The answer from which the form may be filled, or why there is none. */
export function useFirstAnswer(source: ExplorationReflectionSource) {
  const { canOpen, isChecking, failedClosed, reflectionQ, pendingQ } = useExplorationReflectionEntry(
    source,
    true,
  )

  function statusOf() {
    // The form is filled once: from an outdated answer it would run into a conflict at its first save.
    if (reflectionQ.isFetching) return "loading"
    if (canOpen && reflectionQ.isSuccess) return "ready"
    if (isChecking || pendingQ.isFetching) return "loading"
    return failedClosed ? "failed" : "not-offered"
  }

  const status = statusOf()
  return {
    status,
    answer: status === "ready" ? reflectionQ.data : undefined,
    retry() {
      void reflectionQ.refetch()
      if (pendingQ.isError) void pendingQ.refetch()
    },
  }
}
