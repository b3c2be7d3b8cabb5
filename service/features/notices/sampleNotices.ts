/*
 * Fills Lin's inbox by carrying out the deeds that notices tell of, instead of writing their texts
 * here. The steps of other features come first, since they supply the idea, the invitations and
 * the course histories that the rest builds on. Later deeds are dated back from one reading of the
 * clock or from the invitation they answer, and the read marks are set last, over all that has
 * been sent.
 */
import { courseItemKey } from "@/features/courses/record/course"
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { applyStep } from "../../scenes"
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../time"
import { courseHistories } from "../courseHistory/scenes"
import { KNOWN_COURSES } from "../courses/knownCourses"
import { requestIntro } from "../intros/intros"
import { announceAnswer } from "../messages/announceAnswer"
import { invitationsOf } from "../messages/invitations"
import { busyInbox } from "../messages/scenes/busyInbox"
import { answerPoolItem } from "../pool/answers"
import { poolItemsSeenBy } from "../pool/poolItems"
import { samplePool } from "../pool/samplePool"
import { activateIntent } from "../relays/intents"
import { sendRecalls } from "../relays/recalls"
import { sampleTouches } from "../touches/sampleTouches"
import { notices } from "./notices"

/** Lin has taken the course that somebody wants to hear about. */
function askAboutCourse(community: Community, at: number) {
  const course = KNOWN_COURSES.find(({ name }) => name === "创办新企业")
  // Without this course in the list, the sample just has no recall.
  if (!course) return
  const wish = { source: "vexo", itemId: courseItemKey(course.id), title: course.name } as const
  const intent = activateIntent(
    community,
    { ...wish, memberId: "u-ye-zhi-qiu", goal: "ask_course_experience" },
    at,
  )
  // Recalls go to members whose course history fits, so courseHistories must have been applied
  // before.
  sendRecalls(community, intent)
}

/** Lin has a notice of each form, each sent by the record behind it. What is older than a day has been read. */
export function sampleNotices(community: Community) {
  for (const step of [busyInbox, samplePool, sampleTouches, courseHistories]) applyStep(community, step)
  const now = community.clock.now()

  requestIntro(community, {
    requesterId: "u-han-mu-yang",
    bridgeId: LIN,
    targetId: "u-zhou-yu",
    draft:
      "林舟，想请你帮忙判断一件事——\n我想认识周屿，问问做储能的公司里，学物理的人每天到底在干什么，30 分钟就行。\n不方便就直说，没关系的。",
    createdAt: now - 6 * MINUTE_MS,
  })
  const idea = poolItemsSeenBy(community, "idea", LIN).find(({ authorId }) => authorId === LIN)
  if (idea) answerPoolItem(community, idea, "u-gu-si-yuan", now - 4 * HOUR_MS)
  askAboutCourse(community, now - 2 * HOUR_MS)
  for (const invitation of invitationsOf(community, LIN)) {
    // Only invitations that Lin sent and somebody answered. The answer is dated an hour after the
    // invitation, so an old one brings a notice that already counts as read.
    if (invitation.fromUserId === LIN && ["accept", "decline"].includes(invitation.status))
      announceAnswer(community, invitation, invitation.createdAt + HOUR_MS)
  }
  // Applies to every member's notices, not just Lin's. One of 25 hours becomes read, one of
  // exactly 24 does not, and one already read stays so.
  for (const notice of notices(community).values()) notice.read ||= now - notice.createdAt > DAY_MS
}
