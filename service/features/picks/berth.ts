/*
 * Picks up to three strangers for a member, with the first thing they have in common as the
 * reason. The choice is not stored: the same round number gives the same shuffle, so picks stay
 * put until noon unless the candidates change.
 */
import type { BerthPick } from "@/core/queries/captainsPicks"
import { shanghaiDayNumber } from "@/core/shanghaiTime"
import { memberRouter } from "../../http/context"
import { HOUR_MS } from "../../time"
import { strangersFor } from "./overlaps"
import { bottleOfTheWeek } from "./weeklyBottles"

const PICKS = 3

export const berthEndpoints = memberRouter()

berthEndpoints.get("/api/berth", (c) => {
  const { community, member } = c.var
  // Twelve hours back makes the day change at noon in Shanghai: 11:55 on the 3rd still counts as
  // the 2nd, 12:05 as the 3rd.
  const lastNoon = shanghaiDayNumber(community.clock.now() - 12 * HOUR_MS)
  // This call can also fish out the week's bottle, and its person is kept out of the berth.
  const inBottle = bottleOfTheWeek(community, member)?.peerId
  const strangers = strangersFor(community, member, lastNoon).filter(({ peer }) => peer.id !== inBottle)
  // Half the community shares a school: all places but one go to those with more in common.
  const closer = strangers.filter(({ overlaps }) => !overlaps[0]?.endsWith("校友")).slice(0, PICKS - 1)
  // The set drops those already among the closer ones and keeps the order: closer A and B with
  // strangers C, A, D, B give A, B, C.
  const berth = [...new Set([...closer, ...strangers])].slice(0, PICKS).map(
    ({ peer: { id, name, avatarUrl, memberNo, grade, role }, overlaps: [reason = ""] }): BerthPick => ({
      id,
      name,
      avatarUrl,
      initials: [...name][0] ?? "",
      memberNo,
      grade,
      subtitle: role,
      reason,
    }),
  )
  return c.json({ ok: true, berth, empty: berth.length === 0 })
})
