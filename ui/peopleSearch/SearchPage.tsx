/*
 * Lists people for the text and filters from two sources: the directory on the device, matched
 * against the text as it is typed, and the service, asked once typing has paused. The service's
 * answer replaces the directory's as soon as there is one. Both pass through `sortByTier`, so the
 * same rules decide who is listed. The body below the chips then shows a failure, the people,
 * nothing yet, or the empty state, in that order.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { LoadFailedNotice } from "../LoadFailedNotice"
import type { Href } from "../navigation"
import { Spinner } from "../Spinner"
import { Text } from "../Text"
import { useText } from "../texts/locale"
import { useDebounced } from "../useDebounced"
import { FilterChips } from "./FilterChips"
import { ResultList } from "./ResultList"
import { SearchEmptyState } from "./SearchEmptyState"
import { classYears, filterLocal, type SearchFilters, sortByTier } from "./searchRules"
import { TopicChips } from "./TopicChips"
import { useDirectory } from "./useDirectory"
import { usePeopleSearch } from "./usePeopleSearch"

const TYPING_PAUSE_MS = 300

type SearchPageProps = {
  text: string
  onChangeText: (text: string) => void
  /** Closes the search and opens a screen. */
  leaveFor: (href: Href) => void
}

/** All below the field. Until the service has answered, the directory on the device does. */
export function SearchPage({ text, onChangeText, leaveFor }: SearchPageProps) {
  const lookUp = useText()
  const [filters, setFilters] = useState<SearchFilters>({})
  const settledText = useDebounced(text, TYPING_PAUSE_MS)
  const { step, found, searchAgain } = usePeopleSearch({ text: settledText, ...filters })
  const { members, years: directoryYears, isPending, isLoadingError, refetch } = useDirectory()

  // An empty answer of the service is still an answer: `??` falls back to the directory just for
  // null or undefined.
  const people = sortByTier(found ?? filterLocal(members, text, filters), filters)
  const grades = found?.map(({ grade }) => grade) ?? []
  // The chosen year is added so that its chip stays even when no class in the results or the
  // directory has it. The empty string for no choice holds no year and drops out.
  const years = classYears([...grades, ...directoryYears, filters.year ?? ""])
  const isLoading = step === "searching" || (!found && isPending)

  function body() {
    // A failed search is repeated by itself; a directory that couldn't be read matters just while
    // the service has no answer to show instead.
    const retry =
      step === "failed" ? searchAgain : !found && isLoadingError ? () => void refetch() : undefined
    if (retry) {
      const label = `${lookUp("search.readFailed")} · ${lookUp("search.readFailedHint")}`
      return (
        <View style={styles.notice}>
          <LoadFailedNotice compact label={label} onRetry={retry} />
        </View>
      )
    }
    if (people.full.length + people.thin.length > 0) {
      // Changes with the text or a filter. A filter set to undefined is left out by
      // `JSON.stringify` and so gives the same string as one never set.
      const place = JSON.stringify([text, filters])
      return <ResultList {...people} place={place} leaveFor={leaveFor} />
    }
    // Nobody was found only once the search for this very text has ended.
    if (isLoading || text !== settledText) return null
    // Trimmed, so that a text of mere spaces counts as none and the filters or the invitation
    // explain the empty list.
    return <SearchEmptyState text={text.trim()} filters={filters} onInvite={() => leaveFor("/share-card")} />
  }

  return (
    <View style={styles.page}>
      <FilterChips filters={filters} years={years} onChange={setFilters} />
      <TopicChips text={text} onPick={onChangeText} />
      <View role="status" style={styles.progress}>
        {isLoading && (
          <>
            <Spinner aria-hidden style={styles.spinner} />
            <Text variant="caption" tone="dim">
              {lookUp("search.searching")}
            </Text>
          </>
        )}
      </View>
      {body()}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  // Always there, so that the list stands still.
  progress: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 24, paddingHorizontal: 16 },
  spinner: { transform: [{ scale: 0.7 }] },
  notice: { paddingHorizontal: 16 },
})
