/*
 * Lists the member's proposals from the shared secretary query and holds the two writes that act
 * on them: choosing a time, and withdrawing or declining. The tiles only report presses; the
 * requests are sent from here. Both writes name the secretary query as the one to refresh, after a
 * failure too. A finished cancellation is also reported to the parent with the proposal's id.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import * as v from "valibot"
import { deleteAction, putAction } from "@/core/api/actions"
import { readRecord } from "@/core/json"
import { looseText } from "@/core/queries/recordFields"
import { secretaryQuery } from "@/core/queries/secretary"
import { useIsHidden } from "@/ui/hiddenItems"
import { threadHref } from "@/ui/navigation"
import { Rows } from "@/ui/Rows"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardWrite } from "../kit/cardState"
import { ProposalTile } from "./ProposalTile"
import { SecretarySectionLabel } from "./SecretarySectionLabel"
import { SECRETARY_TEXTS } from "./secretaryTexts"

const MOST_SHOWN = 6

const ChosenSchema = v.object({ convId: looseText, meetupId: looseText })

/** A refusal often means that the other side was quicker, which the list should then show. */
const REREADS = { refreshes: [secretaryQuery()], refreshesOnFailure: true, waitsForRefresh: true }

type ProposalListProps = { isWide: boolean; onCancelled: (id: string) => void }

/** The member's proposals, sent and received. */
export function ProposalList({ isWide, onCancelled }: ProposalListProps) {
  const t = useOwnTexts(SECRETARY_TEXTS).list
  const read = useQuery(secretaryQuery())
  const isHidden = useIsHidden()
  const choose = useCardWrite("choose", {
    ...REREADS,
    // chosenIdx counts from 0 within the proposal's slots, though the tile numbers them from 1.
    send: (choice: { id: string; chosenIdx: number }) => putAction("/api/secretary", choice),
    // The proposal's id is the lane, and the tiles look for their own id in underWay, so a choice
    // on one proposal doesn't block the slots of another.
    laneOf: ({ id }) => id,
    done(answer) {
      // An answer that can't be read becomes an empty record. Only with a convId does the message
      // link to the thread; without one the plain confirmation is shown.
      const { convId: id, meetupId = "" } = readRecord(ChosenSchema, answer) ?? {}
      return id ? { text: t.chosen, href: threadHref({ id, meetupId }), ms: 3_000 } : t.chosen
    },
    failed: t.chooseFailed,
  })
  // Withdrawing an own proposal and declining a received one are the same request. The tiles get
  // isRunning without regard to the id, so one cancellation under way disables this button on
  // every pending tile.
  const cancel = useCardWrite("cancel", {
    ...REREADS,
    send: (id: string) => deleteAction("/api/secretary", { id }),
    done: t.cancelled,
    failed: t.cancelFailed,
    // The parent forgets its last sent proposal if this was the one.
    onDone: (_answer, id) => onCancelled(id),
  })

  // Hidden proposals are filtered out before the cut, so they don't use up places: of 8 with 2
  // hidden, 6 are shown.
  const shown = read.data?.items.filter(({ id }) => !isHidden("secretary", id)).slice(0, MOST_SHOWN)
  if (!shown) return <CardNotLoaded read={read} failed={t.loadFailed} />
  // An empty list removes the whole section, heading included, whereas an undefined one means that
  // nothing has been loaded yet.
  if (shown.length === 0) return null
  return (
    <View style={styles.section}>
      <SecretarySectionLabel number="03" title={t.title} />
      <View style={[styles.section, isWide && styles.pairs]}>
        <Rows items={shown} keyOf={({ id }) => id}>
          {(proposal) => (
            <ProposalTile
              proposal={proposal}
              isChoosing={choose.underWay.some(({ id }) => id === proposal.id)}
              isCancelling={cancel.isRunning}
              onChoose={(chosenIdx) => choose.run({ id: proposal.id, chosenIdx })}
              onCancel={() => cancel.run(proposal.id)}
              style={isWide && styles.half}
            />
          )}
        </Rows>
      </View>
    </View>
  )
}

/**
 * Two tiles of 49% fill 98% of a row, and space-between leaves the other 2% as the gap between
 * them.
 */
const styles = StyleSheet.create({
  section: { rowGap: 10 },
  pairs: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
  half: { width: "49%" },
})
