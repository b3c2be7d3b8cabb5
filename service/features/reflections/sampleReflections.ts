/*
 * Writes Lin's sample reflections on deeds she has checked in, one in the first step and nine
 * older ones in the second. Each sample goes through `reflectOn`, which finds the check-in, dates
 * the reflection from it and stores it with `reviseSource`. That path skips the endpoints' checks
 * for an offer and a revision, so the lookup of the check-in is what ties a sample to a real deed.
 */
import { EXPLORATION_REFLECTION_PROMPT_VERSION } from "@/features/reflections/records/questions"
import type { ReflectionContent } from "@/features/reflections/records/reflectionRecords"
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { applyStep } from "../../scenes"
import { DAY_MS } from "../../time"
import { checkinsOf } from "../deeds/checkins"
import { earlierCheckins } from "../deeds/earlierCheckins"
import { reviseSource, stateOf, writtenReflection } from "./reflections"

type Sample = [
  deedId: string,
  ReflectionContent["discoveryCode"],
  ReflectionContent["nextStepCode"],
  text: string,
]

const ON_THE_PROTOTYPE: Sample = [
  "both-build-one-night-prototype",
  "liked_more",
  "adjust",
  "原来让我高兴的不是它动了，是有人陪我等它动。下次从早上开始做。",
]

const OLDER: Sample[] = [
  [
    "both-failure-meal",
    "liked_more",
    "pause",
    "说出来才发现，一桌四个人被同一个会拒过。希望短期内用不着再吃一顿。",
  ],
  ["both-user-interview", "liked_more", "repeat", "二十分钟推翻了我半年的假设。该早点去，带着袜子去。"],
  ["both-answer-junior", "liked_less", "adjust", "他要的是有人听，我给的是一堂课。下回先问他在怕什么。"],
  ["both-first-light-photo", "as_expected", "adjust", "天是好看的，人是木的。想睡够了再看一次。"],
  [
    "both-cross-canteen-meal",
    "as_expected",
    "branch",
    "只隔一条街，聊的东西完全不一样。想去蹭一节他们的课。",
  ],
  ["both-random-bus-stop", "still_unclear", "pause", "那天什么也没想明白，可是回来以后一直记得。"],
  ["both-fifteen-minute-teach", "liked_more", "branch", "手比嘴会教。也许可以给新生开一次焊接小课。"],
  ["both-phone-seal", "liked_less", "repeat", "难受得超出预料，所以更该再来一次。"],
  ["both-senior-coffee", "liked_more", "repeat", "她讲自己走错的那两年，比任何建议都管用。"],
]

/** Two days after the deed. */
function reflectOn(community: Community, [sourceId, discoveryCode, nextStepCode, reflectionText]: Sample) {
  // Has to come before the lookup, which throws when Lin has no check-in for the deed. A mistyped
  // deed id therefore stops the scene and leaves no reflection without a source.
  applyStep(community, earlierCheckins)
  const checkin = checkinsOf(community, LIN).find(({ deedId }) => deedId === sourceId)
  if (!checkin) throw new Error(`Lin has not done "${sourceId}".`)
  const content: ReflectionContent = {
    sourceType: "deed",
    sourceId,
    discoveryCode,
    nextStepCode,
    reflectionText,
    visibility: "private",
    promptVersion: EXPLORATION_REFLECTION_PROMPT_VERSION,
  }
  // Counted from the check-in and not from the clock: a deed completed on the 10th at 09:00 UTC is
  // reflected on at 09:00 UTC on the 12th.
  const at = Date.parse(checkin.completedAt) + 2 * DAY_MS
  const reflection = writtenReflection(stateOf(community, LIN, content), content, "gt_60s", at)
  reviseSource(community, LIN, content, { reflection })
}

/** Lin has thought over one of her deeds; the others wait for it. */
export const linsReflection = (community: Community) => reflectOn(community, ON_THE_PROTOTYPE)

/** Leaves only this week's waiting, so that her inbox opens on people. */
export function linsOlderReflections(community: Community) {
  // The order of the samples doesn't decide the order of the list, because `reflectionsOf` sorts
  // by `updatedAt`.
  for (const sample of OLDER) reflectOn(community, sample)
}
