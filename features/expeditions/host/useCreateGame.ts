/*
 * Sends the host's form to create a game, by one of two ways chosen by its time mode. A scheduled
 * game is built and posted here, while a realtime one is left to `createRealtimeGame`, which gets
 * just the campus, the adult confirmation and the wording for a refused position. Either way the
 * result is an id that may be missing. Success refreshes the lists, lobbies and current actions,
 * and a failure is cut to length and shown inline.
 */
import { postAction } from "@/core/api/actions"
import { WordedError } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { track } from "@/core/telemetry/track"
import type { UnsentForm } from "@/core/writes/unsentForms"
import { openPage } from "@/ui/navigation"
import { useWrite, type Write, type WriteCall } from "@/ui/useWrite"
import { createRealtimeGame } from "../location/realtimeEntry"
import { createdGameId } from "../records/createdGame"
import { EXPEDITION_LISTS, EXPEDITION_LOBBIES } from "../records/gameQueries"
import { expeditionErrorMessage } from "../rules/failures"
import { expeditionAdultSafetyFields } from "../rules/safety"
import { parseExpeditionStartAt } from "../rules/times"
import { modeLabel } from "../rules/vocabulary"
import type { HostForm } from "./hostForm"

const LONGEST_FAILURE = 80

const CREATED = { scheduled: "预约局已创建 · 开放报名", realtime: "实时局已发起 · 还差 1 位现场玩家即可开局" }

async function createScheduledGame(form: HostForm, { requestId }: WriteCall) {
  const safety = expeditionAdultSafetyFields(form.isAdult)
  // A time that was good when it was typed may be too near by now.
  const start = parseExpeditionStartAt(form.startText)
  // Thrown before anything is posted, so a start that no longer holds creates no game. The
  // parser's own message goes along as the error's words.
  if (start.iso === null) throw new WordedError(start.error)

  const { campus, pointIds, maxPlayers, minParticipants, venueNotified } = form
  const game = {
    campus,
    mode: "treasure",
    timeMode: "scheduled",
    startAt: start.iso,
    title: form.title.trim() || modeLabel("treasure"),
    theme: form.theme.trim(),
    pointIds,
    maxPlayers,
    minParticipants,
    capacity: maxPlayers,
    minToStart: minParticipants,
    venueNotified,
    ...safety,
  }
  // The whole game is serialized into the key, so a change to any field that is sent, even the
  // title alone, makes a different key.
  const clientRequestId = requestId(["expedition-scheduled", JSON.stringify(game)])
  return createdGameId(await postAction("/api/expedition", { ...game, clientRequestId }))
}

/** Creates the game in either time mode, and opens it in place of the form. */
export const useCreateGame = (unsent: UnsentForm<HostForm>): Write<HostForm> =>
  useWrite({
    form: unsent,
    send: (form: HostForm, call) =>
      form.timeMode === "scheduled"
        ? createScheduledGame(form, call)
        : createRealtimeGame(
            form.campus,
            { isAdult: form.isAdult, refused: "未获得定位权限，无法发起实时局" },
            call,
          ),
    refreshes: [EXPEDITION_LISTS, EXPEDITION_LOBBIES, ALL_CURRENT_ACTIONS],
    done: (_id, { timeMode }) => CREATED[timeMode],
    failed: (error) => cutText(expeditionErrorMessage(error, "建局失败 · 稍后再试"), LONGEST_FAILURE),
    showsFailure: "inline",
    onDone: (_id, { campus, timeMode, pointIds, maxPlayers, minParticipants }) =>
      track("expedition_create", {
        mode: "treasure",
        campus,
        timeMode,
        points: pointIds.length,
        capacity: maxPlayers,
        minToStart: minParticipants,
      }),
    // Without an id there is no game page to open, so the expedition page takes its place.
    // `replace` keeps the spent form out of the way back.
    closesPage: (id) =>
      openPage(id ? { pathname: "/expedition/[id]", params: { id } } : "/expedition", { replace: true }),
  })
