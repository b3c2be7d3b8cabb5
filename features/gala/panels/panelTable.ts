import type { ComponentType } from "react"
import type { GalaAnchor } from "../page/anchors"
import type { GalaPanelName, GalaPanelProps } from "./panelInputs"

type Panel<Name extends GalaPanelName> = {
  /** Fetches its component when it is first drawn. */
  load: () => Promise<ComponentType<GalaPanelProps<Name>>>
  /** The element id of its place, which the component must not repeat. */
  anchor?: GalaAnchor
  /** Slow to draw, and writes nothing itself: it follows a change of the page a moment after the rest. */
  lags?: true
}

/**
 * The sections that load on demand. One is put into the page by its line alone:
 *
 *     auction: { anchor: "gala-auction", load: async () => (await import("../live/auction/GalaAuction")).GalaAuction },
 *
 * Its props are made in `panelInputs.ts`, and its place is a `<GalaPanel>` in `page/steps/`.
 */
export const GALA_PANELS: { [Name in GalaPanelName]: Panel<Name> } = {
  systemProfileCard: {
    load: async () => (await import("../people/GalaSystemProfileCard")).GalaSystemProfileCard,
  },

  dailyMatch: {
    anchor: "gala-pre-match",
    load: async () => (await import("../people/GalaDailyMatch")).GalaDailyMatch,
  },

  greetedMe: {
    anchor: "gala-greetings",
    load: async () => (await import("../people/GalaGreetedMe")).GalaGreetedMe,
  },

  starMap: { lags: true, load: async () => (await import("../people/starMap/GalaStarMap")).GalaStarMap },

  codex: { anchor: "gala-codex", load: async () => (await import("../people/GalaCodex")).GalaCodex },

  personSpark: { load: async () => (await import("../people/GalaSpark")).GalaSpark },

  bottle: { anchor: "gala-bottle", load: async () => (await import("../live/GalaBottle")).GalaBottle },

  mutualAid: { anchor: "gala-aid", load: async () => (await import("../live/GalaMutualAid")).GalaMutualAid },

  auction: {
    anchor: "gala-auction",
    load: async () => (await import("../live/auction/GalaAuction")).GalaAuction,
  },

  drawBoard: { load: async () => (await import("../live/draw/GalaDrawBoard")).GalaDrawBoard },

  livePulse: { load: async () => (await import("../live/feed/GalaLivePulse")).GalaLivePulse },

  messageComposer: {
    anchor: "gala-message-wall",
    load: async () =>
      (await import("../live/messages/GalaBroadcastMessageComposer")).GalaBroadcastMessageComposer,
  },

  messageReview: {
    load: async () =>
      (await import("../live/messages/GalaBroadcastMessageReview")).GalaBroadcastMessageReview,
  },

  auctionReview: { load: async () => (await import("../live/proposal/GalaAuctionReview")).GalaAuctionReview },

  hostPanel: { load: async () => (await import("../live/draw/GalaHostPanel")).GalaHostPanel },

  broadcastLauncher: {
    load: async () => (await import("../live/broadcast/GalaBroadcastLauncher")).GalaBroadcastLauncher,
  },

  liveBroadcast: { load: async () => (await import("../live/broadcast/BigScreen")).BigScreen },
}
