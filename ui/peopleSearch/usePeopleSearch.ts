import { useEffect, useState } from "react"
import { type PeopleSearch, type SearchResult, searchPeople } from "@/core/queries/peopleSearch"

type People = readonly SearchResult[]

type State =
  /** There is nothing to ask for. */
  | { step: "idle" }
  /** Whom the search before found stays meanwhile. */
  | { step: "searching"; found?: People }
  | { step: "found"; found: People }
  | { step: "failed" }

const IDLE: State = { step: "idle" }
const foundIn = (state: State) => ("found" in state ? state.found : undefined)

/** Searches as soon as there is a text or a filter. Only the latest search tells what was found. */
export function usePeopleSearch({ text, school, year }: PeopleSearch) {
  const [state, setState] = useState(IDLE)
  const [attempt, setAttempt] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt searches anew.
  useEffect(() => {
    if (text.trim() === "" && !school && !year) {
      setState(IDLE)
      return
    }
    let isLatest = true
    const settle = (next: State) => isLatest && setState(next)
    setState((before) => ({ step: "searching", found: foundIn(before) }))
    searchPeople({ text, school, year }).then(
      (found) => settle({ step: "found", found }),
      () => settle({ step: "failed" }),
    )
    return () => {
      isLatest = false
    }
  }, [text, school, year, attempt])

  return { step: state.step, found: foundIn(state), searchAgain: () => setAttempt(attempt + 1) }
}
