/*
 * Moves expedition games through their phases, from gathering to running and settled, or to
 * expired when too few have joined. Starting deals the players into teams, each with a pod and
 * roles; settling clears positions and makes the matches between teammates. Readers get the games
 * through currentGames, which carries out overdue changes before it returns them. These changes
 * are dated to when they were due, not to the request that set them off. Game and player objects
 * are changed in place.
 */
import type { Community } from "../../community"
import { HOUR_MS } from "../../time"
import { sendNotice } from "../notices/notices"
import { matchTeammates } from "../pods/matches"
import { addPodMessage, foundPod } from "../pods/pods"
import { type Game, gamePath, matesOf, type Player, PRESENCE_TTL_SEC, storedGames, teamOf } from "./games"

const ROLES = [
  { role: "navigator", roleLabel: "领航员" },
  { role: "decoder", roleLabel: "解谜人" },
  { role: "lookout", roleLabel: "瞭望手" },
] as const

/** After that a game ends by itself, so that a host who has gone home doesn't keep the others from their reports. */
const LONGEST_GAME_MS = 3 * HOUR_MS

/** Pairs in the order of joining; an odd player goes with the last pair. */
function dealTeams(players: readonly Player[]): Player[][] {
  // With five players the count is 2: the first team takes places 0 and 1, the last takes 2 to the
  // end, so three people. A single player would give no team at all.
  const count = Math.floor(players.length / 2)
  return Array.from({ length: count }, (_, index) =>
    players.slice(2 * index, index === count - 1 ? undefined : 2 * index + 2),
  )
}

function seatTeam(community: Community, game: Game, team: Player[], teamNo: number, at: number) {
  const pod = foundPod(
    community,
    team.map(({ memberId }) => memberId),
    {
      kind: "expedition",
      title: `${game.title} · 第 ${teamNo} 队`,
      reason: { headline: "你们分在了同一队", sub: "在这里对线索、约碰头的地方。亮不亮身份，各自决定。" },
    },
  )
  // Dated to the start of the game, which may lie before the request that founds the pod.
  pod.createdAt = at
  addPodMessage(pod, { kind: "system", content: "开局了 · 第一条线索已经解锁", createdAt: at })
  // Roles go by place in the team, so a pair has no lookout; the third role is filled just in a
  // team of three.
  for (const [place, role] of ROLES.entries()) {
    const player = team[place]
    // The seat needs the pod to exist already, since it copies the pod's id and the player's ref
    // from it.
    if (player) player.seat = { ...role, teamNo, podId: pod.id, ref: pod.refs.get(player.memberId) ?? "" }
  }
}

export function startGame(community: Community, game: Game, at = community.clock.now()): void {
  game.phase = "running"
  game.startedAt = at
  for (const [index, team] of dealTeams(game.players).entries())
    seatTeam(community, game, team, index + 1, at)
}

type StartNews = { title: string; bodyFor: (seat: Player["seat"]) => string; createdAt?: number }

/** Tells the players, and a host who doesn't play. */
function tellOfStart(community: Community, game: Game, { bodyFor, ...news }: StartNews): void {
  // Keyed by member, so a host who also plays gets one notice, with their seat in it.
  const seats = new Map(game.players.map(({ memberId, seat }) => [memberId, seat]))
  if (game.hostId && !seats.has(game.hostId)) seats.set(game.hostId, undefined)
  for (const [toUserId, seat] of seats) {
    sendNotice(community, {
      ...news,
      toUserId,
      kind: "expedition_start",
      body: bodyFor(seat),
      payload: { href: gamePath(game) },
    })
  }
}

export const announceStart = (community: Community, game: Game): void =>
  tellOfStart(community, game, {
    title: `「${game.title}」开局了`,
    // Whoever has no seat here is the host who doesn't play, and is told the number of players
    // instead. It has to follow startGame, which hands out the seats.
    bodyFor: (seat) =>
      seat
        ? `你是第 ${seat.teamNo} 队的${seat.roleLabel}，第一条线索已经解锁。`
        : `${game.players.length} 位玩家已经分好队。结束时由你收局。`,
    createdAt: game.startedAt,
  })

