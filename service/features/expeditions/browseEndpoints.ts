/*
 * Answers the questions asked before joining a game: which points a campus has, which scheduled
 * games can be joined, and what is going on in the realtime lobby. The router is open, so member
 * may be undefined and each handler has to cope with that. Games come through currentGames, which
 * first brings them up to date, and are then narrowed by time mode, phase and visibility before a
 * view shapes them for the viewer.
 */
import type { Context } from "hono"
import * as v from "valibot"
import { openRouter, refusal } from "../../http/context"
import { CampusSchema, isOnCampus } from "./checks"
import { currentGames } from "./course"
import { isHiddenFrom, isUnderWay, playerIn, takesPart } from "./games"
import { LANDMARKS } from "./landmarks"
import { noteSighting, recentlyOnCampus } from "./sightings"
import { listItemView, lobbyEntryView } from "./views"

function requireCampus(c: Context) {
  const result = v.safeParse(CampusSchema, c.req.query("campus"))
  if (!result.success) throw refusal(400, "请选择校区")
  return result.output
}

export const browseEndpoints = openRouter()

browseEndpoints.get("/api/expedition/points", (c) =>
  c.json({ points: LANDMARKS[requireCampus(c)].map(({ id, name, area }) => ({ id, name, area })) }),
)

/** The earliest first. A running game stays listed for those who are in it, as their way back. */
browseEndpoints.get("/api/expedition/list", (c) => {
  const { community, member } = c.var
  // Without a campus the list covers both, but one that is given and unknown is refused with 400.
  const campus = c.req.query("campus") ? requireCampus(c) : undefined
  const listed = currentGames(community)
    .filter((game) => game.timeMode === "scheduled" && (!campus || game.campus === campus))
    .filter((game) => (member && takesPart(game, member.id) ? isUnderWay(game) : game.phase === "gathering"))
    .filter((game) => !isHiddenFrom(community, game, member?.id))
    .sort((one, other) => one.dueAt - other.dueAt)
  return c.json({ items: listed.map((game) => listItemView(community, game, member?.id)) })
})

browseEndpoints.get("/api/expedition/lobby", (c) => {
  const { community, member } = c.var
  const campus = requireCampus(c)
  const games = currentGames(community).filter(
    (game) => game.timeMode === "realtime" && !isHiddenFrom(community, game, member?.id),
  )
  // Looked up before the campus filter, so a member finds the way back to a running game on the
  // other campus too. With several, the last one counts.
  const own = games.findLast((game) => isUnderWay(game) && playerIn(game, member?.id))
  const ambientKnown = isOnCampus(campus, {
    lat: Number(c.req.query("lat")),
    lng: Number(c.req.query("lng")),
  })
  // Noted for signed-in members whose position falls on the campus they ask about.
  if (ambientKnown && member) noteSighting(community, member.id, campus)
  // The address may hold a position, and the HTTP cache on the device would keep it.
  c.header("Cache-Control", "no-store")
  // A null ambientOnline means the position didn't allow a count, while 0 means that nobody else
  // was seen.
  return c.json({
    lobbies: games
      .filter((game) => game.campus === campus && game.phase === "gathering")
      .map((game) => lobbyEntryView(community, game, member?.id)),
    myActive: own ? lobbyEntryView(community, own, member?.id) : null,
    ambientKnown,
    ambientOnline: ambientKnown ? recentlyOnCampus(community, campus, member?.id).length : null,
  })
})
