import { useQuery, useQueryClient } from "@tanstack/react-query"
import type { Dispatch } from "react"
import { deleteAction, postAction } from "@/core/api/actions"
import { presentableServerText, refusalOf } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { DU_TOPIC_LENGTH, type DuDirection, otherSideOf } from "@/core/ferry"
import { readRecord } from "@/core/json"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import { BOTH_SHORES, type DuOpening, DuOpeningSchema, shoreQuery } from "@/core/queries/ferry"
import { type UserKind, useUserKind } from "@/core/queries/portraitPct"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { UnsentForm } from "@/core/writes/unsentForms"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { FERRY_TEXTS } from "./ferryTexts"

const DIRECTION_BY_KIND: Partial<Record<UserKind, DuDirection>> = {
  scout: "mentee",
  thinker: "mentee",
  builder: "mentor",
  curator: "mentor",
  mover: "mentor",
}

/** The side that the member has tapped, and their kind then. */
type SideTap = { direction: DuDirection; kind: UserKind | null } | null

export type FerryDraft = { text: string; tap: SideTap }

export const NOTHING_SAID: FerryDraft = { text: "", tap: null }

/** What the member fills in and sends, kept by whatever the ferry stands on. */
type FerryMemory = {
  draft: [FerryDraft, UnsentForm<FerryDraft>]
  /** What was opened here. It holds over the lists, which may be outdated or unreadable; null after a pause. */
  written: [DuOpening | null | undefined, Dispatch<DuOpening | null>]
}

/**
 * The side that the member has spoken of, else that of the member's own opening, which another side would replace, else
 * the one that suits their kind. A tap stands until that kind changes, also one made before it was known.
 */
function useDirection(
  spokenOf: DuDirection | undefined,
  tap: SideTap,
  onTap: (tap: SideTap) => void,
): [DuDirection, (direction: DuDirection) => void] {
  const kind = useUserKind()
  const fallback = spokenOf ?? (kind && DIRECTION_BY_KIND[kind])
  // Not the list on show, which another side would change again.
  const { data } = useQuery(shoreQuery(otherSideOf(fallback ?? "mentor")))
  const isFollowed = !tap || (tap.kind !== null && tap.kind !== kind)
  const suited = isFollowed ? (spokenOf ?? data?.mine?.direction ?? fallback) : undefined
  return [suited ?? tap?.direction ?? "mentor", (direction) => onTap({ direction, kind })]
}

/** The ferry's `error` may be a code, so its `msg` comes first. */
const errorMessage = (otherwise: string) => (error: unknown) =>
  presentableServerText(refusalOf(error).msg) ?? failureText(error, otherwise)

/** The member's side, their draft and their opening, with the list of the other side. */
export function useFerry(memory: FerryMemory, spokenOf?: DuDirection) {
  const t = useOwnTexts(FERRY_TEXTS)
  const [{ text, tap }, form] = memory.draft
  const [direction, setDirection] = useDirection(spokenOf, tap, (tapped) => form.change({ tap: tapped }))
  const [written, setWritten] = memory.written
  const otherShore = useQuery(shoreQuery(otherSideOf(direction)))
  const cache = useQueryClient()

  /** Told that it failed, a member would be on show without knowing, and without the button that pauses it. */
  async function findOpening({ direction, topic }: DuOpening): Promise<DuOpening | undefined> {
    const shore = shoreQuery(otherSideOf(direction))
    const { mine } = await cache.fetchQuery({ ...shore, staleTime: 0, retry: false })
    return mine?.direction === direction && mine.topic === topic ? mine : undefined
  }

  const open = useWrite({
    form,
    send: (opening: DuOpening) =>
      sendOrFind<unknown>(
        () => postAction("/api/du/apply", opening),
        () => findOpening(opening),
      ),
    refreshes: [BOTH_SHORES],
    done: t.opened,
    failed: errorMessage(t.openFailed),
    onDone(answer, sent) {
      const taken = readRecord(DuOpeningSchema, answer)
      setWritten(taken?.topic ? taken : sent)
      setDirection(sent.direction)
      form.set((now) => (now.text.trim() === sent.topic ? { ...now, text: "" } : now))
      armWebPushNudge("du")
    },
  })
  const pause = useWrite({
    send: () => deleteAction("/api/du/apply"),
    refreshes: [BOTH_SHORES],
    done: t.paused,
    failed: errorMessage(t.pauseFailed),
    onDone() {
      setWritten(null)
      setDirection(direction)
    },
  })

  const topic = text.trim()
  return {
    direction,
    setDirection,
    text,
    setText: (typed: string) => form.change({ text: typed }),
    otherShore,
    opening: written === undefined ? otherShore.data?.mine : written,
    canSubmit: topic.length >= DU_TOPIC_LENGTH.least && !open.isRunning,
    isSubmitting: open.isRunning,
    submit: () => open.run({ direction, topic }),
    pause,
  }
}

export type Ferry = ReturnType<typeof useFerry>
