/*
 * Connects the expedition games to the rest of the service: their routes, their sample scenes, and
 * the hooks that other features call for one member. Hooks about games still open go through
 * gamesWith and so through currentGames, which starts or ends whatever is due before the answer is
 * built. Hooks about finished games use settledPlaysOf, which reads the stored games as they
 * stand. All of them work on the same stored Game objects, so the changes leaveAllGames makes show
 * up in every later answer.
 */
import * as v from "valibot"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import type { OpenAction, ReflectionOffer } from "../../featureHooks"
import { controlError, openRouter, readControlBody } from "../../http/context"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { standInFor } from "../safety/standIns"
import { browseEndpoints } from "./browseEndpoints"
import { announceNoStart, currentGames, settleGame, settleIfAllArrived } from "./course"
import { type Game, gamePath, isUnderWay, playerIn, settledPlaysOf, storedGames, takesPart } from "./games"
import { gatherEndpoints } from "./gatherEndpoints"
import { playEndpoints } from "./playEndpoints"
import { runningGame, scheduledGames, settledGame } from "./scenes"
import { sightings } from "./sightings"
import { detailView } from "./views"

const controls = openRouter()

/** Brings a game's start time, or the end of its window, to now. */
controls.post("/expeditions/due", async (c) => {
  const { community } = c.var
  const { id } = await readControlBody(c, v.object({ id: v.string() }))
  const game = storedGames(community).get(id)
  if (!game) throw controlError(`no expedition "${id}"`)
  // The minimum moves a due time forward but not back: with the clock at 3000, a dueAt of 5000
  // becomes 3000, while one of 1000 stays 1000.
  game.dueAt = Math.min(game.dueAt, community.clock.now())
  // Called for its side effect. It acts on the new dueAt and changes the stored game, so the phase
  // read below is the one after the start or the end.
  currentGames(community)
  return c.json({ ok: true, status: game.phase })
})

/**
 * A host counts even without a seat, so callers can't rely on playerIn finding somebody in these
 * games.
 */
const gamesWith = (community: Community, memberId: string) =>
  currentGames(community).filter((game) => takesPart(game, memberId))

function findHost(community: Community, id: string) {
  const hostId = storedGames(community).get(id)?.hostId
  return hostId && standInFor(community, hostId, "expeditions", "一局实景探险")
}

/**
 * Meant for games that are gathering or running, as gamesUnderWay filters them. With minPlayers 4,
 * three players give "forming" and four give "scheduled".
 */
function stateOf({ phase, players, minPlayers }: Game): OpenAction["state"] {
  if (phase === "running") return "in_progress"
  return players.length >= minPlayers ? "scheduled" : "forming"
}

/**
 * The time shown falls back from the start to the member's own joining, and then to the creation,
 * which serves a host who has no seat.
 */
const gamesUnderWay = (community: Community, { id }: Member) =>
  gamesWith(community, id)
    .filter(isUnderWay)
    .map(
      (game): OpenAction => ({
        id: `expedition:${game.id}`,
        family: "expedition",
        state: stateOf(game),
        title: game.title,
        role: game.hostId === id ? "host" : "participant",
        itemId: game.id,
        href: gamePath(game),
        at: game.startedAt ?? playerIn(game, id)?.joinedAt ?? game.createdAt,
        dueAt: game.phase === "gathering" ? isoTime(game.dueAt) : null,
      }),
    )

const gamesToReflectOn = (community: Community, { id }: Member) =>
  settledPlaysOf(community, id).map(
    ({ game, player, endedAt }): ReflectionOffer => ({
      at: endedAt,
      entry: {
        sourceType: "expedition",
        sourceId: player.signupId,
        summary: {
          expeditionId: game.id,
          theme: game.theme || game.title,
          campus: game.campus,
          mode: "treasure",
          startAt: isoTime(game.startedAt ?? game.dueAt),
        },
      },
    }),
  )

/** The others keep what they have played; what the host wrote goes, and a game under way ends with its host. */
function leaveAllGames(community: Community, { id }: Member): number {
  // The list is built before any removal, because takesPart no longer finds a player who has been
  // taken out.
  const games = gamesWith(community, id)
  for (const game of games) {
    game.players = game.players.filter(({ memberId }) => memberId !== id)
    if (game.hostId === id) {
      // Cleared before the notice and the settling below, so both work on a game that no longer
      // carries the host's id or words.
      Object.assign(game, { hostId: undefined, title: "校园寻宝内测", theme: "" } satisfies Partial<Game>)
      if (game.phase === "gathering") {
        game.phase = "cancelled"
        announceNoStart(community, game, "发起人已退出")
      }
      if (game.phase === "running") settleGame(community, game)
    }
    // The member who left may have been the last one still on the way, so the end of the game is
    // checked again after each removal.
    settleIfAllArrived(community, game)
  }
  // The number of records touched: three games and a stored sighting give 4, three games without
  // one give 3.
  return games.length + Number(sightings(community).delete(id))
}

export const expeditions: Feature = {
  endpoints: [gatherEndpoints, playEndpoints],
  visitorEndpoints: [browseEndpoints],
  controls,
  scenes: {
    expeditions: { steps: [scheduledGames] },
    landmarks: { steps: [settledGame] },
    "running-expedition": { steps: [runningGame] },
  },
  defaultSteps: [scheduledGames, settledGame],
  authors: { expedition: findHost },
  // The returned list is dropped; what counts is that currentGames deals with the due games even
  // when no request comes in.
  sendDueNotices: (community) => void currentGames(community),
  currentActions: gamesUnderWay,
  reflectionOffers: gamesToReflectOn,
  trajectory: (community, { id }) =>
    settledPlaysOf(community, id).map(({ player, endedAt }) => ({
      kind: "expedition",
      at: endedAt,
      title: player.rank === 1 ? "赢下一局实景探险" : "走完一局实景探险",
      detail: `打卡 ${player.checkedAt.length} 处地标`,
    })),
  voyageMoments: (community, { id }) =>
    settledPlaysOf(community, id).map(({ endedAt }) => ({ kind: "expeditions", at: endedAt })),
  // The spread comes first so that the member's own times and position win over fields of the same
  // name. For a host without a seat both are undefined and drop out of the JSON.
  exportMember: (community, { id }) => ({
    expeditions: gamesWith(community, id).map((game) => ({
      ...detailView(community, game, id),
      checkedAt: playerIn(game, id)?.checkedAt.map(isoTime),
      sharedPosition: playerIn(game, id)?.position,
    })),
    lastSeenOnCampus: sightings(community).get(id) ?? null,
  }),
  forgetMember: leaveAllGames,
}
