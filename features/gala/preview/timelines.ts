import { GALA_AFTER_FROM, GALA_LIVE_FROM } from "@/core/gala/clock"
import { GALA_AUCTION_AT, GALA_CARDS_AT, GALA_SEAL_AT, galaAnniversaryAt } from "@/core/gala/programmeTimes"
import { HOUR_MS } from "@/core/shanghaiTime"
import { galaPreviewDate, galaPreviewTime, galaPreviewYMD } from "../plans/galaTimes"
import { GALA_ROSTER_TOTAL } from "../records/classes"

/** What a phase will bring. An entry without `when` lasts all night. */
export const TIMELINES = {
  live: [
    { key: "live.doors", when: galaPreviewTime(GALA_LIVE_FROM) },
    { key: "live.cards", when: galaPreviewTime(GALA_CARDS_AT) },
    { key: "live.gavel", when: galaPreviewTime(GALA_AUCTION_AT) },
    { key: "live.petals", when: undefined },
  ],
  after: [
    { key: "after.coffee", when: galaPreviewTime(GALA_AFTER_FROM) },
    { key: "after.seal", when: galaPreviewDate(GALA_SEAL_AT) },
    { key: "after.capsule", when: galaPreviewYMD(galaAnniversaryAt()) },
  ],
} as const

/** The figures that the entries' texts name: the guests, and the auction's hours. */
export const TIMELINE_FIGURES = { n: GALA_ROSTER_TOTAL, h: (GALA_AFTER_FROM - GALA_AUCTION_AT) / HOUR_MS }
