/*
 * Shows the part of the page that follows the game's state: map and clue cards while playing, then
 * settling, the report, the wait, the rally, and the notices for a game that expired or was
 * cancelled. The conditions are independent rather than a single switch, so a playing host sees
 * the hunt and the settle button together, and a waiting member can also get the rally button.
 */
import { EmptyState } from "@/ui/EmptyState"
import { Text } from "@/ui/Text"
import { currentExpeditionPointId } from "../records/detail"
import { statusLabel } from "../rules/vocabulary"
import { MapStage } from "../sharing/MapStage"
import { ReportEntry, WaitingPanel } from "./GamePanels"
import { PointCard } from "./PointCard"
import { RallyButton } from "./RallyButton"
import { SettleButton } from "./SettleButton"
import { standingIn } from "./standing"
import type { GamePartProps } from "./useGameActions"

/**
 * For a realtime game, where the players did not gather within the window; a scheduled game that
 * expires uses EXPIRED_START.
 */
const EXPIRED_WINDOW = {
  title: "本次实时补位已结束",
  note: "60 秒内人数不足，本局没有开成，也不会自动替你预约下一场。可回大厅重新发起，或另办预约局。",
}
const EXPIRED_START = { title: statusLabel("expired"), note: "到约定时间人数不足，本局没有开成。" }

/** What is going on in the game: the wait, the hunt, or how it has ended. */
export function MainStage({ expeditionId, game, actions }: GamePartProps) {
  const { isPlaying, isWaiting, canRally, canSettle, hasReport, progress, tone } = standingIn(game)
  // Found once for the whole list, so the cards agree on which point is current. Further down,
  // allDone also asks for a total above zero, because 0 of 0 would otherwise count as finished.
  const currentId = currentExpeditionPointId(game.points)
  return (
    <>
      {isPlaying && (
        <>
          <MapStage expeditionId={expeditionId} game={game} sharing={actions.sharing} />
          <Text role="heading" variant="heading">
            点位线索
          </Text>
          {game.points.map((point) => (
            <PointCard
              key={point.id}
              point={point}
              tone={tone}
              isCurrent={point.id === currentId}
              checkin={actions.checkin}
            />
          ))}
        </>
      )}
      {canSettle && (
        <SettleButton
          settle={actions.settle}
          allDone={progress.total > 0 && progress.done >= progress.total}
        />
      )}
      {hasReport && <ReportEntry expeditionId={expeditionId} />}
      {isWaiting && <WaitingPanel isRealtime={game.timeMode === "realtime"} />}
      {canRally && <RallyButton expeditionId={expeditionId} needMore={game.needMore} tone={tone} />}
      {game.status === "expired" && (
        <EmptyState {...(game.timeMode === "realtime" ? EXPIRED_WINDOW : EXPIRED_START)} />
      )}
      {game.status === "cancelled" && (
        <EmptyState title="这局已取消" note="不会继续报名、开局或共享位置。可回发现页另找一局。" />
      )}
    </>
  )
}
