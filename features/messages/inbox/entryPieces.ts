import type { ComponentType } from "react"
import type { ChannelMatch } from "@/core/queries/channelMatches"
import type { PodSummary } from "@/core/queries/pods"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import type { NoticeProps } from "./noticeProps"

const notice = loadOnDemand(async () => (await import("./notice/NoticeRow")).NoticeRow)
const recall = loadOnDemand(
  async () => (await import("./recall/ContextRelayRecallRow")).ContextRelayRecallRow,
)

/** So that the notices are there at the tap on their segment. */
export function preloadNotices(): void {
  notice.preload()
  recall.preload()
}

type EntryPieces = {
  match: ComponentType<{ item: ChannelMatch }>
  pod: ComponentType<{ item: PodSummary }>
  notice: ComponentType<NoticeProps>
  /** A notice that asks whether a search may go on. */
  recall: ComponentType<NoticeProps>
  /** Stands above the list in every segment. */
  pendingReflections: ComponentType
}

/**
 * The pieces of the inbox that are loaded when first drawn, by
 * `match: loadOnDemand(async () => (await import("./match/MatchCourseCard")).MatchCourseCard)`.
 * What has no piece here isn't drawn.
 */
export const ENTRY_PIECES: Partial<EntryPieces> = {
  match: loadOnDemand(async () => (await import("./match/MatchEntry")).MatchEntry),
  pod: loadOnDemand(async () => (await import("./pod/PodRow")).PodRow),
  notice,
  recall,
  pendingReflections: loadOnDemand(
    async () =>
      (await import("@/features/reflections/PendingExplorationReflectionsPanel"))
        .PendingExplorationReflectionsPanel,
  ),
}
