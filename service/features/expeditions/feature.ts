import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import { DAY_MS, isoTime } from "../../time"
import { expeditionArchiveOf, games, gamesOf } from "./games"

const router = memberRouter()

router.get("/api/expedition/me", (c) => c.json(expeditionArchiveOf(c.var.community, c.var.member.id)))

/** Lin and Xu won on one campus, and got no further than the first landmark on the other. */
function twoGames(community: Community) {
  const now = community.clock.now()
  games(community).push(
    {
      campus: "zur",
      team: new Set([LIN, XU]),
      landmarkIds: ["old-gate", "observatory"],
      won: true,
      endedAt: now - 20 * DAY_MS,
    },
    {
      campus: "dod",
      team: new Set([LIN, XU]),
      landmarkIds: ["pagoda"],
      won: false,
      endedAt: now - 6 * DAY_MS,
    },
  )
}

export const expeditions: Feature = {
  endpoints: [router],
  scenes: { landmarks: { steps: [twoGames] } },
  defaultSteps: [twoGames],
  trajectory: (community, { id }) =>
    gamesOf(community, id).map(({ won, landmarkIds, endedAt }) => ({
      kind: "expedition",
      at: endedAt,
      title: won ? "赢下一局实景探险" : "走完一局实景探险",
      detail: `打卡 ${landmarkIds.length} 处地标`,
    })),
  voyageMoments: (community, { id }) =>
    gamesOf(community, id).map(({ endedAt }) => ({ kind: "expeditions", at: endedAt })),
  exportMember: (community, { id }) => ({
    expeditions: gamesOf(community, id).map(({ campus, landmarkIds, won, endedAt }) => ({
      campus,
      landmarkIds,
      won,
      endedAt: isoTime(endedAt),
    })),
  }),
  forgetMember: (community, { id }) => {
    const played = gamesOf(community, id)
    for (const { team } of played) team.delete(id)
    return played.length
  },
}
