/*
 * Draws the game's map together with the sharing buttons, the privacy caption and one line for
 * trouble. The sharing store decides everything about presence: once it holds a position, the
 * teammates' points are polled and handed to the map, and when the position goes, both stop at
 * once. The campus and the screen's shape set the map's look and starting zoom.
 */
import { useQuery } from "@tanstack/react-query"
import { useSyncExternalStore } from "react"
import { StyleSheet } from "react-native"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { Notice } from "@/ui/Notice"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ExpeditionMap } from "../map/ExpeditionMap"
import { useExpeditionLayout } from "../parts/useExpeditionLayout"
import type { ExpeditionDetail } from "../records/detail"
import { presenceQuery } from "../records/gameQueries"
import { isUprightPhone } from "../rules/layout"
import { campusTone } from "../rules/vocabulary"
import type { PositionSharing } from "./positionSharing"
import { SharingButtons } from "./SharingButtons"

const POLL_MS = 5_000
/**
 * Used when the game carries no radius of its own; a radius of 0 would be kept, since only null
 * and undefined fall through.
 */
const DEFAULT_RANGE_M = 120
const PHONE_ZOOM = 1.6

type MapStageProps = { expeditionId: string; game: ExpeditionDetail; sharing: PositionSharing }

/** The map with the switch for sharing. A member sees teammates only while they share their own position. */
export function MapStage({ expeditionId, game, sharing }: MapStageProps) {
  const layout = useExpeditionLayout()
  // The zoom is also part of the map's key below, with the campus, as in "zur 1.6". When either
  // changes, React mounts a new map, so a starting value takes effect instead of being ignored by
  // the old one.
  const initialZoom = isUprightPhone(useResponsiveWidth()) ? PHONE_ZOOM : 1
  const state = useSyncExternalStore(sharing.subscribe, sharing.getSnapshot)
  const isSharing = state.position !== undefined
  const refetchInterval = useIdlePolling(POLL_MS, { enabled: isSharing })
  // `enabled` and `refetchInterval` come after the spread so that they win over the query's own
  // options. Without the position check, a member who shares nothing would still fetch teammates.
  const presence = useQuery({ ...presenceQuery(expeditionId), enabled: isSharing, refetchInterval })
  const campus = game.campus || "zur"
  // A failed read must not look like an empty team, so it gets its own words. A note from the
  // sharing itself takes precedence over it in the notice.
  const unread = isSharing && presence.isError ? "队友当前点暂未读到；地图不会伪装成“无人在线”" : undefined

  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.content}>
      <ExpeditionMap
        key={`${campus} ${initialZoom}`}
        points={game.points}
        myPos={state.position}
        teammates={isSharing ? presence.data : undefined}
        presenceReady={isSharing && presence.isSuccess}
        radiusM={game.radiusM ?? DEFAULT_RANGE_M}
        campus={campus}
        stageHeight={layout.gameMapViewportHeight}
        stageWidthHint={layout.gameMapViewportWidth}
        initialZoom={initialZoom}
      />
      <SharingButtons sharing={sharing} tone={campusTone(campus)} />
      <Text variant="caption" tone="dim">
        逐局授权 · 仅本队成员可见当前点 · 约 5 秒更新 · 可随时关闭 · 不显示对手、不画轨迹；旧点最多 120
        秒自动失效。
      </Text>
      <Notice tone="danger" text={state.note ?? unread} />
    </PaperPanel>
  )
}

const styles = StyleSheet.create({ content: { gap: 10, padding: 12 } })
