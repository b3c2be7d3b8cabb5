/*
 * Ties the general marks to the activity catalog: it decides which activities can be marked, turns
 * a member's marks into open actions and sets the sample marks. The lookups go through the coming
 * events alone, so an activity that is over can't be marked and gives no due time.
 */
import { ACTIVITY_ITEM_PREFIX } from "@/core/activityItemId"
import type { Community } from "../../community"
import type { OpenAction } from "../../featureHooks"
import { refusal } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import type { Member } from "../../members/member"
import { keepMark, type MarkableItem, marksOf } from "../commitments/marks"
import { findComingActivity } from "./catalog"

/**
 * Throws for an unknown or past item, so a caller that gets a result may mark it. `expiresAt` is
 * the moment the event leaves the coming list.
 */
export function requireMarkableActivity(community: Community, itemId: string): MarkableItem {
  const found = findComingActivity(community, itemId)
  if (!found) throw refusal(404, "这场活动已不在当前目录")
  return { itemId, title: found.activity.title, expiresAt: found.overAt }
}

/** An exhibition that has been open for days is under way, not due. */
function beginningAhead(community: Community, itemId: string): string | undefined {
  // The two start times differ: the outer one is a number for every event, while the activity's
  // own is undefined as long as the hour is to come. Such an event has no due time either.
  const found = findComingActivity(community, itemId)
  return found && found.startsAt > community.clock.now() ? found.activity.startsAt : undefined
}

export const markedActivityActions = (community: Community, member: Member): OpenAction[] =>
  marksOf(community, member.id, "activity").map(({ id, itemId, title, selectedAt }) => ({
    id: `activity_commitment:${id}`,
    family: "activity_commitment",
    state: "want_to_try",
    role: "self",
    source: "tolva",
    itemId,
    title,
    href: `/activities?${new URLSearchParams({ activity: itemId })}`,
    at: selectedAt,
    dueAt: beginningAhead(community, itemId),
  }))

const SAMPLE_MARKS = {
  "repair-marks": ["u-ye-zhi-qiu", XU],
  "battery-afterlife": ["u-lu-yi-fan", "u-han-mu-yang"],
  "lake-birds": ["u-bai-ning", "u-he-xiao-man", "u-ruan-qing"],
  "failed-startups": ["u-zhou-yu", "u-shen-zhi-xia", "u-qin-lang", "u-leo-wang"],
  "ferry-film": [LIN, XU, "u-liang-xu"],
  "eval-night": ["u-su-wan-qing", "u-daniel-okafor"],
  "lease-clinic": ["u-jiang-yu-bai"],
  "exhibition-debate": ["u-fang-ji-ming", "u-song-zhi-yao"],
  "night-hack": ["u-shao-yi-ming", "u-han-mu-yang", "u-gu-si-yuan"],
}

export function membersWantToTry(community: Community) {
  for (const [id, memberIds] of Object.entries(SAMPLE_MARKS)) {
    // A sample id that isn't among the coming events throws here and stops the step.
    const item = requireMarkableActivity(community, ACTIVITY_ITEM_PREFIX + id)
    for (const memberId of memberIds) keepMark(community, memberId, "activity", item)
  }
}
