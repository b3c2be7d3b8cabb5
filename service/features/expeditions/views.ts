/*
 * Turns a game into the records that clients read: entries for the list and the lobby, the detail
 * page, and the reports for players and host. Each starts from the same basics and adds what its
 * reader may know. Names pass through one place, mateView, which weighs match, pod and block for
 * one viewer and one mate; the detail page and the player's report both use it. Places are held
 * back in a similar way, by counting the player's check-ins against the route.
 */
import type { Community } from "../../community"
import { schoolsOfNameless } from "../../members/memberCard"
import { isoTime } from "../../time"
import { matchOfGame, matchStatusOf } from "../pods/matches"
import { isNamedTo, storedPods } from "../pods/pods"
import { isBlockedBetween } from "../safety/blocks"
import { type Game, matesOf, missingPlayers, type Player, playerIn, teamOf } from "./games"
import { CHECKIN_RADIUS_M } from "./landmarks"

/**
 * Only a gathering game gets a derived status; any other phase is passed on as it is. Being full
 * goes before the time mode: a realtime game for 4 is "full" with 4 players and "filling" with 3,
 * where a scheduled one would be "open".
 */
function statusOf({ phase, timeMode, players, capacity }: Game) {
  if (phase !== "gathering") return phase
  if (players.length >= capacity) return "full"
  return timeMode === "realtime" ? "filling" : "open"
}

/**
 * The check for undefined matters in viewerIsAuthor: a game without a host, seen by someone
 * without an id, would otherwise compare undefined with undefined and make the visitor its author.
 */
const basicsOf = (game: Game, viewerId: string | undefined) => ({
  id: game.id,
  campus: game.campus,
  mode: "treasure" as const,
  timeMode: game.timeMode,
  title: game.title,
  theme: game.theme,
  status: statusOf(game),
  isUserAuthored: game.hostId !== undefined,
  viewerIsAuthor: viewerId !== undefined && game.hostId === viewerId,
})

/** The host goes by their school alone: they may play, and be somebody's hidden teammate. */
export function listItemView(community: Community, game: Game, viewerId: string | undefined) {
  const host = community.members.get(game.hostId ?? "")
  // When no host is found, school stays undefined and the label becomes null.
  const school = host && schoolsOfNameless(community)(host)
  return {
    ...basicsOf(game, viewerId),
    startAt: isoTime(game.dueAt),
    maxPlayers: game.capacity,
    minParticipants: game.minPlayers,
    signupCount: game.players.length,
    hostLabel: school ? `${school} 同学主理` : null,
    pointCount: game.route.length,
    joined: Boolean(playerIn(game, viewerId)),
  }
}

/**
 * The remaining time is rounded up, so 200 ms before the due time still read as 1 second. Outside
 * the gathering phase there is nothing to wait for, and it is 0.
 */
export const lobbyEntryView = ({ clock }: Community, game: Game, viewerId: string | undefined) => ({
  ...basicsOf(game, viewerId),
  remainSec: game.phase === "gathering" ? Math.ceil((game.dueAt - clock.now()) / 1000) : 0,
  need: missingPlayers(game),
  wantCount: game.players.length,
  joined: Boolean(playerIn(game, viewerId)),
})

/**
 * A mate has a name once they have revealed in the team's pod, or both have in this game's match. Another match may have
 * made the two known to each other, but not that this is who stands behind the code.
 */
function mateView(community: Community, game: Game, viewerId: string, { memberId, seat }: Player) {
  const ownMatch = matchOfGame(community, game.id, [viewerId, memberId])
  // An expired match counts as none. Dropping it here keeps its id and its conversation out of the
  // record and stops it from opening the name.
  const match = ownMatch && matchStatusOf(community, ownMatch) !== "expired" ? ownMatch : undefined
  const pod = storedPods(community).get(seat?.podId ?? "")
  // A match opens the name only once it has a conversation. Before that the mate already carries
  // the matchId, but stays unnamed.
  const isOpen = Boolean(match?.dmId) || (pod && isNamedTo(community, pod, viewerId, memberId))
  // A block closes the name again, even after both have revealed. Since revealed is read from the
  // member found here, it can't be true without a name to show.
  const member =
    isOpen && !isBlockedBetween(community, viewerId, memberId) ? community.members.get(memberId) : undefined
  return {
    ref: seat?.ref ?? "",
    roleLabel: seat?.roleLabel,
    revealed: Boolean(member),
    matchId: match?.id,
    ...(member && { userId: member.id, name: member.name, school: member.school, convId: match?.dmId }),
  }
}

