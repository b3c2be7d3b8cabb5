/*
 * Picks the component for the current slide and gives it the records it needs. It holds the clock
 * for them all: `now` is renewed each second, and the settled state of the auction is worked out
 * from it here, so lot and board slides change over without waiting for a new read. The pulse
 * slide takes `now` itself, as it also shows a countdown.
 */
import type { GalaPhase } from "@/core/gala/clock"
import { useNow } from "@/ui/useNow"
import type { GalaWall } from "../../../records/wall"
import { isAuctionSettled } from "../../auction/bidRules"
import type { GalaBroadcastSlide } from "../slideList"
import type { BroadcastRecords } from "../useBroadcastRecords"
import { ActivitySlide } from "./ActivitySlide"
import { BoardSlide } from "./BoardSlide"
import { DrawSlide } from "./DrawSlide"
import { LotSlide } from "./LotSlide"
import { MessageInviteSlide } from "./MessageInviteSlide"
import { PulseSlide } from "./PulseSlide"
import { VoiceSlide } from "./VoiceSlide"

type SlideProps = {
  slide: GalaBroadcastSlide
  records: BroadcastRecords
  wall: GalaWall
  phase: GalaPhase
  narrow: boolean
}

/** The clock ticks here, so that a second draws nothing anew but the slide. */
export function Slide({ slide, records, wall, phase, narrow }: SlideProps) {
  const { board, draws, payload, feedFailed } = records
  const now = useNow(1_000)
  const settled = isAuctionSettled(board, now)
  switch (slide.kind) {
    // With 40 on the wall and 130 in the feed's stats, a live slide shows 130. It shows 40 before
    // the event, and also later for as long as the feed has brought no stats.
    case "pulse": {
      // The wall was read when the page opened, hours ago; the feed counts on. A rehearsal's feed is made up.
      const aboard = (phase !== "before" && payload?.stats) || wall
      return <PulseSlide wall={aboard} board={board} phase={phase} now={now} draws={draws} />
    }
    case "message":
      return <MessageInviteSlide phase={phase} narrow={narrow} />
    case "activity":
      return <ActivitySlide payload={payload} failed={feedFailed} narrow={narrow} />
    case "voice":
      return (
        <VoiceSlide message={slide.message} position={slide.position} total={slide.total} narrow={narrow} />
      )
    case "lot":
      return <LotSlide item={slide.item} position={slide.position} total={slide.total} settled={settled} />
    case "board":
      return <BoardSlide board={board} settled={settled} />
    case "draw":
      return <DrawSlide draws={draws} />
  }
}
