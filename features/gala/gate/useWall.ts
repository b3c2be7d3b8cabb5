import { type QueryClient, useQuery, useQueryClient } from "@tanstack/react-query"
import { useId, useState } from "react"
import { failureText } from "@/core/failureText"
import { events, track } from "@/core/telemetry/track"
import { PAGE_RECORD, reloadPageRecord, useOnPhaseChange } from "../page/useMemberRecords"
import type { GalaWall } from "../records/wall"
import { wallErrorCopy } from "../request/errorCopy"
import { isPassRefused, loadWall, storedPass, TooManyTriesError } from "./loadWall"

const WALL_KEY = ["gala", "wall"]

export type ClosedWall =
  | { step: "loading" }
  | { step: "needPass"; isRefused: boolean }
  | { step: "error"; message: string; takesPass: boolean }

type WallState = ClosedWall | { step: "ready"; wall: GalaWall }

/** Reads the wall anew behind the one that is shown, which stays if that fails. Answers the wall as it then is. */
export async function reloadGalaWall(cache: QueryClient): Promise<GalaWall | undefined> {
  await reloadPageRecord(cache, WALL_KEY)
  return cache.getQueriesData<GalaWall>({ queryKey: WALL_KEY, type: "active" }).at(-1)?.[1]
}

/** The pass, and the wall that it opens. */
export function useWall() {
  const cache = useQueryClient()
  const pageId = useId()
  const [{ pass, tries }, setAttempt] = useState(() => ({ pass: storedPass.read(), tries: 0 }))
  const { data, error } = useQuery({
    ...PAGE_RECORD,
    // Each try is a load of its own, also with the same pass; the pass itself stays out of the cache.
    queryKey: [...WALL_KEY, pageId, tries],
    queryFn: () => loadWall(pass),
    enabled: pass !== "",
  })
  useOnPhaseChange(() => data && reloadGalaWall(cache))

  function stateNow(): WallState {
    if (data) return { step: "ready", wall: data }
    if (!pass || isPassRefused(error)) return { step: "needPass", isRefused: !!error }
    if (!error) return { step: "loading" }
    const takesPass = error instanceof TooManyTriesError
    return { step: "error", message: failureText(error, wallErrorCopy(error)), takesPass }
  }

  const submitPass = (typed: string) => setAttempt({ pass: typed, tries: tries + 1 })
  function retry() {
    track(events.galaLoadRetry)
    submitPass(pass)
  }
  return { state: stateNow(), pass, submitPass, retry }
}
