import { useEffect, useEffectEvent, useState } from "react"
import { useWrite, type WriteOptions } from "@/ui/useWrite"

/**
 * Tells the service, without a word to the member, what they were shown of a relay case: once a case and visit.
 * `dueCaseId` is null while there is nothing to tell. A report that failed goes out again when its case is next due.
 */
export function useReportOnce<Answer>(
  dueCaseId: string | null,
  report: Pick<WriteOptions<string, Answer>, "send" | "refreshes" | "onDone">,
): { isRunning: boolean } {
  const [reported] = useState(() => new Set<string>())
  const { run, isRunning } = useWrite({
    ...report,
    laneOf: (caseId) => caseId,
    failed: () => undefined,
    onFailed: (_error, caseId) => reported.delete(caseId),
  })
  const reportUnlessDone = useEffectEvent((caseId: string) => {
    if (reported.has(caseId)) return
    reported.add(caseId)
    run(caseId)
  })
  useEffect(() => {
    if (dueCaseId) reportUnlessDone(dueCaseId)
  }, [dueCaseId])
  return { isRunning }
}
