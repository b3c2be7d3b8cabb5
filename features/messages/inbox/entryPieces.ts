import type { ComponentType } from "react"
import type { ChannelMatch } from "@/core/queries/channelMatches"
import type { InboxNotice } from "@/core/queries/inbox"
import type { PodSummary } from "@/core/queries/pods"
import type { UserKind } from "@/core/queries/portraitPct"

type NoticeProps = {
  item: InboxNotice
  userKind: UserKind | null
  onReadOne: (id: string) => void
  onUgcHandled: (id: string) => void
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
export const ENTRY_PIECES: Partial<EntryPieces> = {}
