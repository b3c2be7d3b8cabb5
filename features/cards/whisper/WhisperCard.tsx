/*
 * Draws the whisper card: the rule, a button that opens the compose page, and the member's
 * whispers as rows. The list comes from `whispersQuery`, loses its hidden items and is then cut to
 * a fixed length. Pressing reveal on a row runs the single `reveal` write that belongs to the
 * card, which sends the whisper's id, refreshes the list and words its result by the answer.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import * as v from "valibot"
import { putAction } from "@/core/api/actions"
import { failureText } from "@/core/failureText"
import { whispersQuery } from "@/core/queries/whispers"
import { useIsHidden } from "@/ui/hiddenItems"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardWrite } from "../kit/cardState"
import { MBtn, MCard, MKicker } from "../kit/maritime"
import { WhisperRow } from "./WhisperRow"
import { WHISPER_TEXTS } from "./whisperTexts"

const MOST_SHOWN = 8

/**
 * Matches when `unlocked` is exactly true. An answer of any other shape gets the one-sided wording
 * instead of raising an error.
 */
const BothRevealedSchema = v.object({ unlocked: v.literal(true) })

/** The rule of whispers, the way to write one, and the member's own with their reveal. */
export function WhisperCardImpl({ query }: { query?: string }) {
  const t = useOwnTexts(WHISPER_TEXTS)
  const read = useQuery(whispersQuery())
  const isHidden = useIsHidden()
  // One write serves all rows, and its `isRunning` goes to each of them, so a reveal under way
  // disables the other rows' reveal buttons too.
  const reveal = useCardWrite("reveal", {
    send: (id: string) => putAction("/api/whisper", { id }),
    refreshes: [whispersQuery()],
    waitsForRefresh: true,
    done: (answer) => (v.is(BothRevealedSchema, answer) ? t.bothRevealed : t.oneRevealed),
    failed: (error) => t.revealFailed(failureText(error, t.later)),
  })
  // Hidden items go before the cut, so the next one moves up: of 10 whispers with 1 hidden, 8 of
  // the remaining 9 are shown. The result is undefined until data arrives, which keeps "not
  // loaded" apart from an empty list; the empty text also appears when every whisper is hidden.
  const shown = read.data?.items.filter(({ id }) => !isHidden("whisper", id)).slice(0, MOST_SHOWN)

  return (
    <MCard tall contentStyle={styles.content}>
      <MKicker>{t.kicker}</MKicker>
      {!!query && <Text variant="heading">{`"${query}"`}</Text>}
      <Text variant="caption" tone="dim">
        {t.rule}
      </Text>
      <MBtn primary full label={t.write} onPress={() => openPage("/whisper-compose")} />
      {!shown && <CardNotLoaded read={read} failed={t.loadFailed} />}
      {shown?.length === 0 && (
        <Text variant="small" tone="dim">
          {t.empty}
        </Text>
      )}
      {shown?.map((whisper) => (
        <WhisperRow
          key={whisper.id}
          whisper={whisper}
          isWaiting={reveal.isRunning}
          onReveal={() => reveal.run(whisper.id)}
        />
      ))}
    </MCard>
  )
}

const styles = StyleSheet.create({ content: { gap: 10 } })
