/*
 * Lets the member search the directory and select whom to meet. The typed text is debounced and
 * trimmed, then drives the members query, whose answer is cut to a few rows. On the first list
 * that arrives without a search, the person meant by the chat turn is selected once, without a
 * press. The selection itself belongs to the parent and changes through onSelect.
 */
import { useEffect } from "react"
import { StyleSheet, View } from "react-native"
import { type MemberCard, useMembersQuery } from "@/core/queries/members"
import { peopleMeant, personMeant } from "@/core/sentences/people"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useDebounced } from "@/ui/useDebounced"
import { useCardState } from "../kit/cardState"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import type { TurnOfCard } from "../kit/turnOfCard"
import { ReceiverRow } from "./ReceiverRow"
import { SecretarySectionLabel } from "./SecretarySectionLabel"
import { SECRETARY_TEXTS } from "./secretaryTexts"

const SEARCH_DELAY_MS = 300

type ReceiverSectionProps = {
  turn: TurnOfCard
  /**
   * How many members are listed at most, the selected one included.
   */
  rowCount: number
  selected: MemberCard | null
  onSelect: (member: MemberCard | null) => void
}

/** The head of the list; the selected member stays in sight whatever is searched for. */
function rowsOf(members: readonly MemberCard[], selected: MemberCard | null, count: number) {
  const rows = members.slice(0, count)
  // With a count of 4, members a to e and e selected, the head lacks e, so the result is e, a, b,
  // c. The second cut keeps the count when the selected member is put in front.
  return !selected || rows.some(({ id }) => id === selected.id) ? rows : [selected, ...rows].slice(0, count)
}

export function ReceiverSection({ turn, rowCount, selected, onSelect }: ReceiverSectionProps) {
  const t = useOwnTexts(SECRETARY_TEXTS).who
  const [search, setSearch] = useCardState("search", "")
  // Trimmed, so a search of spaces alone counts as none.
  const sought = useDebounced(search, SEARCH_DELAY_MS).trim()
  const read = useMembersQuery(sought)
  const members = read.data

  const [hasPicked, setHasPicked] = useCardState("has picked", false)
  // Both texts have to be blank because sought lags behind the field by the delay. Right after
  // typing only search is filled, and right after clearing only sought is, while the list still
  // answers the old search.
  const mayPick = !hasPicked && !selected && !search.trim() && !sought
  // The card passes a new turn object on each render, so this effect runs often; mayPick turns
  // false after the first pick and makes the later runs do nothing.
  useEffect(() => {
    if (!mayPick || !members?.length) return
    // Set whether or not somebody is found, so the automatic choice is tried once and never
    // overrides the member later.
    setHasPicked(true)
    onSelect(personMeant(members, turn))
  }, [mayPick, members, turn, onSelect, setHasPicked])

  // Of several with one name the member chooses, so they come first.
  const meant = members && !sought ? peopleMeant(members, turn) : []
  // The Set keeps the first place of each member and compares objects by identity, so those meant
  // lead the list and aren't repeated when they are the same objects as in members.
  const offered = members && meant.length > 1 ? [...new Set([...meant, ...members])] : members
  const rows = offered ? rowsOf(offered, selected, rowCount) : []
  return (
    <>
      <SecretarySectionLabel number="01" title={t.title} />
      <Field
        value={search}
        onChangeText={setSearch}
        placeholder={t.search}
        autoCorrect={false}
        returnKeyType="search"
      />
      {!members && <DirectoryNotLoaded read={read} loading={t.loading} />}
      {members?.length === 0 && (
        <Text variant="small" tone="dim">
          {sought ? t.notFound(sought) : t.nobody}
        </Text>
      )}
      {rows.length > 0 && (
        <View role="radiogroup" aria-label={t.title} style={styles.rows}>
          {rows.map((member) => (
            <ReceiverRow
              key={member.id}
              member={member}
              isSelected={member.id === selected?.id}
              onPress={() => onSelect(member)}
            />
          ))}
        </View>
      )}
      {members && members.length > rows.length && (
        <Text variant="caption" tone="dim">
          {t.more}
        </Text>
      )}
    </>
  )
}

const styles = StyleSheet.create({ rows: { gap: 6 } })
