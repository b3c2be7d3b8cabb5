/*
 * Picks the component for each entry of the inbox by its kind and wires it to the screen's
 * actions. Invitations, matches, group entries and notices hand over their item, while two further
 * kinds stand for a list that failed to load and for a note about a segment. No state is kept
 * here: answers under way and reloading come from above, and every press goes back through
 * `EntryActions`.
 */
import type { UserKind } from "@/core/queries/portraitPct"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { useOwnTexts } from "@/ui/texts/locale"
import { ENTRY_PIECES } from "./entryPieces"
import type { InboxListEntry } from "./inboxEntries"
import { IncomingRow } from "./invite/IncomingRow"
import { INVITES_NOT_LOADED } from "./invite/inviteTexts"
import { OutgoingRow } from "./invite/OutgoingRow"
import type { InviteAnswer } from "./invite/useInviteAnswer"
import type { MeetChip } from "./place"
import { SegNote } from "./SegNote"

/** What the entries can ask of the screen. */
export type EntryActions = {
  answer: (answer: InviteAnswer) => void
  retracted: (id: string) => void
  readOne: (id: string) => void
  /**
   * Works in two steps: it takes the notice's id and returns a function to be called later without
   * arguments.
   */
  noticeDrawn: (id: string) => () => void
  /** Asks for the open segment's list again. */
  reload: () => void
}

type EntryViewProps = {
  entry: InboxListEntry
  actions: EntryActions
  /** The answers to invitations that are under way. */
  answers: readonly InviteAnswer[]
  /** The segment's list is being asked for again. */
  isReloading: boolean
  userKind: UserKind | null
}

export function EntryView({ entry, actions, answers, isReloading, userKind }: EntryViewProps) {
  // There is no default case, so a new kind of entry needs its own branch or nothing is drawn for
  // it.
  switch (entry.kind) {
    case "in":
      // Only the row whose invitation is among the running answers is pending; the others can
      // still be answered.
      return (
        <IncomingRow
          item={entry.item}
          onAnswer={actions.answer}
          pending={answers.some(({ id }) => id === entry.item.id)}
        />
      )
    case "out":
      return <OutgoingRow item={entry.item} onRetracted={actions.retracted} />
    case "match":
      return <ENTRY_PIECES.match item={entry.item} />
    case "pod":
      return <ENTRY_PIECES.pod item={entry.item} />
    case "sys": {
      // Recall notices have a piece of their own, and all others share one. Both get the same
      // props, so the choice is made once, under a capitalised name that JSX takes for a
      // component.
      const Notice = ENTRY_PIECES[entry.item.kind === "context_relay_recall" ? "recall" : "notice"]
      return (
        <Notice
          item={entry.item}
          userKind={userKind}
          onDrawn={actions.noticeDrawn}
          onReadOne={actions.readOne}
        />
      )
    }
    case "load-failed":
      return <InvitesNotLoaded chip={entry.chip} onRetry={actions.reload} />
    case "note":
      // Of all the kinds, only the note is told that a reload is running.
      return (
        <SegNote seg={entry.seg} variant={entry.variant} isReloading={isReloading} onRetry={actions.reload} />
      )
  }
}

/**
 * The chip picks the sentence, so `INVITES_NOT_LOADED` needs a text for each `MeetChip`.
 */
function InvitesNotLoaded({ chip, onRetry }: { chip: MeetChip; onRetry: () => void }) {
  const t = useOwnTexts(INVITES_NOT_LOADED)
  return <LoadFailedNotice compact label={t[chip]} onRetry={onRetry} />
}
