import { type GalaPhase, galaPhaseMax } from "@/core/gala/clock"

export type GalaRoute = "match" | "bottle" | "aid" | "codex"

export const ROUTE_ANCHORS = {
  match: "gala-pre-match",
  bottle: "gala-bottle",
  aid: "gala-aid",
  codex: "gala-codex",
} as const satisfies Record<GalaRoute, string>

type Home = {
  /** The tabs that hold it. */
  tabs: readonly GalaPhase[]
  route?: GalaRoute
  /** It is there also while its tab has not opened yet. */
  inPreview?: boolean
  /** A jump keeps its tab past the end of the phase: the host may still be drawing, or a guest writing. */
  pins?: boolean
  /** Where the jump ends when it draws nothing: the first of these that is on the page. */
  otherwise?: readonly string[]
}

const EVERY_TAB = ["before", "live", "after"] as const
const onRoute = (route: GalaRoute): Home => ({
  tabs: ["before"],
  route,
  otherwise: ["gala-flow-before-signal"],
})
const LIVE_SYSTEMS: Home = {
  tabs: ["live"],
  inPreview: true,
  pins: true,
  otherwise: ["gala-flow-live-now", "gala-flow-live-rehearsal"],
}

/** Where each element that a jump leads to is found. */
const ANCHOR_HOMES = {
  "gala-wall": { tabs: EVERY_TAB, inPreview: true },
  "gala-ticket": {
    tabs: ["before", "live"],
    otherwise: ["gala-flow-before-identity", "gala-flow-live-meet"],
  },
  "gala-greetings": {
    tabs: EVERY_TAB,
    otherwise: ["gala-flow-before-response", "gala-flow-live-meet", "gala-flow-after-follow"],
  },
  // On the night the card stands among the live steps too.
  "gala-pre-match": {
    tabs: ["before", "live"],
    route: "match",
    otherwise: ["gala-flow-before-signal", "gala-flow-live-meet"],
  },
  "gala-bottle": onRoute("bottle"),
  "gala-aid": onRoute("aid"),
  "gala-codex": onRoute("codex"),
  "gala-message-wall": LIVE_SYSTEMS,
  "gala-live-systems": LIVE_SYSTEMS,
  "gala-auction": {
    tabs: EVERY_TAB,
    otherwise: ["gala-flow-before-community", "gala-flow-live-now", "gala-flow-after-archive"],
  },
  "gala-edges": {
    tabs: ["live", "after"],
    otherwise: ["gala-flow-live-capture", "gala-flow-after-follow", "gala-wall"],
  },
  "gala-flow-before-identity": { tabs: ["before"] },
  "gala-flow-before-signal": { tabs: ["before"] },
  "gala-flow-before-response": { tabs: ["before"] },
  "gala-flow-before-relationship": { tabs: ["before"] },
  "gala-flow-live-meet": { tabs: ["live"] },
  "gala-flow-live-capture": { tabs: ["live"] },
  "gala-flow-after-follow": { tabs: ["after"] },
  "gala-flow-after-relationship": { tabs: ["after"] },
} satisfies Record<string, Home>

export type GalaAnchor = keyof typeof ANCHOR_HOMES

/** Where the address's `focus` leads. */
export const FOCUS_ANCHORS: Record<string, GalaAnchor> = {
  bottle: "gala-bottle",
  auction: "gala-auction",
  "live-systems": "gala-live-systems",
  message: "gala-message-wall",
  wall: "gala-wall",
  followups: "gala-edges",
}

export const homeOf = (anchor: GalaAnchor): Home => ANCHOR_HOMES[anchor]

export const hasOpened = (tab: GalaPhase, phase: GalaPhase): boolean => galaPhaseMax(tab, phase) === phase

/** The viewed tab where that holds the anchor, else the latest that does; the viewed one again where none does yet. */
export function tabHolding(anchor: GalaAnchor, viewing: GalaPhase, phase: GalaPhase): GalaPhase {
  const { tabs, inPreview } = homeOf(anchor)
  const holders = tabs.filter((tab) => inPreview || hasOpened(tab, phase))
  return holders.includes(viewing) ? viewing : (holders.at(-1) ?? viewing)
}
