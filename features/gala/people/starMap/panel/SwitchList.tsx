/*
 * Lists the visible relationships as rows with a name and the title of the next move, and reports
 * a press through `onSelect`. Which row is marked comes in as `selected`; the list itself
 * remembers only whether it is unfolded.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { TextLink } from "@/ui/TextLink"
import { Dot } from "../../../look/Dot"
import { GalaCopy } from "../../../look/GalaCopy"
import { LINE, PAPER, ZUR_BLUE } from "../../../look/palette"
import { ticketColor } from "../geometry/orbits"
import { DEPTH_LOOKS, starName } from "../starLook"
import { useStarText } from "../starText"
import { trackRelationship } from "../trackRelationship"
import type { DirectRelationship } from "../useRelationshipChoice"
import { relationshipMoveCopy } from "./relationshipCopy"

/**
 * With five people there is no link to unfold the list; with six, five show and the link reads
 * "View all 6". A selected person further down stays hidden until then.
 */
const SHOWN_AT_FIRST = 5

type SwitchListProps = {
  relationships: readonly DirectRelationship[]
  selected: DirectRelationship | undefined
  onSelect: (ticketId: string) => void
}

/** The people whom the card can be switched to; nothing while there is no choice. */
export function SwitchList({ relationships, selected, onSelect }: SwitchListProps) {
  const t = useStarText()
  // Kept while the list is mounted, even when it renders nothing, so an unfolded list stays
  // unfolded through a change of filter.
  const [showAll, setShowAll] = useState(false)
  // Comes after both hooks, since a return above them would change their number between renders.
  if (relationships.length < 2) return null

  // The same telemetry name for whichever person is pressed; the id goes to `onSelect` only.
  function select(ticketId: string): void {
    trackRelationship("select_relation")
    onSelect(ticketId)
  }

  return (
    <View style={styles.list}>
      <GalaCopy variant="meta" tone="dim" bold style={styles.heading}>
        {t("gala.star.switchPerson")}
      </GalaCopy>
      {(showAll ? relationships : relationships.slice(0, SHOWN_AT_FIRST)).map((relationship) => {
        const { ticket, depth } = relationship
        const name = starName(ticket) || t("gala.star.unknown")
        // Compares objects, so `selected` must be taken from the same data as `relationships`; an
        // equal copy would leave no row marked.
        const isSelected = relationship === selected
        return (
          <Pressable
            key={ticket.id}
            aria-label={t("gala.star.selectRelation", { name })}
            aria-pressed={isSelected}
            onPress={() => select(ticket.id)}
            style={[styles.entry, isSelected && styles.selected]}
          >
            <Dot color={ticketColor(ticket)} />
            <GalaCopy variant="small" numberOfLines={1} style={styles.name}>
              {name}
            </GalaCopy>
            <GalaCopy variant="caption" tone={DEPTH_LOOKS[depth].tone} numberOfLines={1} style={styles.move}>
              {relationshipMoveCopy(relationship, name, t).title}
            </GalaCopy>
          </Pressable>
        )
      })}
      {relationships.length > SHOWN_AT_FIRST && (
        <TextLink
          label={showAll ? t("gala.star.collapse") : t("gala.star.showAll", { n: relationships.length })}
          bold
          centered
          color={ZUR_BLUE}
          aria-expanded={showAll}
          onPress={() => setShowAll(!showAll)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: 12, borderTopWidth: 1, borderTopColor: LINE },
  heading: { marginBottom: 4 },
  entry: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 42,
    paddingHorizontal: 8,
    borderLeftWidth: 2,
    borderLeftColor: "transparent",
  },
  selected: { borderLeftColor: ZUR_BLUE, backgroundColor: PAPER },
  name: { maxWidth: "45%" },
  move: { flex: 1, textAlign: "right" },
})
