import type { InboxNotice } from "@/core/queries/inbox"
import type { UserKind } from "@/core/queries/portraitPct"

export type NoticeProps = {
  item: InboxNotice
  userKind: UserKind | null
  /** For an effect: the notice can be seen from now on, until the returned cleanup. */
  onDrawn: (id: string) => () => void
  onReadOne: (id: string) => void
}
