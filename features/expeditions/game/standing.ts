import type { ExpeditionDetail } from "../records/detail"
import { campusTone, hasEnded } from "../rules/vocabulary"

/** Where the viewer stands in a game, by its record alone. */
export function standingIn({ status, mode, me, isHost, campus, progress, points }: ExpeditionDetail) {
  const isMember = Boolean(me)
  const isTreasure = mode === "treasure"
  const isRunning = status === "running"
  const takesPlayers = status === "open" || status === "filling"
  return {
    isMember,
    isTreasure,
    canEnter: isTreasure && !isMember && takesPlayers,
    isWaiting: isMember && !isRunning && !hasEnded(status),
    canRally: isMember && (takesPlayers || status === "full"),
    isPlaying: isMember && isTreasure && isRunning,
    canSettle: isHost && isTreasure && isRunning,
    hasBegun: isRunning || status === "settled",
    hasReport: isMember && status === "settled",
    tone: campusTone(campus || "zur"),
    progress: progress ?? { done: 0, total: points.length },
  }
}
