/*
 * Lists the auction's lots and adds lines for loading, failure, emptiness and lots kept back.
 * Until there is a board, `FirstLoad` takes the place of the list; with a board present, an error
 * only adds a stale notice above the lots. Refresh and retry both go through the `read` of the
 * same `auction` object, so new lots arrive by way of that object and not through state held here.
 */
import { type ReactNode, useState } from "react"
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { FailureLine } from "../../look/FailureLine"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCopy } from "../../look/GalaCopy"
import { GALA_WIDE } from "../../look/palette"
import { useIsBelow } from "../../look/useIsBelow"
import { Wrap } from "../../look/Wrap"
import { wallErrorCopy } from "../../request/errorCopy"
import { useAuctionText } from "./auctionText"
import type { GalaAuctionItem } from "./board"
import { trackAuctionAction } from "./itemRequests"
import { SampleTag } from "./SampleTag"
import type { AuctionBoard } from "./useAuctionBoard"

type LotListProps = {
  auction: AuctionBoard
  phase: GalaPhase
  preview: boolean
  onCollapse: () => void
  /**
   * Called during this list's own render, outside the `ErrorCatcher` around each item, so it
   * should return elements and leave work that may throw to the components in them.
   */
  children: (item: GalaAuctionItem) => ReactNode
}

export function LotList({ auction, phase, preview, onCollapse, children }: LotListProps) {
  const t = useAuctionText()
  const isNarrow = useIsBelow(GALA_WIDE)
  const { board, error, items, settled, read } = auction
  // Without a board these fall back to 0 and an empty list, so the conditions below need no check
  // of their own for it.
  const { count = 0, titles = [] } = board?.reserved ?? {}

  function refresh(): void {
    trackAuctionAction("refresh")
    void read()
  }

  function collapse(): void {
    trackAuctionAction("collapse")
    onCollapse()
  }

  return (
    <>
      {!board && <FirstLoad error={error} read={read} />}
      {board && !!error && <FailureLine>{t("gala.auction.stale")}</FailureLine>}
      {preview && <SampleTag />}
      {board && items.length === 0 && count === 0 && (
        <GalaCopy tone="dim">
          {t(phase === "before" ? "gala.auction.emptyBefore" : "gala.auction.emptyLive")}
        </GalaCopy>
      )}
      {items.length > 0 && (
        <View role="list" style={styles.lots}>
          {items.map((item) => (
            <View key={item.id} role="listitem" style={isNarrow ? styles.whole : styles.half}>
              <ErrorCatcher resetKey={item.id}>{children(item)}</ErrorCatcher>
            </View>
          ))}
        </View>
      )}
      {settled && count > 0 && (
        <GalaCopy variant="small" tone="dim">
          {t(titles.length > 0 ? "gala.auction.reservedWithTitles" : "gala.auction.reserved", {
            n: count,
            titles: titles.join(t("gala.auction.titleSeparator")),
          })}
        </GalaCopy>
      )}
      {!preview && (
        <Wrap>
          <GalaBtn label={t("gala.auction.refresh")} a11y={t("gala.auction.refreshA11y")} onPress={refresh} />
          <GalaBtn
            label={t("gala.auction.collapse")}
            a11y={t("gala.auction.collapseA11y")}
            onPress={collapse}
          />
        </Wrap>
      )}
    </>
  )
}

/** Stands in for the list until a board has come. */
function FirstLoad({ error, read }: Pick<AuctionBoard, "error" | "read">) {
  const t = useAuctionText()
  const [isRetrying, setIsRetrying] = useState(false)

  // The flag puts the loading text in place of the button while the read runs, so a second tap
  // cannot start another one meanwhile.
  async function retry(): Promise<void> {
    setIsRetrying(true)
    await read()
    setIsRetrying(false)
  }

  if (!error || isRetrying) return <GalaCopy tone="dim">{t("gala.auction.loading")}</GalaCopy>
  return (
    <Wrap>
      <FailureLine>{wallErrorCopy(error)}</FailureLine>
      <GalaBtn label={t("gala.common.retry")} a11y={t("gala.auction.retryA11y")} onPress={retry} />
    </Wrap>
  )
}

/**
 * Two halves of 49.4% leave 1.2% of the row, which `space-between` turns into the gap between the
 * columns.
 */
const styles = StyleSheet.create({
  lots: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 12 },
  whole: { width: "100%" },
  half: { width: "49.4%" },
})
