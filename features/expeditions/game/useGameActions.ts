import { useState } from "react"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { track } from "@/core/telemetry/track"
import { useWrite } from "@/ui/useWrite"
import type { ExpeditionDetail } from "../records/detail"
import { EXPEDITION_ARCHIVES, expeditionQuery } from "../records/gameQueries"
import { expeditionErrorMessage } from "../rules/failures"
import { usePositionSharing } from "../sharing/usePositionSharing"
import { openReport } from "./openReport"
import { standingIn } from "./standing"
import { useCheckin } from "./useCheckin"

/**
 * What the screen holds for its parts, because it must outlast them: the record that a last check-in or a settle
 * brings takes their buttons away before the report opens, and a failed poll takes everything away for a while.
 */
export function useGameActions(expeditionId: string, game: ExpeditionDetail | undefined) {
  const [isConfirmed, setIsConfirmed] = useState(false)
  const sharing = usePositionSharing(expeditionId, {
    isPlaying: game !== undefined && standingIn(game).isPlaying,
  })
  const checkin = useCheckin(expeditionId)
  const settle = useWrite({
    send: () => postAction(apiPath`/api/expedition/${expeditionId}/settle`),
    refreshes: [expeditionQuery(expeditionId), EXPEDITION_ARCHIVES, ALL_CURRENT_ACTIONS],
    waitsForRefresh: true,
    failed: (error) => expeditionErrorMessage(error, "结算失败 · 稍后再试"),
    onDone: () => void track("expedition_settle", { mode: game?.mode || "treasure" }),
    opensPage: () => openReport(expeditionId),
  })
  return { confirmation: { checked: isConfirmed, onChange: setIsConfirmed }, sharing, checkin, settle }
}

type GameActions = ReturnType<typeof useGameActions>

export type GamePartProps = { expeditionId: string; game: ExpeditionDetail; actions: GameActions }
