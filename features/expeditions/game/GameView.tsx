/*
 * Lays out a game page from what standingIn says of the viewer: theme on top, then content actions
 * or a notice where they apply, then a sidebar and a main stage. On a wide layout the two stand
 * side by side, on a narrow one they stack. Their order and widths depend on whether the viewer is
 * playing.
 */
import { StyleSheet, View } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { returnToPage } from "@/ui/navigation"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useOwnPage } from "@/ui/useOwnPage"
import { useExpeditionLayout } from "../parts/useExpeditionLayout"
import { EXPEDITION_LISTS, EXPEDITION_LOBBIES, expeditionQuery } from "../records/gameQueries"
import { ThemePanel } from "./GamePanels"
import { GameSidebar } from "./GameSidebar"
import { MainStage } from "./MainStage"
import { standingIn } from "./standing"
import type { GamePartProps } from "./useGameActions"

/**
 * The shares add up to 2, so without the map the stage takes 1.22 of 2, or 61 percent of the
 * shared width, and the sidebar 39.
 */
const FLEX_WITHOUT_MAP = { gameSidebarFlex: 0.78, gameStageFlex: 1.22 }

export function GameView(props: GamePartProps) {
  const { expeditionId, game } = props
  const page = useOwnPage()
  const layout = useExpeditionLayout()
  const { isMember, isTreasure, isPlaying, canEnter, canSettle, hasReport, hasTeam, isAhead } =
    standingIn(game)

  const { gameSidebarFlex, gameStageFlex } = isPlaying ? layout : FLEX_WITHOUT_MAP
  // The uneven shares are for members; for others a column gets flex 1. A narrow layout sets no
  // flex, so columns keep their natural height.
  const column = (flex: number) => [styles.column, layout.wide && { flex: isMember ? flex : 1 }]
  const sidebar = (hasTeam || canEnter) && (
    <View key="sidebar" style={column(gameSidebarFlex)}>
      <GameSidebar {...props} />
    </View>
  )
  // Someone outside the game gets a stage only if there is something to settle, report or explain;
  // otherwise the sidebar stands alone.
  const hasStage =
    isMember || canSettle || hasReport || game.status === "expired" || game.status === "cancelled"
  const mainStage = hasStage && (
    <View key="main" style={column(gameStageFlex)}>
      <MainStage {...props} />
    </View>
  )

  // While playing, the stage comes first. The keys let React move the two columns when the order
  // flips, so their state is kept. The start time is blanked once the game is no longer ahead,
  // which drops that line from the theme panel.
  return (
    <>
      <ThemePanel theme={game.theme} startAt={isAhead ? game.startAt : ""} />
      {game.isUserAuthored && game.viewerIsAuthor === false && (
        <UgcContentActions
          targetType="expedition"
          targetId={game.id}
          refreshes={[expeditionQuery(expeditionId), EXPEDITION_LISTS, EXPEDITION_LOBBIES]}
          onHandled={() => page.whenUncovered(() => returnToPage("/expedition"))}
          style={styles.safety}
        />
      )}
      {!isTreasure && (
        <EmptyState
          title="该玩法暂未开放"
          note="校园追踪战尚未完成位置隐私与胜负规则验收，当前不可报名、开局或共享位置。请回到「校园寻宝内测」选择寻宝局。"
        />
      )}
      <View style={[{ gap: layout.gap }, layout.wide && styles.sideBySide]}>
        {isPlaying ? [mainStage, sidebar] : [sidebar, mainStage]}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  safety: { justifyContent: "flex-end", marginVertical: -14 },
  sideBySide: { flexDirection: "row", alignItems: "flex-start" },
  column: { gap: 12, minWidth: 0 },
})
