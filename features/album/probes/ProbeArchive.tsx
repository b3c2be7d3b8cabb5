/*
 * Shows the posters of answered daily questions as tiles, or a starter card or spinner in their
 * place. The query result comes in from outside, and its state alone decides what stands under the
 * heading. A failed read offers to read again, while an empty archive leads to the chat where the
 * question is answered.
 */
import { clamp } from "@/core/numbers"
import { events, track } from "@/core/telemetry/track"
import { openChat } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { useOwnTexts } from "@/ui/texts/locale"
import { AlbumCardGrid } from "../parts/AlbumCardGrid"
import { AlbumPanel } from "../parts/AlbumPanel"
import { ArchiveStarterCard, LOAD_FAILED_TEXTS } from "../parts/ArchiveStarterCard"
import { ShelfHead } from "../parts/ShelfHead"
import type { AlbumRecords } from "../parts/useAlbumRecords"
import { ProbeTile } from "./ProbeTile"

const TEXTS = {
  title: ["今日一问海报", "Daily question posters"],
  note: ["答完自动收入 · 可再次分享", "Saved after answering · share again anytime"],
  failed: {
    ...LOAD_FAILED_TEXTS,
    title: ["今日一问历史暂时没读出来", "Daily question history did not load"],
    description: [
      "卡册不会因此清空；重新读取后会恢复已经回答过的海报。",
      "The album is safe. Retry to restore posters you have answered.",
    ],
  },
  empty: {
    statusLabel: ["生成条件 · 尚未满足", "Not generated yet"],
    stateLabel: ["待作答 · LOCKED", "ANSWER TO UNLOCK"],
    title: ["今天的一问，答完就会铸成海报", "Answer today’s question to create a poster"],
    description: [
      "回答后自动收入卡册；以后可从这里重看观察、再次分享。",
      "The poster is saved here after answering, ready to revisit or share again.",
    ],
    actionLabel: ["去回答今日一问", "Answer today’s question"],
  },
} as const

/**
 * The first six in the order in which the archive delivers them; nothing is sorted here.
 */
const MOST_TILES = 6
/**
 * The look that the failed and the empty card have in common; the texts and the action are added
 * at each use.
 */
const STARTER = { eyebrow: "DAILY Q", accent: MARITIME.purple, mark: "?" }

/**
 * Opens the chat with the probe in focus, after recording which archive's empty card was pressed.
 */
function openDailyQuestion() {
  track(events.cardAlbumEmptyAction, { archive: "probe" })
  openChat({ focus: "probe" })
}

/** The posters of the daily questions that the member has answered. */
export function ProbeArchive({ probes, cardWidth }: { probes: AlbumRecords["probes"]; cardWidth: number }) {
  const t = useOwnTexts(TEXTS)
  const { data, isLoading, isError, refetch } = probes

  function content() {
    // Checked before the empty case, so a failed read is not mistaken for having answered nothing.
    // The promise is dropped on purpose: the outcome comes back through the query's own state.
    if (isError) return <ArchiveStarterCard {...STARTER} {...t.failed} onAction={() => void refetch()} />
    if (isLoading) return <Spinner />
    // Missing data counts as empty too, as with a query that was not enabled and has nothing
    // cached.
    if (!data?.cards.length)
      return <ArchiveStarterCard {...STARTER} {...t.empty} onAction={openDailyQuestion} />
    // The gap is 2 wider than the other grids', so two tiles of a card's full width would not share a phone's row.
    const width = clamp(cardWidth - 1, 132, 160)
    // For a native phone 390 wide, `cardAlbumLayoutForWidth` leaves 328 for the row and makes
    // cards 160 wide. Tiles of 159 with the gap of 10 fill 159 + 10 + 159 = 328 exactly, where 160
    // would need 330 and wrap.
    return (
      <AlbumCardGrid gap={10}>
        {data.cards.slice(0, MOST_TILES).map((card) => (
          <ProbeTile key={card.probeId} card={card} width={width} />
        ))}
      </AlbumCardGrid>
    )
  }

  return (
    <AlbumPanel>
      <ShelfHead title={t.title} meta={t.note} />
      {content()}
    </AlbumPanel>
  )
}
