/*
 * Keeps the posters that members archive, as one list of cards for each member. Adding a card
 * replaces the list with a new, sorted one.
 */
import { randomUUID } from "node:crypto"
import type {
  ReportToArchive,
  SpectrumArchiveCard,
  StancePosterToArchive,
} from "@/core/queries/spectrumArchive"
import { type Community, defineState } from "../../community"
import { isoTime } from "../../time"

/** By member, the newest first. */
export const archivedPosters = defineState(() => new Map<string, SpectrumArchiveCard[]>())

export const archiveOf = (community: Community, memberId: string): SpectrumArchiveCard[] =>
  archivedPosters(community).get(memberId) ?? []

const BLANK_CARD = {
  kind: "spectrum",
  personaKey: "",
  readMindTopPct: "",
  rareCount: 0,
  answeredCount: 0,
  samePct: null,
  rarestPct: null,
}

export function addArchivedPoster(
  community: Community,
  memberId: string,
  poster: StancePosterToArchive | ReportToArchive,
  at = community.clock.now(),
): SpectrumArchiveCard {
  // The poster's fields override the blanks: a report keeps 0 for the counts and null for the
  // percentages.
  const card = { ...BLANK_CARD, ...poster, id: randomUUID(), createdAt: isoTime(at) }
  // The sort is stable, so of two cards with the same time the one added later stays in front. A
  // card with an earlier `at` moves back to its place.
  const cards = [card, ...archiveOf(community, memberId)]
  archivedPosters(community).set(
    memberId,
    cards.sort((one, other) => other.createdAt.localeCompare(one.createdAt)),
  )
  return card
}
