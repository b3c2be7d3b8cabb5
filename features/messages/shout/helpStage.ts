import { resolveDeedScene } from "@/core/deeds/deedScene"
import type { DmShoutDetail } from "./shoutDetail"

export type HelpStage = "unrecorded" | "waiting" | "asked" | "counted"

/** What the viewer has to do with a shout's help record; null where there is nothing to show them. */
export function helpStageOf({ item, deed, viewerRole }: DmShoutDetail): HelpStage | null {
  // A deed's shout is recorded on the deed's own page, and a group has no single helper.
  if (resolveDeedScene(item) || item.groupMode || !viewerRole) return null
  if (!deed) return item.status === "claimed" && viewerRole === "claimer" ? "unrecorded" : null
  if (deed.state === "disputed") return null
  if (deed.state === "confirmed" || item.status === "done") return "counted"
  if (deed.state === "pending") return viewerRole === "claimer" ? "waiting" : "asked"
  return viewerRole === "claimer" ? "unrecorded" : null
}
