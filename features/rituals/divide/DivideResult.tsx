/*
 * Shows the settled divide and offers a poster of the member's stances. The result is drawn at
 * once by RevealBody; the poster's data is fetched when the button is pressed, and the page opens
 * after that succeeds.
 */
import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { stanceSpectrumQuery } from "@/core/queries/stanceSpectrum"
import { track } from "@/core/telemetry/track"
import { stancePosterPage } from "@/features/posters/stancePosterPage"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { FadeIn } from "../daily/FadeIn"
import { DIVIDE_TEXTS } from "./divideTexts"
import { RevealBody } from "./RevealBody"
import type { Settled } from "./sendTake"

/**
 * `already` serves the line above the result and is split off, so that the rest can be spread into
 * RevealBody.
 */
export function DivideResult({ result: { already, ...result } }: { result: Settled }) {
  const t = useOwnTexts(DIVIDE_TEXTS)
  const cache = useQueryClient()
  // A read run through useWrite, which gives the button its running state and a message on
  // failure.
  const openSpectrumPoster = useWrite({
    // A stale time of 0 passes over a cached spectrum, which may lack the side just taken.
    send: () => cache.fetchQuery({ ...stanceSpectrumQuery(), staleTime: 0, retry: false }),
    failed: () => t.posterFailed,
    onDone: (spectrum) => {
      track("stance_spectrum_open", { answered: spectrum.answered, rareCount: spectrum.rareCount })
      // An `answered` of 0 falls back to the number of entries: 0 with 4 entries opens the poster
      // with 4, while the event above still records 0.
      openPage(stancePosterPage({ ...spectrum, answered: spectrum.answered || spectrum.spectrum.length }))
    },
  })
  const isPreparing = openSpectrumPoster.isRunning
  return (
    <FadeIn ms={320} style={styles.result}>
      {already && (
        <Text variant="caption" tone="dim">
          {t.already}
        </Text>
      )}
      <RevealBody {...result} />
      <Button
        label={isPreparing ? t.preparingPoster : `◈ ${t.poster}`}
        busy={isPreparing}
        onPress={openSpectrumPoster.run}
        style={[styles.poster, isPreparing && styles.preparing]}
      />
    </FadeIn>
  )
}

const styles = StyleSheet.create({
  result: { gap: 12 },
  poster: { minHeight: 46 },
  preparing: { opacity: 0.6 },
})
