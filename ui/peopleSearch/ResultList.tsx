/*
 * Lists the people found by a search in two groups under the member's own entry. The caller has
 * already split the results; full profiles get the larger row, thin ones a compact row under a
 * heading. Presses on a person and actions in the own entry both go out through leaveFor.
 */
import { useQuery } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import { Platform, SectionList, StyleSheet } from "react-native"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import type { SearchResult } from "@/core/queries/peopleSearch"
import type { Href } from "../navigation"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"
import { ResultRow, ResultRowCompact } from "./ResultRow"
import { SelfGhostSlot, SelfSlotToCome } from "./SelfGhostSlot"

/**
 * For a minute after loading, the cached profile serves a newly opened list without another
 * request.
 */
const OWN_PROFILE_FRESH_MS = 60_000

type ResultListProps = {
  full: readonly SearchResult[]
  thin: readonly SearchResult[]
  /** Names what is listed; another place begins at its top. */
  place: string
  /**
   * Gets the profile route with from set to "search", or whatever target the own entry passes.
   */
  leaveFor: (href: Href) => void
}

/** The member's own entry, then the others: full profiles first. */
export function ResultList({ full, thin, place, leaveFor }: ResultListProps) {
  const t = useOwnTexts({
    thin: ["圈子里还在熟悉 · 档案待完善", "Still getting acquainted · profiles incomplete"],
  })
  // isPending ends on failure too; the own entry is then rendered with an undefined profile
  // instead of the placeholder.
  const { data: profile, isPending } = useQuery({ ...ownProfileQuery(), staleTime: OWN_PROFILE_FRESH_MS })
  const list = useRef<SectionList<SearchResult>>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each place begins at its top.
  useEffect(() => {
    // Scrolls by offset, not to an item, because the own entry is the list's header and there may
    // be no sections at all. New results for the same place leave the position alone.
    list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false })
  }, [place])

  // Each section carries its own row component, so renderItem needs no test. Empty sections are
  // filtered out below; otherwise the thin heading would stand with nobody under it.
  const sections = [
    { key: "full", data: full, Row: ResultRow },
    { key: "thin", data: thin, Row: ResultRowCompact },
  ]
  return (
    <SectionList
      ref={list}
      sections={sections.filter(({ data }) => data.length > 0)}
      keyExtractor={({ id }) => id}
      renderItem={({ item, section: { Row } }) => (
        <Row
          person={item}
          onPress={() => leaveFor({ pathname: "/profile/[id]", params: { id: item.id, from: "search" } })}
        />
      )}
      renderSectionHeader={({ section }) =>
        section.key === "thin" ? (
          <Text role="heading" variant="meta" tone="dim" style={styles.heading}>
            {t.thin}
          </Text>
        ) : null
      }
      ListHeaderComponent={
        isPending ? <SelfSlotToCome /> : <SelfGhostSlot profile={profile} onActionPress={leaveFor} />
      }
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      // In the browser even a list that grows shorter would take the focus from the field.
      keyboardDismissMode={Platform.OS === "web" ? "none" : "on-drag"}
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  rows: { paddingBottom: 32 },
  heading: {
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 6,
    letterSpacing: 1,
    textTransform: "uppercase",
  },
})
