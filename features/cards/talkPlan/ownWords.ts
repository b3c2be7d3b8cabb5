/*
 * Fills the gaps of a plan just begun, first the time and then the topic, each only where the plan
 * has none. The topic is read for the first person invited.
 */
import { tellWhen, whenAfter } from "@/core/plan/when"
import { readInvitation } from "@/core/sentences/invitation"
import { CONFIDED } from "@/core/sentences/keptBack"
import { findTime } from "@/core/sentences/times"
import type { Step } from "./question"

/** "周六五棵松有球赛，约周屿一起去看": where no label tells what for, or when, the request's own words do. */
export const withOwnWords: Step = (next, { asked, members, invited, isRequest, ownWords }) => {
  const { askedAt, query } = asked
  const [[to] = []] = invited
  if (!isRequest || !to || next.isInEnglish || next.isTable || next.wording) return next
  // `end` is the index of the last word of the time, hence the slice to `end + 1`.
  const [from, end = 0] = tellWhen(next.when) ? [] : (findTime(ownWords) ?? [])
  const time = from === undefined ? undefined : ownWords.slice(from, end + 1)
  const timed = time ? { ...next, when: whenAfter({}, time, { saidAt: askedAt }), saidAt: askedAt } : next
  if (next.deed || next.matters.length + next.sentences.length > 0) return timed
  // Clauses that name the known place are left out, so as not to say it twice.
  const topic = readInvitation(query, members, askedAt, to, "")
    .topic.split("，")
    .filter((one) => one && !CONFIDED.test(one) && !(next.place && one.includes(next.place)))
  return topic.length > 0 ? { ...timed, matters: [topic.join("，")] } : timed
}
