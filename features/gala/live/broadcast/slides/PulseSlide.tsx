/*
 * Draws the gala's pulse slide: the headline and auction figures on one side, the count of people
 * aboard and a scan card on the other. The parent passes in the records and `now`, and nothing
 * here reads or ticks by itself, so the slide is as fresh as its last render. `PulseSlide` works
 * out the settled wording and the bar's percentage, then hands phase, board and clock on to
 * `MetaRail`, which settles again from the same `now`, so headline and rail switch in one render.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { ProgressBar } from "@/ui/ProgressBar"
import { GOLD, ZUR_RED } from "../../../look/palette"
import type { GalaDraw } from "../../../records/draws"
import type { GalaWall } from "../../../records/wall"
import { isAuctionSettled } from "../../auction/bidRules"
import { type ScreenInk, ScreenText } from "../ScreenText"
import { galaBroadcastCountdown, type PublicBoard } from "../slideList"
import { useBroadcastText } from "../useBroadcastText"
import { MessageScanCard } from "./ScanCards"
import { SlideEyebrow } from "./SlideEyebrow"
import { slideStyles as slide } from "./slideStyles"

/**
 * Looked up by phase and put on screen as it stands, without `t`, so these words are the same in
 * both languages.
 */
const MODES = { before: "REHEARSAL", live: "LIVE", after: "REPLAY" }

type MetaRailProps = { phase: GalaPhase; board: PublicBoard | undefined; now: number }
type PulseSlideProps = MetaRailProps & { wall: Pick<GalaWall, "lit" | "total">; draws: readonly GalaDraw[] }

export function PulseSlide({ wall: { lit, total }, board, phase, now, draws }: PulseSlideProps) {
  const t = useBroadcastText()
  // Becomes the tail of two text keys: `hero` turns into `heroSettled` and `heroBody` into
  // `heroBodySettled`. Both forms of each must stay in the text table.
  const settled = isAuctionSettled(board, now) ? "Settled" : ""
  // A total of 0 gives 0 instead of a division by zero. 37 of 80 is 46.25, drawn as 46; 120 of 100
  // is held at 100, while the figures above the bar still read 120 / 100.
  const percent = total > 0 ? Math.min(100, Math.round((lit / total) * 100)) : 0
  return (
    <View style={slide.columns}>
      <View style={slide.main}>
        <SlideEyebrow
          dot={phase === "live" ? ZUR_RED : GOLD}
        >{`${MODES[phase]} / GALA CONTROL`}</SlideEyebrow>
        <ScreenText kind="hero">{t(`gala.broadcast.hero${settled}`)}</ScreenText>
        <ScreenText kind="body" ink="muted">
          {t(`gala.broadcast.heroBody${settled}`)}
        </ScreenText>
        <MetaRail phase={phase} board={board} now={now} />
      </View>
      <View style={[slide.side, slide.panel]}>
        <View style={styles.count}>
          <ScreenText kind="line" ink="gold">
            {t("gala.broadcast.aboard")}
          </ScreenText>
          <View style={slide.baseline}>
            <ScreenText kind="giant">{lit}</ScreenText>
            <ScreenText kind="figure" ink="muted">{`/ ${total}`}</ScreenText>
          </View>
          <ProgressBar label={t("gala.broadcast.aboard")} percent={percent} color={ZUR_RED} onDark />
          <ScreenText kind="body" ink="muted">
            {t("gala.broadcast.drawRounds", { n: draws.length })}
          </ScreenText>
        </View>
        <MessageScanCard compact />
      </View>
    </View>
  )
}

function MetaRail({ phase, board, now }: MetaRailProps) {
  const t = useBroadcastText()
  // Until a board has arrived, both counts show 0.
  const items = board?.items ?? []
  // A rehearsal shows a word in place of the countdown. This value is used only while the auction
  // is unsettled; a settled one shows its status instead, whatever the phase.
  const left =
    phase === "before"
      ? t("gala.broadcast.rehearsal")
      : galaBroadcastCountdown(now, board?.endsAt ?? undefined)
  return (
    <View style={[slide.ruled, styles.rail]}>
      <Figure label={t("gala.broadcast.lots")} value={items.length} />
      <Figure label={t("gala.broadcast.withBids")} value={items.filter(({ leader }) => leader).length} />
      {isAuctionSettled(board, now) ? (
        <Figure label={t("gala.broadcast.status")} value={t("gala.broadcast.settled")} ink="gold" />
      ) : (
        <Figure label={t("gala.broadcast.toGavel")} value={left} />
      )}
    </View>
  )
}

function Figure({ label, value, ink }: { label: string; value: string | number; ink?: ScreenInk }) {
  return (
    <View style={styles.figure}>
      <ScreenText kind="body" ink="muted">
        {label}
      </ScreenText>
      <ScreenText kind="figure" ink={ink}>
        {value}
      </ScreenText>
    </View>
  )
}

const styles = StyleSheet.create({
  count: { gap: 14 },
  rail: { flexDirection: "row", gap: 20, marginTop: 14, paddingTop: 20 },
  figure: { flexGrow: 1 },
})
