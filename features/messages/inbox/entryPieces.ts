import { loadOnDemand } from "@/ui/LoadOnDemand"

const notice = loadOnDemand(async () => (await import("./notice/NoticeRow")).NoticeRow)
const recall = loadOnDemand(
  async () => (await import("./recall/ContextRelayRecallRow")).ContextRelayRecallRow,
)

/** So that the notices are there at the tap on their segment. */
export function preloadNotices(): void {
  void notice.preload()
  void recall.preload()
}

/** The pieces of the inbox that are loaded when first drawn. */
export const ENTRY_PIECES = {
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
