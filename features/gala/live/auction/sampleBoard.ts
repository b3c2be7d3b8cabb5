import { LOT_IDEAS } from "../proposal/ideas"
import type { AuctionLookUp } from "./auctionText"
import type { GalaAuctionBoard } from "./board"

/** For the rehearsal: the form's ideas as lots, in nobody's name. */
export const sampleBoard = (t: AuctionLookUp): GalaAuctionBoard => ({
  items: LOT_IDEAS.map((idea) => ({
    id: `sample-${idea}`,
    title: t(`gala.auction.idea${idea}Title`),
    desc: t(`gala.auction.idea${idea}Desc`),
    startAt: 1,
    donor: null,
    leader: null,
    sold: null,
    released: false,
  })),
  settled: false,
  endsAt: null,
  reserved: { count: 0, titles: [] },
  mine: null,
})
