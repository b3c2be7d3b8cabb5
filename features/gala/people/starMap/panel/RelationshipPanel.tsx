/*
 * Puts the panel together: the journey on top, then the filters, the card of the selected person
 * and the list for switching to another. Filter and selection live in `choice`, which the parts
 * share, so a press in the list changes the card. Invitations run through `usePersonAction`, whose
 * state is read per ticket and handed to the card. With no relationship at all, a call to make the
 * first contact stands in for everything but the journey.
 */
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../../../look/GalaCopy"
import { GOLD, LINE, PAPER } from "../../../look/palette"
import type { GalaPanelProps } from "../../../panels/panelInputs"
import { CLASS_COLOR } from "../../../records/classes"
import { galaRelationshipJourneyCounts } from "../../../rules/relationships"
import { usePersonAction } from "../../usePersonAction"
import { MENTOR_LABEL } from "../geometry/orbits"
import { useStarText } from "../starText"
import type { DirectRelationship, RelationshipChoice } from "../useRelationshipChoice"
import { NextMoveCard, type RelationshipMoves } from "./NextMoveCard"
import { RelationshipButton } from "./RelationshipButton"
import { RelationshipIndex } from "./RelationshipIndex"
import { RelationshipJourney } from "./RelationshipJourney"
import { SwitchList } from "./SwitchList"

type RelationshipPanelProps = RelationshipMoves &
  Pick<GalaPanelProps<"starMap">, "onPlanMeet"> & {
    direct: readonly DirectRelationship[]
    choice: RelationshipChoice
  }

/** Turns the member's relationships into one next step at a time. */
export function RelationshipPanel({ direct, choice, onPlanMeet, ...moves }: RelationshipPanelProps) {
  const t = useStarText()
  const { filter, setFilter, visible, selected, select } = choice
  // `run` gets the whole relationship although only its ticket id is sent, because the card later
  // compares `meet.input` with the relationship that it shows.
  const meets = usePersonAction({
    send: ({ ticketId }: DirectRelationship) => onPlanMeet(ticketId),
    failed: t("gala.star.meetFailed"),
  })

  function invite(relationship: DirectRelationship): void {
    // The invitation lowers the relationship's rank; unless it is chosen, the next person takes its card.
    select(relationship.ticketId)
    // The state is looked up by ticket id, so an invitation to one person doesn't show on
    // another's card.
    meets.run(relationship)
  }

  const journey = <RelationshipJourney counts={galaRelationshipJourneyCounts(direct)} />
  // Must stay below the hooks: React needs them in the same order on each render, also when the
  // first relationship arrives.
  if (direct.length === 0) {
    return (
      <View style={[styles.empty, styles.firstSignal]}>
        {journey}
        <GalaCopy variant="kicker" tone="red" bold>
          {t("gala.star.emptyEyebrow")}
        </GalaCopy>
        <GalaCopy variant="heading">{t("gala.star.emptyRelationshipTitle")}</GalaCopy>
        <GalaCopy variant="small" tone="dim">
          {t("gala.star.emptyRelationshipSub")}
        </GalaCopy>
        <RelationshipButton
          solid
          label={t("gala.star.start")}
          action="start_first"
          onActivate={moves.onStartRelationship}
        />
        <GalaCopy variant="caption" tone="dim">
          {t("gala.star.privacy")}
        </GalaCopy>
      </View>
    )
  }

  // The filters appear from two relationships on. They get `direct`, for their counts, while the
  // list gets `visible`. Nobody may be selected, and then a hint takes the card's place.
  return (
    <View style={styles.panel}>
      {journey}
      {direct.length > 1 && <RelationshipIndex direct={direct} filter={filter} onFilter={setFilter} />}
      {selected ? (
        <NextMoveCard
          {...moves}
          relationship={selected}
          meet={meets.stateOf(selected.ticketId)}
          onMeet={() => invite(selected)}
        />
      ) : (
        <EmptyFilter isMentorFilter={filter === "mentor"} onStart={moves.onFindPeople} />
      )}
      <SwitchList relationships={visible} selected={selected} onSelect={select} />
      <GalaCopy variant="caption" tone="dim">
        {t("gala.star.depthNote")}
      </GalaCopy>
    </View>
  )
}

/**
 * Only the mentor filter offers a way on, by leading to people not known yet; the text for the
 * others points back to "All".
 */
function EmptyFilter({ isMentorFilter, onStart }: { isMentorFilter: boolean; onStart: () => void }) {
  const t = useStarText()
  const values = { mentorLabel: MENTOR_LABEL }
  return (
    <View style={[styles.empty, isMentorFilter && styles.noMentor]}>
      <GalaCopy variant="small" tone="dim">
        {t(isMentorFilter ? "gala.star.mentorEmpty" : "gala.star.filterEmpty", values)}
      </GalaCopy>
      {isMentorFilter && (
        <RelationshipButton
          solid
          label={t("gala.star.meetMentor", values)}
          action="start_mentor"
          onActivate={onStart}
        />
      )}
    </View>
  )
}

/**
 * `firstSignal` and `noMentor` are laid over `empty`, and later styles win: the first contact box
 * gets padding 16 instead of 13 and a gold border, but keeps the paper background.
 */
const styles = StyleSheet.create({
  panel: { gap: 14 },
  empty: { gap: 10, padding: 13, borderWidth: 1, borderColor: LINE, borderRadius: 8, backgroundColor: PAPER },
  firstSignal: { padding: 16, borderColor: GOLD, borderRadius: 10 },
  noMentor: { borderColor: CLASS_COLOR.cs },
})
