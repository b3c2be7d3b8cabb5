/*
 * Fills a community with sample games in three stages of life: gathering, settled and running.
 * Every game goes through addSample, which stores it as a scheduled one with its players, and the
 * later stages are then reached through the same startGame, reachNextPoint and settleGame that
 * real games use. Times are counted from the community's clock, so the scenes stay ahead of or
 * behind the present whenever they are built. The past ones hand their own times to these
 * functions instead of letting them happen now.
 */
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { campusMidnight, DAY_MS, HOUR_MS, MINUTE_MS } from "../../time"
import { storedPods } from "../pods/pods"
import { reachNextPoint, settleGame, startGame } from "./course"
import { addGame, addPlayer, type Game } from "./games"
import { landmarksByIds } from "./landmarks"
import { SAMPLE_GAMES } from "./sampleIds"
import { noteSighting } from "./sightings"

const HAN = "u-han-mu-yang"
const SU = "u-su-wan-qing"
const ZHOU = "u-zhou-yu"
const GU = "u-gu-si-yuan"
const YE = "u-ye-zhi-qiu"
const FANG = "u-fang-ji-ming"
const SONG = "u-song-zhi-yao"
const BAI = "u-bai-ning"
const HE = "u-he-xiao-man"

type Sample = Pick<
  Game,
  "id" | "campus" | "title" | "theme" | "hostId" | "capacity" | "minPlayers" | "dueAt"
> & {
  /**
   * In the order of the route, so the last one is the treasure.
   */
  landmarkIds: string[]
  /**
   * In the order of joining, which settledGame also uses to match players with their rows of
   * CHECKINS.
   */
  playerIds: string[]
}

function addSample(community: Community, { landmarkIds, playerIds, ...plan }: Sample): Game {
  // A day before the due time or before now, whichever is earlier, so no sample is created in the
  // future: a game due in three days was created yesterday, one due six days ago was created seven
  // days ago.
  const createdAt = Math.min(plan.dueAt, community.clock.now()) - DAY_MS
  const route = landmarksByIds(plan.campus, landmarkIds)
  const game = addGame(community, { ...plan, timeMode: "scheduled", route, createdAt })
  // One hour apart, beginning an hour after the creation. Five players take five of the 24 hours,
  // so all have joined before the game is due.
  for (const [index, id] of playerIds.entries()) addPlayer(game, id, createdAt + (index + 1) * HOUR_MS)
  return game
}

/** That hour on the campuses, so many days from today: games are played by daylight. */
function dayAt({ clock }: Community, days: number, hour: number) {
  // Counts from midnight on the campuses: 1 and 14 mean tomorrow at 14:00, and -6 and 15 mean six
  // days ago at 15:00.
  const now = clock.now()
  return campusMidnight(now) + days * DAY_MS + hour * HOUR_MS
}

/**
 * The three games differ in how full they are: three players where four are needed, five where
 * four are needed with room for more, and four of four.
 */
export function scheduledGames(community: Community) {
  addSample(community, {
    id: SAMPLE_GAMES.oldCampus,
    campus: "zur",
    title: "红砖与圆顶",
    theme: "老校区建筑史，从一道门走到一座馆",
    hostId: GU,
    landmarkIds: ["zur-old-gate", "zur-sundial", "zur-domed-hall", "zur-old-library"],
    capacity: 12,
    minPlayers: 4,
    dueAt: dayAt(community, 1, 14),
    playerIds: [ZHOU, LIN, YE],
  })
  addSample(community, {
    id: SAMPLE_GAMES.lakeside,
    campus: "dod",
    title: "绕湖半圈，顺便认鸟",
    theme: "走得慢也没关系，望远镜我带",
    hostId: SONG,
    landmarkIds: ["dod-west-gate", "dod-pillars", "dod-pagoda", "dod-bell-pavilion", "dod-north-garden"],
    capacity: 16,
    minPlayers: 4,
    dueAt: dayAt(community, 3, 9),
    playerIds: [FANG, BAI, HE, SU, HAN],
  })
  addSample(community, {
    id: SAMPLE_GAMES.full,
    campus: "zur",
    title: "三个操场拉练",
    theme: "穿跑鞋来，最后到的那队请豆浆",
    hostId: HAN,
    landmarkIds: ["zur-west-track", "zur-east-track", "zur-dorm-field"],
    capacity: 4,
    minPlayers: 4,
    dueAt: dayAt(community, 5, 8),
    playerIds: [HAN, ZHOU, GU, FANG],
  })
  // Sightings are kept apart from the games, so they are noted separately here, for members on
  // each campus.
  for (const id of [ZHOU, YE, GU]) noteSighting(community, id, "zur")
  for (const id of [BAI, HE]) noteSighting(community, id, "dod")
}

/** The minutes after the start at which each player reached each point, in the order of joining. */
const CHECKINS = [
  [6.5, 14, 23.7],
  [6.6, 14.2, 24.1],
  [8, 19, 31.4],
  [8.3, 19.5],
]

export function settledGame(community: Community) {
  const dueAt = dayAt(community, -6, 15)
  const game = addSample(community, {
    id: SAMPLE_GAMES.settled,
    campus: "zur",
    title: "水边的三个谜",
    theme: "跟着水走，从园子找到草坪",
    hostId: SU,
    landmarkIds: ["zur-island-garden", "zur-lotus-pond", "zur-sundial"],
    capacity: 8,
    minPlayers: 4,
    dueAt,
    playerIds: [LIN, XU, ZHOU, YE],
  })
  // Seats are dealt at the start, so this comes before the check-ins and before the pods are
  // looked up through the seats. Passing dueAt puts the start in the past.
  startGame(community, game, dueAt)
  for (const [index, player] of game.players.entries()) {
    // Replayed player by player rather than by the clock. The rows of CHECKINS are sorted by
    // arrival, 23.7, 24.1 and 31.4 minutes, so the order of the calls and the times agree on who
    // came first.
    for (const minutes of CHECKINS[index] ?? [])
      reachNextPoint(community, game, player, dueAt + minutes * MINUTE_MS)
    // Messages of a game played days ago shouldn't show up as unread.
    for (const { unreadBy } of storedPods(community).get(player.seat?.podId ?? "")?.messages ?? [])
      unreadBy.clear()
  }
  // The fourth player reached only two of three points, so the game is ended explicitly, at 40
  // minutes, after the last arrival at 31.4.
  settleGame(community, game, dueAt + 40 * MINUTE_MS)
}

export function runningGame(community: Community) {
  // Two minutes in the past, and no check-ins follow, so all four players are still on the way to
  // the first point.
  const dueAt = community.clock.now() - 2 * MINUTE_MS
  const game = addSample(community, {
    id: SAMPLE_GAMES.running,
    campus: "zur",
    title: "中轴线快走",
    theme: "一道门、一只钟、一顶圆帽子",
    hostId: LIN,
    landmarkIds: ["zur-old-gate", "zur-sundial", "zur-domed-hall"],
    capacity: 8,
    minPlayers: 4,
    dueAt,
    playerIds: [LIN, XU, HAN, SU],
  })
  startGame(community, game, dueAt)
}
