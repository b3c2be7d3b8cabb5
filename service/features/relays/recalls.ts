/*
 * Asks members whose course history suits a search whether they would take the answering role, and
 * records what they answer. A search's goal leads to a role, the role to fitting members, and each
 * of them to a notice. The notices are the memory of it all: whether somebody was asked is found
 * by searching them, and the decision is written into the notice's payload. A confirmation
 * publishes an intent for the member who was asked, which also takes them out of later rounds.
 */
import * as v from "valibot"
import { type RelayGoal, relayGoalOf } from "@/features/relay/protocol/contracts"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { marksOn } from "../commitments/marks"
import { recordsOfCourse, vexoReadings } from "../courseHistory/records"
import { courseOfItem } from "../courses/knownCourses"
import { type Notice, notices, noticesOf, sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import { findIntent, type RelayIntent } from "./intents"
import { findRelayItem } from "./items"
import { publishIntent } from "./publishIntent"

/**
 * Both lists hold member ids; they may overlap and repeat an id.
 */
type History = { taken: string[]; interested: string[] }

/** For each goal around a course: the role that answers it, and whose history suggests that role. */
const RECALLED: Partial<
  Record<RelayGoal, { goal: RelayGoal; wish: string; fits: (history: History) => string[] }>
> = {
  study_together: {
    goal: "study_together",
    wish: "想找学习搭子",
    // Somebody in both lists comes out twice here; fittingMembers removes the repeat.
    fits: ({ taken, interested }) => [...taken, ...interested],
  },
  ask_course_experience: {
    goal: "offer_course_experience",
    wish: "想请教修过的人",
    fits: ({ taken }) => taken,
  },
  offer_course_experience: {
    goal: "ask_course_experience",
    wish: "愿意分享修课经验",
    // With taken [A] and interested [A, B] only B is asked, since A has had the course already.
    fits: ({ taken, interested }) => interested.filter((id) => !taken.includes(id)),
  },
}

/**
 * An item that is no known course gives two empty lists, so nobody is asked about it.
 */
function historyOf(community: Community, itemId: string): History {
  const course = courseOfItem(itemId)
  if (!course) return { taken: [], interested: [] }
  const readers = [...vexoReadings(community)].filter(([, ids]) => ids.includes(course.id)).map(([id]) => id)
  return {
    taken: recordsOfCourse(community, course).map(({ memberId }) => memberId),
    interested: [...marksOn(community, itemId).map(({ memberId }) => memberId), ...readers],
  }
}

const isRecall = ({ kind }: Notice) => kind === "context_relay_recall"

/** Whoever has paused a search of their own for that role is left in peace. */
function fittingMembers(community: Community, { memberId, itemId, goal }: RelayIntent) {
  // Goals without an entry, such as going to an event together, recall nobody.
  const recalled = RECALLED[goal]
  if (!recalled) return []
  // The earlier notice is matched by recipient, item and suggested role, not by searcher. Two
  // members searching for the same thing therefore cause one question, while one member may be
  // asked about two different roles in the same course.
  return [...new Set(recalled.fits(historyOf(community, itemId)))]
    .filter((id) => id !== memberId && !isInShadow(community, id))
    .filter((id) => !findIntent(community, id, itemId, recalled.goal))
    .map((id) => ({
      ...recalled,
      id,
      wasAsked: [...notices(community).values()].some(
        (notice) =>
          isRecall(notice) &&
          notice.toUserId === id &&
          notice.payload.itemId === itemId &&
          notice.payload.suggestedGoal === recalled.goal,
      ),
    }))
}

export const NO_RECALL = { prompted: false, status: "none" }

/** What has become of a search's recall so far. */
export const recallSummaryOf = (community: Community, intent: RelayIntent) =>
  fittingMembers(community, intent).some(({ wasAsked }) => wasAsked)
    ? { prompted: false, status: "already_prompted" }
    : NO_RECALL

/**
 * Asks each member whose history fits, once. No recall has an actor: it would vanish with a block of the searcher. Nor does
 * the searcher learn that one across a block hears nothing, since that would tell of their history.
 */
export function sendRecalls(community: Community, intent: RelayIntent) {
  const { source, itemId, title, activatedAt } = intent
  // Members across a block stay in this list. If the only fitting member is one of them, the
  // searcher still gets "prompted", the same answer as without the block.
  const unasked = fittingMembers(community, intent).filter(({ wasAsked }) => !wasAsked)
  for (const { id, goal, wish } of unasked) {
    sendNotice(community, {
      toUserId: id,
      isWithheld: isBlockedBetween(community, intent.memberId, id),
      kind: "context_relay_recall",
      title: `《${title}》· 有人${wish}`,
      body: "你和这门课有过交集，所以匿名问你一声。",
      payload: { source, itemId, suggestedGoal: goal, actionable: true },
      createdAt: activatedAt,
    })
  }
  // A repeated search finds nobody unasked and reports "already_prompted", as long as one of those
  // asked still has no intent for the role.
  return unasked.length > 0 ? { prompted: true, status: "prompted" } : recallSummaryOf(community, intent)
}

const AnswerSchema = v.object({
  notificationId: v.string(),
  action: v.picklist(["confirm", "decline", "viewed"]),
})

export const recallEndpoints = memberRouter()

/** The first decision stands; a later one is answered with it. */
recallEndpoints.post("/api/context-relay/recall/respond", async (c) => {
  const { community, member } = c.var
  const { notificationId, action } = await readBody(c, AnswerSchema)
  // Searched among the member's own notices, so the id of somebody else's recall ends in the 404
  // below.
  const recall = noticesOf(community, member.id).find(
    (notice) => isRecall(notice) && notice.id === notificationId,
  )
  // Without a recall this looks for the text "undefined", finds no item, and the check below
  // refuses.
  const item = findRelayItem(community, "vexo", String(recall?.payload.itemId))
  const goal = relayGoalOf("vexo", recall?.payload.suggestedGoal)
  if (!recall || !item || !goal) throw refusal(404, "没有找到这次询问")

  const { payload } = recall
  recall.read = true
  // Once confirmed, the intent is out, and declining would not take it back. The other way round,
  // a confirmation after a decline passes here and is answered with "declined".
  if (action === "decline" && payload.recallDecision === "confirmed")
    throw refusal(409, "你已经确认过了 · 可以在这门课的接力里暂停")
  // Clearing the flag at the first decision keeps a second confirmation from publishing again.
  // Viewing only marks the notice as read and leaves the question open.
  if (action !== "viewed" && payload.actionable) {
    payload.actionable = false
    payload.recallDecision = action === "confirm" ? "confirmed" : "declined"
    const { itemId, title } = item
    if (action === "confirm")
      publishIntent(community, { memberId: member.id, source: "vexo", itemId, title, goal })
  }
  // Still undefined if the member has only viewed it; the JSON then has neither decision nor
  // status.
  const decision = payload.recallDecision as "confirmed" | "declined" | undefined
  return c.json({ ok: true, decision, status: decision === "confirmed" ? "waiting" : undefined })
})
