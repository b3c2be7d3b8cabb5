/*
 * Keeps the inbox, the motion and the notice of the bottle panel in step while reads and writes
 * overlap. The inbox lives in the query cache; motion and notice are local state, which the writes
 * also set. Each read or inbox change first takes a new step number and cancels the running read,
 * and a read that finds its number overtaken leaves the state alone.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect, useEffectEvent, useRef, useState } from "react"
import { events, track } from "@/core/telemetry/track"
import type { BottleInbox } from "@/features/letters/bottleLetters"
import { useRouteParams } from "@/ui/navigation"
import { useText } from "@/ui/texts/locale"
import { galaInboxQuery } from "./bottleRequests"
import { motionForInbox } from "./bottleRules"
import { bottleTable } from "./bottleTexts"

type Notice = { text: string; isError?: boolean }

/** What the panel shows: the member's bottles, the state of the sea, and a word on the latest step. */
export function useBottleSea(isAboard: boolean, sample: BottleInbox | undefined) {
  const t = useText(bottleTable)
  const cache = useQueryClient()
  const query = galaInboxQuery(sample)
  const { data: inbox, isFetching: isReading, refetch } = useQuery(query)
  const [motion, setMotion] = useState(() => motionForInbox(sample))
  const [notice, setNotice] = useState<Notice>()
  const [isInboxShown, setIsInboxShown] = useState(!!sample)
  // A ref, because running async functions must see the newest number and a change needs no
  // render. 0 means that nothing has been read or changed yet.
  const latestStep = useRef(0)

  /** A read that began before a later step knows nothing of it, and says nothing. */
  async function dropRunningRead(): Promise<number> {
    // Counted before the await: two reads in quick succession take 1 and 2, and the first then
    // finds 1 overtaken and stops.
    latestStep.current += 1
    const step = latestStep.current
    await cache.cancelQueries({ queryKey: query.queryKey })
    return step
  }

  /** Returns the bottles, or nothing after a failure or a later step. */
  async function read(): Promise<BottleInbox | undefined> {
    setIsInboxShown(true)
    const step = await dropRunningRead()
    const { data, isError } = await refetch()
    // Without this check an older read would overwrite the motion and notice of the step that came
    // after it.
    if (step !== latestStep.current) return undefined
    setMotion(isError ? "idle" : motionForInbox(data))
    setNotice(isError ? { text: t("gala.bottle.readFailed"), isError } : undefined)
    return isError ? undefined : data
  }

  // The running read is dropped first, or its older answer could undo the change. With no inbox in
  // the cache the updater returns undefined and nothing is stored.
  async function changeInbox(change: (held: BottleInbox) => Partial<BottleInbox>): Promise<void> {
    await dropRunningRead()
    cache.setQueryData(query.queryKey, (held) => held && { ...held, ...change(held) })
  }

  // Reads only if no inbox is held and no read is running. Otherwise the motion stays at
  // `catching` until another step sets it.
  function openInbox(): void {
    track(events.galaBottleInboxOpen)
    setMotion("catching")
    setIsInboxShown(true)
    if (!inbox && !isReading) void read()
  }

  const isAskedFor = useRouteParams("focus").focus === "bottle" && isAboard
  // An effect event sees the current `read` without being a dependency, so the effect follows
  // `isAskedFor` alone. The test for 0 skips the read if one has already begun.
  const readAskedFor = useEffectEvent(() => latestStep.current === 0 && read())
  useEffect(() => {
    if (isAskedFor) void readAskedFor()
  }, [isAskedFor])

  return {
    inbox,
    isReading,
    isInboxShown,
    motion,
    notice,
    setMotion,
    setNotice,
    read,
    openInbox,
    changeInbox,
    // Returns the query to its initial state: no inbox, or the sample where there is one.
    dropInbox: () => cache.resetQueries({ queryKey: query.queryKey }),
  }
}

export type BottleSea = ReturnType<typeof useBottleSea>
