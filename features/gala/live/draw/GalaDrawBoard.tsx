/*
 * Lists the raffle rounds drawn so far, in the reverse of the order they arrive, and tells the
 * viewer if one of them is theirs. Rounds come from the preview or from `useDraws`, which reads by
 * itself; the refresh and retry buttons call that same `read`. What stands above the rows depends
 * on two things, whether there is a list and whether the last read failed: a failure with a list
 * adds a warning and keeps the rows, a failure without one offers a retry.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { events, track } from "@/core/telemetry/track"
import { LoadingLine } from "@/ui/LoadingLine"
import { ClassDot } from "../../look/ClassDot"
import { FailureLine } from "../../look/FailureLine"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { LINE } from "../../look/palette"
import { SectionHead } from "../../look/SectionHead"
import { Wrap } from "../../look/Wrap"
import type { GalaDraw } from "../../records/draws"
import { wallErrorCopy } from "../../request/errorCopy"
import { useDraws } from "./useDraws"
import { useDrawText } from "./useDrawText"

/**
 * `line` fills the winner's banner and also borders the winner's own rows, so the two change
 * colour together.
 */
const WON = { line: "#9b1e26", ground: "#fdf3f1" }

type GalaDrawBoardProps = {
  pass: string
  phase: GalaPhase
  myTicketId: string | null
  /** Shown in place of the service's rounds. */
  previewDraws?: readonly GalaDraw[]
}

export function GalaDrawBoard({ pass, phase, myTicketId, previewDraws }: GalaDrawBoardProps) {
  const t = useDrawText()
  // A preview withholds the pass, which keeps the hook from reading or polling while samples are
  // shown.
  const { error, isPolling, read, ...served } = useDraws(previewDraws ? undefined : pass, phase)
  const [isRefreshing, setIsRefreshing] = useState(false)
  // Has to come after the hooks, which React needs in the same order on every render. The board is
  // hidden before the event, but `useDraws` has already been called.
  if (phase === "before") return null

  const draws = previewDraws ?? served.draws
  // Without a ticket of their own, a viewer matches no round.
  const isMine = ({ ticketId }: GalaDraw) => !!myTicketId && ticketId === myTicketId
  // Used only for an empty list whose last read went well; the text may speak of automatic checks
  // only while there are any.
  const whenEmpty = isPolling ? "gala.draw.emptyPolling" : "gala.draw.emptyManual"

  // Tracked ahead of the read, so the event tells what the viewer had in front of them when they
  // pressed: whether there were rounds, and whether an error was showing.
  async function refresh(): Promise<void> {
    track(events.galaDrawRefresh, { phase, hadDraws: !!draws?.length, err: !!error })
    setIsRefreshing(true)
    await read()
    setIsRefreshing(false)
  }

  return (
    <GalaCard testID="gala-draw-board">
      <SectionHead
        title={t("gala.draw.title")}
        right={t(phase === "live" ? "gala.draw.subLive" : "gala.draw.subAfter")}
      />
      {draws?.some(isMine) && (
        <GalaCopy role="alert" variant="heading" tone="onBlue" centered style={styles.banner}>
          {t("gala.draw.youWon")}
        </GalaCopy>
      )}
      {!draws && !error && <LoadingLine inline text={t("gala.draw.loading")} />}
      {!draws && !!error && (
        <Wrap>
          <FailureLine>{wallErrorCopy(error)}</FailureLine>
          <GalaBtn label={t("gala.common.retry")} a11y={t("gala.draw.retryA11y")} onPress={read} />
        </Wrap>
      )}
      {draws && !!error && (
        <FailureLine>{t(draws.length > 0 ? "gala.draw.staleList" : "gala.draw.staleWarn")}</FailureLine>
      )}
      {draws?.length === 0 && <GalaCopy tone="dim">{t(error ? "gala.draw.emptyStale" : whenEmpty)}</GalaCopy>}
      {[...(draws ?? [])].reverse().map((draw) => (
        <DrawRow key={draw.round} draw={draw} isMine={isMine(draw)} />
      ))}
      {!previewDraws && (
        <GalaBtn
          label={t(isRefreshing ? "gala.draw.loading" : "gala.draw.refresh")}
          a11y={t("gala.draw.refreshA11y")}
          disabled={isRefreshing}
          onPress={refresh}
          style={styles.refresh}
        />
      )}
    </GalaCard>
  )
}

function DrawRow({ draw, isMine }: { draw: GalaDraw; isMine: boolean }) {
  const t = useDrawText()
  // `mine` follows `row`, so its border colour wins over the plain line.
  return (
    <Wrap style={[styles.row, isMine && styles.mine]}>
      <GalaCopy variant="meta" tone="gold">
        {t("gala.draw.round", { n: draw.round })}
      </GalaCopy>
      <ClassDot of={draw} />
      <View style={styles.name}>
        <GalaCopy variant="heading">{draw.name}</GalaCopy>
      </View>
      <GalaCopy variant="meta" tone="dim">{`${draw.classLabel} · NO.${draw.serial}`}</GalaCopy>
    </Wrap>
  )
}

const styles = StyleSheet.create({
  banner: { padding: 12, borderRadius: 6, backgroundColor: WON.line },
  row: { paddingHorizontal: 12, paddingVertical: 10, borderWidth: 1, borderColor: LINE, borderRadius: 6 },
  mine: { borderColor: WON.line, backgroundColor: WON.ground },
  name: { flexGrow: 1, flexShrink: 1 },
  refresh: { alignSelf: "flex-start" },
})
