import type { ExpeditionDetail } from "../records/detail"
import { campusTone, hasEnded } from "../rules/vocabulary"

/** Where the viewer stands in a game, by its record alone. */
export function standingIn(game: ExpeditionDetail) {
  const { status, mode, me, isHost, campus, mates, progress, points } = game
  const isMember = Boolean(me)
  const isTreasure = mode === "treasure"
  const isRunning = status === "running"
  const isAhead = !isRunning && !hasEnded(status)
  const hasBegun = isRunning || status === "settled"
  const takesPlayers = status === "open" || status === "filling"
  return {
    isMember,
    isTreasure,
    canEnter: isTreasure && !isMember && takesPlayers,
    isAhead,
    isWaiting: isMember && isAhead,
    canRally: isMember && (takesPlayers || status === "full"),
    isPlaying: isMember && isTreasure && isRunning,
    canSettle: isHost && isTreasure && isRunning,
    hasBegun,
    /** A game that came to nothing has no teams, and must not call for teammates. */
    hasTeam: isMember && (isAhead || hasBegun || mates.length > 0),
    hasReport: (isMember || isHost) && status === "settled",
    tone: campusTone(campus || "zur"),
    progress: progress ?? { done: 0, total: points.length },
  }
}
