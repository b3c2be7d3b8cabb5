/*
 * Checks in which tab a jump to an anchor ends, given the viewed tab and the running phase.
 */
import { tabHolding } from "./anchors"

// In the phase before, `gala-live-systems` still leads to live because it also stands in the
// preview, while `gala-edges` has no open tab yet and stays where the member is.
test.each([
  ["gala-bottle", "after", "after", "before"],
  ["gala-pre-match", "live", "live", "live"],
  ["gala-pre-match", "before", "live", "before"],
  ["gala-edges", "before", "after", "after"],
  ["gala-edges", "live", "after", "live"],
  ["gala-edges", "before", "before", "before"],
  ["gala-auction", "after", "live", "live"],
  ["gala-live-systems", "before", "before", "live"],
  ["gala-wall", "live", "live", "live"],
] as const)("%s, from the tab %s in the phase %s, is shown in the tab %s", (anchor, viewing, phase, tab) => {
  expect(tabHolding(anchor, viewing, phase)).toBe(tab)
})
