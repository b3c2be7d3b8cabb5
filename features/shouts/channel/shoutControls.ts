/*
 * Works out from a shout's state, and from the tab it stands on, what its card may offer. Both
 * functions are pure and don't call each other; drawing the buttons and sending the writes is left
 * to the callers.
 */
import { resolveDeedScene } from "@/core/deeds/deedScene"
import type { Shout } from "@/core/queries/shouts"
import type { ShoutTab } from "./segments"

export type ShoutControl = "catch" | "join" | "withdraw" | "close" | "group" | "thread" | "restore"

/** A campus visit stays within the app. */
export const canBoost = ({ status, type }: Shout, tab: ShoutTab): boolean =>
  tab !== "claimed-by-me" && status === "open" && type !== "campus"

/** The buttons at the right of a shout's card, in their order. */
export function shoutControls(shout: Shout, tab: ShoutTab, isOwn: boolean): ShoutControl[] {
  const { groupMode, status, memberCount, podId, dmId } = shout
  if (tab === "open") return isOwn ? [] : [groupMode ? "join" : "catch"]

  const isCatcher = tab === "claimed-by-me"
  const controls: ShoutControl[] = []
  // A group with one member has nobody to keep together: a `memberCount` of 1 gives `withdraw`, 2
  // gives `close`.
  if (!isCatcher && status === "open") controls.push(groupMode && memberCount > 1 ? "close" : "withdraw")
  if (groupMode) {
    // Once the shout is cancelled its author loses this button, but a catcher keeps it.
    if (podId && (isCatcher || status !== "cancelled")) controls.push("group")
  } else if (dmId) {
    // `restore` is reached only without a `dmId`, so it never stands beside `thread`.
    if (isCatcher || status === "claimed") controls.push("thread")
  } else if (status === "claimed" && resolveDeedScene(shout)) controls.push("restore")
  return controls
}