/** Or they would go and wait on campus. */
export const announceNoStart = (community: Community, game: Game, reason: string, createdAt?: number): void =>
  tellOfStart(community, game, {
    title: `「${game.title}」没有开成`,
    bodyFor: () => `${reason}，不用去集合了。`,
    createdAt,
  })

/** Ends a running game: positions go, and each pair of teammates gets a double-blind match. */
export function settleGame(community: Community, game: Game, at = community.clock.now()): void {
  // The phase changes first, so a later settleIfAllArrived finds the game no longer running and
  // leaves it alone.
  game.phase = "settled"
  game.endedAt = at
  for (const player of game.players) {
    player.position = undefined
    // Teammates are each other's mates, so a pair comes up twice here, once from either side.
    for (const { memberId } of matesOf(game, player))
      matchTeammates(community, game.id, [player.memberId, memberId], at)
  }
}

export function settleIfAllArrived(community: Community, game: Game, at = community.clock.now()): void {
  // Ranks start at 1, so a missing rank is what marks a player still on the way.
  if (game.phase === "running" && game.players.every(({ rank }) => rank)) settleGame(community, game, at)
}

/** Checks the player in at their next point. */
export function reachNextPoint(
  community: Community,
  game: Game,
  player: Player,
  at = community.clock.now(),
): void {
  // The number of check-ins is the progress along the route. Which point was reached isn't looked
  // at here, so the caller has to have checked it.
  player.checkedAt.push(at)
  if (player.checkedAt.length < game.route.length) return
  // One more than the highest rank given so far: the first to arrive gets 1, the next 2. The 0
  // stands in while nobody has a rank. It must be set before settleIfAllArrived, which looks for
  // it.
  player.rank = 1 + Math.max(0, ...game.players.map(({ rank = 0 }) => rank))
  settleIfAllArrived(community, game, at)
}

export function announceWin(community: Community, game: Game, winner: Player): void {
  // The team includes the winner, who gets a text of their own and no actor. The others see the
  // winner's ref in the pod, not a name.
  for (const { memberId } of teamOf(game, winner)) {
    const isWinner = memberId === winner.memberId
    sendNotice(community, {
      toUserId: memberId,
      actorId: isWinner ? undefined : winner.memberId,
      actorPlace: `pod ${winner.seat?.podId}`,
      kind: "expedition_win",
      title: isWinner ? "你第一个抵达了宝藏点" : `队友 ${winner.seat?.ref} 率先抵达宝藏点`,
      body: `「${game.title}」结算后就能看战报。`,
      payload: { href: gamePath(game) },
    })
  }
}

function dropLapsedPositions({ clock }: Community, { players }: Game): void {
  for (const player of players) {
    // Measured from when the service received the position, not from when the device took it.
    if (player.position && clock.now() - player.position.receivedAt > PRESENCE_TTL_SEC * 1000)
      player.position = undefined
  }
}

function startOrExpire(community: Community, game: Game): void {
  if (game.players.length < game.minPlayers) {
    game.phase = "expired"
    // Whoever began a realtime game has watched its minute pass.
    if (game.timeMode === "scheduled") announceNoStart(community, game, "到约定时间人数不足", game.dueAt)
    return
  }
  // Started as of dueAt, so the three hours count from the agreed time even if nobody asked for
  // the game until later.
  startGame(community, game, game.dueAt)
  announceStart(community, game)
}

/** All games, after whatever is due has started, expired or lapsed: nothing here runs on a timer. */
export function currentGames(community: Community): Game[] {
  const now = community.clock.now()
  const games = [...storedGames(community).values()]
  for (const game of games) {
    dropLapsedPositions(community, game)
    // Starting comes before the check for the end, so one pass can do both: a game due at 10:00
    // and first asked for at 14:00 starts as of 10:00 and settles as of 13:00.
    if (game.phase === "gathering" && game.dueAt <= now) startOrExpire(community, game)
    // A game that hasn't started falls back to now, which puts its end three hours ahead.
    const endsAt = (game.startedAt ?? now) + LONGEST_GAME_MS
    if (game.phase === "running" && endsAt <= now) settleGame(community, game, endsAt)
  }
  return games
}
