/*
 * Loads the day's questions for a member and loads again when the member changes. The result is
 * stored with the id it was read for.
 */
import { useEffect, useState } from "react"
import { type HistoryItem, loadTodaysQuestions } from "../conversation/questionHistory"

/** Undefined until this member's questions have been read. */
export function useTodaysQuestions(memberId: string | undefined): HistoryItem[] | undefined {
  const [loaded, setLoaded] = useState<{ memberId: string | undefined; questions: HistoryItem[] }>()

  useEffect(() => {
    // Cleared on cleanup, so that a slow read for an earlier member can't overwrite a later one.
    let isWanted = true
    void loadTodaysQuestions(memberId).then((questions) => isWanted && setLoaded({ memberId, questions }))
    return () => {
      isWanted = false
    }
  }, [memberId])

  // Right after a switch the state still holds the previous member's questions; comparing the ids
  // hides them at once.
  return loaded?.memberId === memberId ? loaded?.questions : undefined
}
