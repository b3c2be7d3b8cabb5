/*
 * Turns answered stances into card models and their counts into a summary with ready-made Chinese
 * texts. Both functions are pure and accept missing input, which gives no cards or zero counts.
 */
import { clamp } from "@/core/numbers"
import type { AnsweredStance } from "@/core/queries/stanceSpectrum"

const STANCE_LABELS = { accept: "正方", reject: "反方", note: "保留意见" }

/** One answered question as a card. */
export type StanceArchiveCardModel = {
  id: string
  /** Counted from the oldest answer, which stands last. */
  serial: number
  question: string
  stance: AnsweredStance["stance"]
  stanceLabel: string
  sideLabel: string
  minority: boolean
}

export function stanceArchiveCards(rows: readonly AnsweredStance[] = []): StanceArchiveCardModel[] {
  // Blank questions go before the numbering, so serials have no holes: three remaining rows get 3,
  // 2, 1.
  const asked = rows.filter(({ text }) => text.trim())
  return asked.map(({ propId, text, stance, minority }, index) => {
    const serial = asked.length - index
    // A reserved opinion takes no side, so it is never marked as a minority, whatever the row
    // says.
    const tookSide = stance !== "note"
    const side = minority ? "站在少数侧" : "与多数同向"
    return {
      id: propId || `stance-${serial}`,
      serial,
      question: text.trim(),
      stance,
      stanceLabel: STANCE_LABELS[stance],
      sideLabel: tookSide ? side : "保留判断",
      minority: tookSide && minority,
    }
  })
}

type StanceCounts = { answered: number; generated: number; rareCount: number }

export type StanceArchiveSummary = StanceCounts & {
  hasArchive: boolean
  shelfMeta: string
  rarityNote: string
}

export function stanceArchiveSummary(counts: Partial<StanceCounts>): StanceArchiveSummary {
  const answered = Math.max(0, Math.floor(counts.answered ?? 0))
  // No count may exceed the answers: with 3 answered, 5 generated becomes 3 and -1 becomes 0.
  const ofAnswered = (count: number) => clamp(Math.floor(count), 0, answered)
  const generated = ofAnswered(counts.generated ?? answered)
  const rareCount = ofAnswered(counts.rareCount ?? 0)
  return {
    hasArchive: generated > 0,
    answered,
    generated,
    rareCount,
    shelfMeta: generated > 0 ? `已生成 ${generated} 张 · 收录 ${answered} 道` : "待生成",
    rarityNote: rareCount > 0 ? `罕见立场 ${rareCount} 道` : "暂未获得罕见立场徽章",
  }
}
