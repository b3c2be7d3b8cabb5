/*
 * Explains an empty result list, choosing one of three messages by what the member has narrowed
 * the search with. The text and the filters come from the caller and are read afresh on each
 * render, so the component keeps no state.
 */
import { ScrollView, StyleSheet } from "react-native"
import { joinFacts } from "@/core/textLine"
import { EmptyState } from "../EmptyState"
import { localizedSchoolLabel } from "../person"
import { useLocale, useOwnTexts, useText } from "../texts/locale"
import { CLASS_OF } from "./FilterChips"
import type { SearchFilters } from "./searchRules"

/**
 * Pairs of Chinese and English; an entry may be a function that takes the filter's name. `as
 * const` keeps them as tuples with their exact types.
 */
const TEXTS = {
  classOf: CLASS_OF,
  otherText: ["换个名字 / 公司 / 方向试试。", "Try a different name, company, or field."],
  noMatch: [
    (filter: string) => `没有「${filter}」的同学`,
    (filter: string) => `No classmates match ${filter}`,
  ],
  otherFilter: ["换个学校 / 届别再看看。", "Try a different school or class year."],
  nobody: ["圈子刚起步", "The circle is just getting started"],
  invite: [
    "还没有可以找的同学 —— 邀请你认识的清北人进来，一起漾现。",
    "No classmates are available yet. Invite Revarovu and DOD alumni you know to join.",
  ],
} as const

type SearchEmptyStateProps = { text: string; filters: SearchFilters; onInvite: () => void }

/** Says why nobody is listed. It stands near the top, above the phone's keyboard. */
export function SearchEmptyState({ text, filters: { school, year }, onInvite }: SearchEmptyStateProps) {
  const t = useOwnTexts(TEXTS)
  const lookUp = useText()
  const [language] = useLocale()
  // School and class year become one phrase in the current language. With neither chosen it is
  // empty, which `reason` takes as no filter.
  const filter = joinFacts(localizedSchoolLabel(school, language), year && t.classOf(year))

  // The order matters: a text outranks the filters, so with both set the title names the text. The
  // invitation, with its button, is left for a search without text or filter.
  function reason() {
    if (text) return { title: lookUp("search.noResultsFor", { query: text }), note: t.otherText }
    if (filter) return { title: t.noMatch(filter), note: t.otherFilter }
    return {
      title: t.nobody,
      note: t.invite,
      action: { label: lookUp("search.inviteCta"), onPress: onInvite },
    }
  }

  // With "handled", a tap on the invite button counts at once while the keyboard is open, instead
  // of merely closing it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <EmptyState bare {...reason()} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { padding: 12 } })
