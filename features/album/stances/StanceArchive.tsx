/*
 * Shows a card for each answered stance question with a summary line below, or an explanation with
 * one button when there are no cards to show. Cards, art themes and summary are all derived anew
 * from the query data on each render, so nothing here can drift from it. It brings no panel of its
 * own; heading and content are returned side by side for the caller to place.
 */
import { DIM_CARD_ASPECT_RATIO } from "@/features/persona/personaCardArt"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { AlbumCardGrid } from "../parts/AlbumCardGrid"
import { PillButton } from "../parts/PillButton"
import { ShelfHead } from "../parts/ShelfHead"
import type { AlbumRecords } from "../parts/useAlbumRecords"
import { StanceArchiveCard } from "./StanceArchiveCard"
import { StanceSummaryLine } from "./StanceSummaryLine"
import { openStancePoster, openStanceQuestions } from "./stanceActions"
import { stanceArtThemes } from "./stanceArt"
import { type StanceArchiveSummary, stanceArchiveCards, stanceArchiveSummary } from "./stanceCards"

/**
 * The two `meta` entries differ in more than language: the Chinese one takes a line ready-made
 * from the summary, while the English one is built here from its counts.
 */
const TEXTS = {
  title: ["立场档案", "Stance archive"],
  loading: ["读取中", "Loading"],
  failedMeta: ["读取失败 · 档案未清零", "Load failed · archive is safe"],
  meta: [
    ({ shelfMeta }: StanceArchiveSummary) => shelfMeta,
    ({ hasArchive, generated, answered }: StanceArchiveSummary) =>
      hasArchive ? `${generated} generated · ${answered} answers` : "Not generated",
  ],
  failed: [
    "这次没有读到历史数据，但不会把你的立场档案当成 0。重新读取即可。",
    "History did not load this time. Your archive was not reset; retry to restore it.",
  ],
  incomplete: [
    (n: number) => `已记录 ${n} 道选择，但逐题卡片没有完整返回。档案不会被合并成一张，请重新读取。`,
    (n: number) =>
      `${n} answers are recorded, but the individual cards did not fully load. Retry to restore them.`,
  ],
  retry: ["重新读取", "Retry"],
  empty: [
    "还没站过分水岭。去答几道立场题，你的「立场底色」就会在这里显影。",
    "No stance cards yet. Answer a few stance questions to reveal your profile here.",
  ],
  start: ["去测立场 ›", "Answer stance questions ›"],
} as const

type StanceArchiveProps = { stances: AlbumRecords["stances"]; cardWidth: number }

/** A card for each stance question that the member has answered. */
export function StanceArchive({ stances, cardWidth }: StanceArchiveProps) {
  const t = useOwnTexts(TEXTS)
  const { data, isLoading, isError, refetch } = stances
  // Called before the data has arrived as well, so it has to cope with an undefined spectrum.
  const cards = stanceArchiveCards(data?.spectrum)
  // Worked out for the whole list and matched to the cards by index, so the two lists must keep
  // the same order and length.
  const themes = stanceArtThemes(cards)
  // `answered` comes from the server and `generated` from the cards built here. The two can differ
  // when the individual cards did not all arrive.
  const summary = stanceArchiveSummary({
    answered: data?.answered,
    rareCount: data?.rareCount,
    generated: cards.length,
  })
  // Shared by all cards and the summary line: each opens the poster of the whole archive, not of
  // the card pressed.
  const openPoster = () => openStancePoster(data)

  function content() {
    // Used by the failed and the incomplete case, which both ask for another read.
    const retry = { label: t.retry, onPress: () => void refetch() }
    if (isError) return <Explanation text={t.failed} {...retry} />
    if (isLoading) return <Spinner />
    // Also narrows `data` for the summary line below, which is handed it as the spectrum.
    if (!data || cards.length === 0) {
      // Answers without a single card mean that the read came back incomplete. With 12 answers
      // recorded and no cards, the member is asked to retry and not told to start from nothing.
      if (summary.answered > 0) return <Explanation text={t.incomplete(summary.answered)} {...retry} />
      return <Explanation text={t.empty} label={t.start} onPress={openStanceQuestions} />
    }
    return (
      <>
        <AlbumCardGrid
          label="stance_one_question_one_card_v1"
          gradually={{ perFrame: 8, width: cardWidth, height: cardWidth / DIM_CARD_ASPECT_RATIO }}
        >
          {cards.map((card, index) => (
            <StanceArchiveCard
              key={card.serial}
              card={card}
              width={cardWidth}
              artTheme={themes[index]}
              onPress={openPoster}
            />
          ))}
        </AlbumCardGrid>
        <StanceSummaryLine spectrum={data} summary={summary} onOpen={openPoster} />
      </>
    )
  }

  // After a failure the summary would be built from missing data and could read as an archive of
  // zero, so the heading says that the read failed instead.
  const settledMeta = isError ? t.failedMeta : t.meta(summary)
  return (
    <>
      <ShelfHead title={t.title} meta={isLoading ? t.loading : settledMeta} metaColor={MARITIME.red} />
      {content()}
    </>
  )
}

/**
 * `action` gathers the label and the handler and passes them to the button unchanged, so a caller
 * can spread `retry` in whole.
 */
function Explanation({ text, ...action }: { text: string; label: string; onPress: () => void }) {
  return (
    <>
      <Text variant="small" tone="dim">
        {text}
      </Text>
      <PillButton {...action} accent={MARITIME.red} outlined />
    </>
  )
}
