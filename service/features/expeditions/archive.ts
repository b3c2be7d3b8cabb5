/*
 * Works out a member's expedition record from their games: a rank with the points still needed for
 * the next, the figures behind it, and the landmarks collected on each campus. Nothing is stored;
 * it is all computed anew from the plays at every call.
 */
import type { Campus, ExpeditionArchive } from "@/core/queries/expeditionArchive"
import type { Community } from "../../community"
import { formerMatesOf, playsOf, settledPlaysOf } from "./games"
import { LANDMARKS } from "./landmarks"

const POINTS = { game: 10, win: 10, landmark: 5 }
const RANKS = [
  { label: "见习水手", from: 0 },
  { label: "水手", from: 30 },
  { label: "舵手", from: 100 },
  { label: "大副", from: 220 },
  { label: "舰长", from: 400 },
]

/**
 * Needs RANKS in ascending order. For 100 points the label is 舵手 and the next rank, from 220,
 * needs 120 more; from 400 on, next is null.
 */
function rankAt(resume: number): ExpeditionArchive["rank"] {
  const next = RANKS.find(({ from }) => from > resume)
  return {
    label: RANKS.findLast(({ from }) => from <= resume)?.label ?? "",
    resume,
    next: next ? { label: next.label, need: next.from - resume } : null,
  }
}

function collectionOf(campus: Campus, litIds: Set<string>) {
  const landmarks = LANDMARKS[campus].map(({ id, name }) => ({ id, name, collected: litIds.has(id) }))
  return {
    collected: landmarks.filter(({ collected }) => collected).length,
    total: landmarks.length,
    landmarks,
  }
}

/** A landmark is lit by its check-in; a game counts once it is settled, and is won by the first at the treasure. */
export function expeditionArchiveOf(community: Community, memberId: string): ExpeditionArchive {
  // Check-ins follow the route, so their number tells which points were reached. The set counts a
  // landmark once, however many games led there.
  const litIds = new Set(
    playsOf(community, memberId).flatMap(({ game, player }) =>
      game.route.slice(0, player.checkedAt.length).map(({ id }) => id),
    ),
  )
  const played = settledPlaysOf(community, memberId)
  const stats = {
    games: played.length,
    wins: played.filter(({ player }) => player.rank === 1).length,
    landmarks: litIds.size,
    teammates: formerMatesOf(community, memberId).size,
  }
  // One game, won, with three landmarks gives 10 + 10 + 15 = 35.
  const resume = stats.games * POINTS.game + stats.wins * POINTS.win + stats.landmarks * POINTS.landmark
  return {
    rank: rankAt(resume),
    stats,
    pokedex: { zur: collectionOf("zur", litIds), dod: collectionOf("dod", litIds) },
  }
}