/** What lies beyond the viewer's next point is locked, and comes without position or clue. */
function pointViews({ route, phase }: Game, player: Player | undefined) {
  // The number of check-ins doubles as a position in the route: every point before it counts as
  // checked.
  const done = player?.checkedAt.length ?? 0
  // A running game opens one point more than are checked. With 2 of 5 checked, seq 0 and 1 are
  // checked, 2 is open, and 3 and 4 are locked. In other phases only the checked points stay open,
  // and someone who doesn't play has them all locked.
  const openCount = player && phase === "running" ? done + 1 : done
  return route.map(({ id, lat, lng, clue, area }, seq) => ({
    // A landmark's own id would give the place away.
    id: seq < openCount ? id : `locked-${seq}`,
    seq,
    radiusM: CHECKIN_RADIUS_M,
    isTreasure: seq === route.length - 1,
    checked: seq < done,
    locked: seq >= openCount,
    ...(seq < openCount && { lat, lng, clueText: clue, themeTag: area }),
  }))
}

function seatView(community: Community, game: Game, player: Player) {
  const { seat, memberId } = player
  return {
    me: { role: seat?.role ?? "", roleLabel: seat?.roleLabel ?? "", teamNo: seat?.teamNo },
    teamLabel: seat && `第 ${seat.teamNo} 队`,
    podId: seat?.podId,
    mates: teamOf(game, player).map((mate) => {
      // Match and conversation ids are dropped here, while playerReport passes them on. The
      // player's own entry is recognised by object identity, so the player given must be the very
      // object that teamOf returns; a copy would be listed as a mate.
      const { matchId: _, convId: __, ...shown } = mateView(community, game, memberId, mate)
      return mate === player
        ? { me: true, ref: shown.ref, roleLabel: shown.roleLabel, revealed: false }
        : { me: false, ...shown }
    }),
  }
}

/**
 * A viewer who doesn't play gets the same record without the seat fields, with no progress and
 * with every point locked.
 */
export function detailView(community: Community, game: Game, viewerId: string) {
  const player = playerIn(game, viewerId)
  return {
    ...basicsOf(game, viewerId),
    startAt: game.timeMode === "scheduled" ? isoTime(game.dueAt) : undefined,
    isHost: game.hostId === viewerId,
    ...(player && seatView(community, game, player)),
    progress: { done: player?.checkedAt.length ?? 0, total: game.route.length },
    points: pointViews(game, player),
    radiusM: CHECKIN_RADIUS_M,
    needMore: missingPlayers(game),
  }
}

/**
 * A rank is what marks a player as having finished. The team badge needs one for every teammate,
 * while "long-way" asks for six check-ins alone and can go to a player without a rank.
 */
function badgesOf(game: Game, player: Player) {
  const { rank, checkedAt } = player
  return [
    { id: "first-to-treasure", label: "率先夺宝", isWon: rank === 1 },
    { id: "every-point", label: "一个不落", isWon: rank !== undefined },
    { id: "whole-team", label: "全队抵达", isWon: teamOf(game, player).every((mate) => mate.rank) },
    { id: "long-way", label: "远航", isWon: checkedAt.length >= 6 },
  ].flatMap(({ isWon, ...badge }) => (isWon ? [badge] : []))
}

export function playerReport(community: Community, game: Game, player: Player) {
  const { memberId, rank, checkedAt, signupId } = player
  const mates = matesOf(game, player).map((mate) => mateView(community, game, memberId, mate))
  // Without a rank there is no arrival, and timeMs is null however many points were found. With
  // one, the last check-in counts: a start at 1,000 and a last check-in at 61,000 give 60,000.
  const arrivedAt = rank && checkedAt.at(-1)
  return {
    ...basicsOf(game, memberId),
    organizer: false,
    cleared: rank !== undefined,
    rank: rank ?? null,
    timeMs: arrivedAt ? arrivedAt - (game.startedAt ?? arrivedAt) : null,
    foundCount: checkedAt.length,
    pointTotal: game.route.length,
    matesCount: mates.length,
    mates,
    badges: badgesOf(game, player),
    signupId,
  }
}

/** The players are numbers here: neither a name nor a pod's code. */
export const hostReport = (game: Game) => ({
  ...basicsOf(game, game.hostId),
  organizer: true,
  cleared: false,
  rank: null,
  timeMs: null,
  foundCount: null,
  pointTotal: game.route.length,
  matesCount: game.players.length,
  mates: game.players.map((_, index) => ({
    ref: `${String(index + 1).padStart(2, "0")} 号`,
    revealed: false,
  })),
  badges: [{ id: "host", label: "成局主理人" }],
})
