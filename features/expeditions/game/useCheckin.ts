/*
 * Checks a player in at one expedition point. A press runs the write's `send`, which takes one
 * position reading, has the gate judge it, posts the point's id with the fix and turns the answer
 * into an outcome and a settled flag. That pair then picks the toast, the haptics, the telemetry
 * and whether the report opens. The phase comes from two flags: the write's own `isRunning`, and a
 * local one that covers just the reading.
 */
import { useState } from "react"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { isRecord } from "@/core/json"
import { track } from "@/core/telemetry/track"
import { statusCodeOf } from "@/core/writes/writeFailures"
import { haptics } from "@/platform/haptics"
import { refreshAfterFailure, useWrite } from "@/ui/useWrite"
import { FixError, fixFields, readFix } from "../location/readFix"
import type { ExpeditionPoint } from "../records/detail"
import { EXPEDITION_ARCHIVES, expeditionQuery } from "../records/gameQueries"
import { expeditionCheckinFailureMessage } from "../rules/failures"
import { expeditionCheckinRangeMessage, validateExpeditionCheckinPosition } from "../rules/gates"
import { openReport } from "./openReport"

const OUTCOME_TOASTS = {
  win: "你先到宝藏点 · 通关！🏆",
  treasure: "拿下宝藏点 · 恭喜通关",
  point: "打卡成功 · 下一线索已解锁",
}
const WIN_BEAT_AFTER_MS = 120

type Outcome = keyof typeof OUTCOME_TOASTS

export type Checkin = { phase: "idle" | "reading" | "posting"; run: (point: ExpeditionPoint) => void }

function readCheckin(answer: unknown): { outcome: Outcome; settled: boolean } {
  // An answer that isn't a record reads as an empty one, so it ends as a plain point with nothing
  // settled instead of throwing.
  const { reachedTreasure, first, settled } = isRecord(answer) ? answer : ({} as Record<string, unknown>)
  if (!reachedTreasure) return { outcome: "point", settled: Boolean(settled) }
  return { outcome: first ? "win" : "treasure", settled: Boolean(settled) }
}

function hapticCheckin(kind: Outcome): void {
  if (kind === "point") haptics.lightTap()
  else haptics.success()
  if (kind === "win") setTimeout(haptics.heavyTap, WIN_BEAT_AFTER_MS)
}

/** Reads the position once, and posts it only when it is exact and near enough. */
export function useCheckin(expeditionId: string): Checkin {
  const [isReading, setIsReading] = useState(false)
  const { run, isRunning } = useWrite({
    send: async (point: ExpeditionPoint, { identity, isMounted }) => {
      // The `finally` below clears this even when the reading throws; otherwise the phase could
      // still say "reading" while the post is under way.
      setIsReading(true)
      const fix = await readFix({
        refused: "未获得定位权限",
        remedy: "请在系统设置中允许后，再为当前地标打卡",
        // The range to the point is judged only when the first check returns null or undefined, so
        // a reading that fails both shows the first message.
        gate: (read, now) =>
          validateExpeditionCheckinPosition(read, now) ?? expeditionCheckinRangeMessage(read, point),
        isWanted: isMounted,
      }).finally(() => setIsReading(false))
      const body = { pointId: point.id, ...fixFields(fix) }
      return readCheckin(await postAction(apiPath`/api/expedition/${expeditionId}/checkin`, body, identity))
    },
    refreshes: [expeditionQuery(expeditionId), EXPEDITION_ARCHIVES],
    waitsForRefresh: true,
    done: ({ outcome }) => OUTCOME_TOASTS[outcome],
    failed: expeditionCheckinFailureMessage,
    onDone: ({ outcome, settled }, { seq, isTreasure }) => {
      track("expedition_checkin_ok", { pointSeq: seq, method: "gps", isTreasure })
      if (settled) track("expedition_settle", { auto: true })
      hapticCheckin(outcome)
    },
    opensPage: ({ settled }) => settled && openReport(expeditionId),
    onFailed: (error, { seq }, cache) => {
      // The trouble lay in the reading, so there is no failed post to count and no record to
      // refresh.
      if (error instanceof FixError) return
      // An earlier press may have counted though its answer was lost.
      if (statusCodeOf(error)) refreshAfterFailure(cache, [expeditionQuery(expeditionId)])
      track("expedition_checkin_fail", { pointSeq: seq, method: "gps" })
      haptics.warning()
    },
  })
  if (!isRunning) return { phase: "idle", run }
  return { phase: isReading ? "reading" : "posting", run }
}
