/*
 * Starts from an input without objections and changes a few fields for each row. Where a row
 * raises two objections, the expected reason pins which is named first.
 */
import { decideWebPushNudge, type WebPushNudgeInput } from "./decideWebPushNudge"

const DAY_MS = 86_400_000
const NOW = 1_800_000_000_000
const READY: WebPushNudgeInput = {
  platformWeb: true,
  supported: true,
  configured: true,
  signedIn: true,
  permission: "default",
  enabledLocally: false,
  armed: true,
  dismissCount: 0,
  lastDismissAt: 0,
  now: NOW,
}

// The cooldown is 14 days, so 13 still hold the offer back and 15 don't. Two dismissals end it
// however long ago they were.
test.each<[Partial<WebPushNudgeInput>, string]>([
  [{}, "show"],
  [{ platformWeb: false, supported: false }, "native"],
  [{ configured: false, signedIn: false }, "not-configured"],
  [{ permission: "granted", enabledLocally: true }, "granted"],
  [{ armed: false, dismissCount: 2 }, "not-armed"],
  [{ dismissCount: 2, lastDismissAt: NOW - 99 * DAY_MS }, "dismissed-enough"],
  [{ dismissCount: 1, lastDismissAt: NOW - 13 * DAY_MS }, "cooldown"],
  [{ dismissCount: 1, lastDismissAt: NOW - 15 * DAY_MS }, "show"],
])("an offer of notices in the browser, %j: %s", (change, reason) => {
  expect(decideWebPushNudge({ ...READY, ...change })).toEqual({ show: reason === "show", reason })
})
