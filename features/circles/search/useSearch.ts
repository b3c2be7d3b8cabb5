import { keepPreviousData, useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { peopleSearchQuery } from "@/core/queries/peopleSearch"
import { classYears, isSeedId, type SearchFilters } from "@/ui/peopleSearch/searchRules"
import { useDebounced } from "@/ui/useDebounced"

const TYPING_PAUSE_MS = 300

/** The search tab's field, its filters and what they have found. */
export function useSearch(q = "") {
  const given = q.trim()
  const [text, setText] = useState(given)
  const [applied, setApplied] = useState(given)
  // The same parameter again leaves what the member has typed since.
  if (given && given !== applied) {
    setApplied(given)
    setText(given)
  }

  const [filters, setFilters] = useState<SearchFilters>({})
  const sought = { text: useDebounced(text.trim(), TYPING_PAUSE_MS), ...filters }
  const read = useQuery({ ...peopleSearchQuery(sought), placeholderData: keepPreviousData })
  const rows = (read.data ?? []).filter(({ id, name }) => name.trim() !== "" && !isSeedId(id))

  // The years seen without a filter stay on offer while one narrows the results.
  const [remembered, setRemembered] = useState<readonly string[]>([])
  const current = classYears(rows.map(({ grade }) => grade))
  const isUnfiltered = !filters.school && !filters.year && !read.isPlaceholderData
  if (isUnfiltered && current.length > 0 && current.join() !== remembered.join()) setRemembered(current)
  const years = classYears([...remembered, ...current, filters.year ?? ""])

  return { text, setText, filters, setFilters, sought, read, rows, years }
}

export type Search = ReturnType<typeof useSearch>
