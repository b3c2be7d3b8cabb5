import type { Campus, ExpeditionArchive } from "@/core/queries/expeditionArchive"
import { type Community, defineState } from "../../community"
import { LANDMARKS } from "./landmarks"

/** A finished expedition of one team, and the landmarks at which it checked in. */
export type Game = { campus: Campus; team: Set<string>; landmarkIds: string[]; won: boolean; endedAt: number }

export const games = defineState((): Game[] => [])

export const gamesOf = (community: Community, memberId: string) =>
  games(community).filter(({ team }) => team.has(memberId))

const POINTS = { game: 10, win: 10, landmark: 5 }
const RANKS = [
  { label: "见习水手", from: 0 },
  { label: "水手", from: 30 },
  { label: "舵手", from: 100 },
  { label: "大副", from: 220 },
  { label: "舰长", from: 400 },
]

function rankAt(resume: number): ExpeditionArchive["rank"] {
  const next = RANKS.find(({ from }) => from > resume)
  return {
    label: RANKS.findLast(({ from }) => from <= resume)?.label ?? "",
    resume,
    next: next ? { label: next.label, need: next.from - resume } : null,
  }
}

function collectionOf(played: Game[], campus: Campus) {
  const visited = new Set(played.flatMap((game) => (game.campus === campus ? game.landmarkIds : [])))
  const landmarks = Object.entries(LANDMARKS[campus]).map(([id, name]) => ({
    id,
    name,
    collected: visited.has(id),
  }))
  return {
    collected: landmarks.filter(({ collected }) => collected).length,
    total: landmarks.length,
    landmarks,
  }
}

export function expeditionArchiveOf(community: Community, memberId: string): ExpeditionArchive {
  const played = gamesOf(community, memberId)
  const pokedex = { zur: collectionOf(played, "zur"), dod: collectionOf(played, "dod") }
  const stats = {
    games: played.length,
    wins: played.filter(({ won }) => won).length,
    landmarks: pokedex.zur.collected + pokedex.dod.collected,
    teammates: new Set(played.flatMap(({ team }) => [...team].filter((id) => id !== memberId))).size,
  }
  const resume = stats.games * POINTS.game + stats.wins * POINTS.win + stats.landmarks * POINTS.landmark
  return { rank: rankAt(resume), stats, pokedex }
}
