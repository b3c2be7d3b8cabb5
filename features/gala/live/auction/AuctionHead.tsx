/*
 * Draws the top of the auction panel: the title with its state tag and countdown, and separately
 * the member's shell balance. Both components keep no state and show what the panel passes in, so
 * the countdown moves only when a new `now` arrives.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { MINUTE_MS } from "@/core/shanghaiTime"
import { FONT } from "@/ui/fonts"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "./auctionText"
import { GALA_AUCTION_END_AT } from "./bidRules"

/**
 * With more time left than this, the tag alone speaks of the end.
 */
const COUNTS_DOWN_FROM_MINUTES = 60

/**
 * `phase` and `settled` are separate inputs: the countdown needs the live phase and a board that
 * is not settled yet.
 */
export function AuctionHead({ phase, now, settled }: { phase: GalaPhase; now: number; settled: boolean }) {
  const t = useAuctionText()
  // Rounded up, so 90 seconds left read as 2 minutes, and the last started minute still reads as
  // 1.
  const minutesLeft = Math.ceil((GALA_AUCTION_END_AT - now) / MINUTE_MS)
  return (
    <View style={styles.head}>
      <Wrap>
        <GalaCopy role="heading" aria-level={3} variant="title">
          {t("gala.auction.title")}
        </GalaCopy>
        <GalaTag
          tone={!settled ? "now" : "state"}
          label={t(settled ? "gala.auction.pillSettled" : "gala.auction.pillEnds")}
        />
        {phase === "live" && !settled && minutesLeft <= COUNTS_DOWN_FROM_MINUTES && (
          <GalaCopy variant="meta" tone="red" bold>
            {t("gala.auction.minutesLeft", { n: minutesLeft })}
          </GalaCopy>
        )}
      </Wrap>
      <View>
        <GalaCopy>{t("gala.auction.truth1")}</GalaCopy>
        <GalaCopy variant="small" tone="dim">
          {t("gala.auction.truth2")}
        </GalaCopy>
      </View>
    </View>
  )
}

/** Without `shells`, how to come by some. */
export function ShellBalance({ shells }: { shells: number | undefined }) {
  const t = useAuctionText()
  // Only undefined leads here; a balance of 0 is a real balance and is shown as a number.
  if (shells === undefined) return <GalaCopy tone="blue">{t("gala.auction.needTicket")}</GalaCopy>
  return (
    <View style={styles.balance}>
      <GalaCopy testID="auction-balance" variant="display" tone="blue" style={styles.shells}>
        {shells}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim" style={styles.unit}>
        {t("gala.auction.balance")}
      </GalaCopy>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { gap: 8 },
  balance: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  shells: { fontFamily: FONT.mono },
  unit: { flexShrink: 1 },
})
