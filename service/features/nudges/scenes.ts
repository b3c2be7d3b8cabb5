/*
 * Sets up conversations in which Lin's reminders are already due, and lists the steps of the
 * fuller scene that includes them. Times are counted back from the community's clock, so the
 * reminders are due whatever that clock says. Nothing is sent here: the scene leaves messages and
 * agreed plans for the nudges to find.
 */
import { randomUUID } from "node:crypto"
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS, HOUR_MS, isoTime } from "../../time"
import { weekOfQuestions } from "../dailyQuestions/feature"
import { linsCheckins } from "../deeds/feature"
import { addMessage } from "../messages/conversations"
import { addAcceptedInvitation } from "../messages/scenes/acceptedInvitation"
import { sampleThreads } from "../messages/scenes/sampleThreads"
import { startPicking } from "../picks/overlaps"
import { sevenDivides } from "../stances/scenes"
import { sampleTouches } from "../touches/sampleTouches"
import { sampleVisits } from "../visits/sampleVisits"
import { sampleWall } from "../wall/scenes/sampleWall"

const TANG = "u-tang-di"

const PAST_MEETUPS = [
  {
    toUserId: "u-gu-si-yuan",
    kind: "喝咖啡",
    message: "思源师兄好，想请教怎么从一堆传感器数据里看出哪一路在说谎。",
    place: "图书馆一层的咖啡角",
    hoursAgo: 20,
  },
  {
    toUserId: "u-ding-xu",
    kind: "吃饭",
    message: "丁师兄好，听说你攀岩。我在给机械手调抓力，想听听人是怎么知道自己快抓不住的。",
    place: "岩馆楼下的面馆",
    hoursAgo: 70,
  },
]

/** Lin has left a question unanswered for four days, and has two meetups behind him. */
export function looseEnds(community: Community) {
  const now = community.clock.now()
  const invitedByLin = { fromUserId: LIN, openedAt: now - 6 * DAY_MS }

  const chips = addAcceptedInvitation(community, {
    ...invitedByLin,
    toUserId: TANG,
    kind: "线上30分钟",
    message: "唐老师好，我们的控制板一热就丢步，想请您帮忙看看是不是芯片选错了。",
  })
  // Lin's message has to come before the reply, since the reminder depends on who wrote last.
  addMessage(chips, LIN, "照片发您了，跑二十分钟就烫手。", now - 5 * DAY_MS)
  // Four days old against a limit of three, so the reminder is due and is dated one day back.
  addMessage(
    chips,
    TANG,
    "芯片没选错，是你把它闷在电机旁边了。挪开三厘米再跑一遍，多少度？",
    now - 4 * DAY_MS,
  )

  // The place and the hours belong to the plan and are taken out before the rest is passed on as
  // an invitation.
  for (const { place, hoursAgo, ...invitation } of PAST_MEETUPS) {
    const { occasions } = addAcceptedInvitation(community, { ...invitedByLin, ...invitation })
    const meetingAt = isoTime(now - hoursAgo * HOUR_MS)
    // Written straight into the occasion as already agreed, since only an agreed plan leads to a
    // question. The id has to be unique because receipts are kept by it.
    occasions[0].plan = { id: randomUUID(), byUserId: LIN, meetingAt, place, version: 1, isAgreed: true }
  }
}

/** Something for each card of today's wake on Lin's home. */
export const FULL_WAKE = [
  sampleTouches,
  sampleVisits,
  sampleThreads,
  looseEnds,
  linsCheckins,
  startPicking,
  weekOfQuestions,
  sevenDivides,
  sampleWall,
]
