import { randomUUID } from "node:crypto"
import type { Campus } from "@/core/queries/expeditionArchive"
import { type Community, defineState } from "../../community"
import { isBlockedBetween } from "../safety/blocks"
import type { CampusLandmark } from "./landmarks"

export const PRESENCE_TTL_SEC = 120

type SharedPosition = { lat: number; lng: number; capturedAt: string; receivedAt: number }

export type Player = {
  memberId: string
  signupId: string
  joinedAt: number
  /** Dealt at the start. `ref` is the player's code in the team's pod. */
  seat?: { teamNo: number; podId: string; ref: string; role: string; roleLabel: string }
  /** When each point of the route was reached, as far as the player has come. */
  checkedAt: number[]
  /** The order of arrival at the treasure, from 1. */
  rank?: number
  position?: SharedPosition
}

export type Game = {
  id: string
  campus: Campus
  timeMode: "scheduled" | "realtime"
  title: string
  theme: string
  /** None once the host's account is deleted. */
  hostId?: string
  /** The last point is the treasure. */
  route: readonly CampusLandmark[]
  capacity: number
  minPlayers: number
  phase: "gathering" | "running" | "settled" | "expired" | "cancelled"
  createdAt: number
  /** The start time of a scheduled game, the end of the window of a realtime one. */
  dueAt: number
  startedAt?: number
  endedAt?: number
  /** In the order of joining. */
  players: Player[]
  /** The `clientRequestId` that created a realtime game. */
  requestId?: string
  /** The rallies that called somebody, each by its sender and request id. */
  rallies: Set<string>
  calledIds: Set<string>
}

/** By id. Requests read them through `currentGames`, which first starts or ends what is due. */
export const storedGames = defineState(() => new Map<string, Game>())

type Plan = Pick<
  Game,
  "campus" | "timeMode" | "title" | "theme" | "hostId" | "route" | "capacity" | "minPlayers" | "dueAt"
>

export function addGame(
  community: Community,
  plan: Plan & Partial<Pick<Game, "id" | "createdAt" | "requestId">>,
): Game {
  const { id = randomUUID(), createdAt = community.clock.now() } = plan
  const game: Game = {
    ...plan,
    id,
    createdAt,
    phase: "gathering",
    players: [],
    rallies: new Set(),
    calledIds: new Set(),
  }
  storedGames(community).set(id, game)
  return game
}

export function addPlayer(game: Game, memberId: string, joinedAt: number): void {
  game.players.push({ memberId, signupId: randomUUID(), joinedAt, checkedAt: [] })
}

export const playerIn = ({ players }: Game, memberId: string | undefined) =>
  players.find((player) => player.memberId === memberId)

export const takesPart = (game: Game, memberId: string) =>
  game.hostId === memberId || Boolean(playerIn(game, memberId))

export const isUnderWay = ({ phase }: Game) => phase === "gathering" || phase === "running"

export const missingPlayers = ({ minPlayers, players }: Game) => Math.max(0, minPlayers - players.length)

/** With the player; nobody before the start. */
export const teamOf = ({ players }: Game, { seat }: Player): Player[] =>
  seat ? players.filter((other) => other.seat?.teamNo === seat.teamNo) : []

export const matesOf = (game: Game, player: Player) =>
  teamOf(game, player).filter((other) => other !== player)

/** Nobody learns who the host is, so only a block of a game's host takes games away. */
export const isHiddenFrom = (community: Community, { hostId }: Game, viewerId: string | undefined) =>
  Boolean(hostId && viewerId && isBlockedBetween(community, hostId, viewerId, "expeditions"))

/** Every game in which the member has a seat, whatever became of it. */
export const playsOf = (community: Community, memberId: string) =>
  [...storedGames(community).values()].flatMap((game) => {
    const player = playerIn(game, memberId)
    return player ? [{ game, player }] : []
  })

export const settledPlaysOf = (community: Community, memberId: string) =>
  playsOf(community, memberId).flatMap(({ game, player }) =>
    game.phase === "settled" ? [{ game, player, endedAt: game.endedAt ?? game.dueAt }] : [],
  )

export const formerMatesOf = (community: Community, memberId: string) =>
  new Set(
    settledPlaysOf(community, memberId).flatMap(({ game, player }) =>
      matesOf(game, player).map((mate) => mate.memberId),
    ),
  )

export const gamePath = ({ id }: Game) => `/expedition/${id}`
