/*
 * Fills in ten older private check-ins for one member, 24 to 195 days back, by way of the same
 * addCheckin that the endpoint uses.
 */
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS, HOUR_MS } from "../../time"
import { addCheckin, sampleDeed } from "./checkins"

/**
 * Each deed may stand here once, since addCheckin replaces an earlier check-in for the same deed.
 */
const DONE: [daysAgo: number, deedId: string, note: string][] = [
  [24, "both-build-one-night-prototype", "凌晨四点它叠好了第一条毛巾，歪的。"],
  [37, "both-failure-meal", "论文被拒，点了全桌最贵的鱼。"],
  [52, "both-user-interview", "洗衣房阿姨说，难的不是叠，是配袜子。"],
  [66, "both-answer-junior", "他问该不该读博，我讲了四十分钟减速器。"],
  [83, "both-first-light-photo", "不是起得早，是还没睡。"],
  [97, "both-cross-canteen-meal", "鸡腿饭确实比我们的好，这话不外传。"],
  [121, "both-random-bus-stop", "下车是一片桃园，回程等了五十分钟。"],
  [140, "both-fifteen-minute-teach", "教的是单套结，她现在用它绑快递。"],
  [168, "both-phone-seal", "摸了十一次空口袋。"],
  [195, "both-senior-coffee", "准备了八个问题，只用上第一个。"],
]

/** What Lin has done over the months and kept to herself. */
export function earlierCheckins(community: Community) {
  for (const [daysAgo, deedId, note] of DONE) {
    // The remainder varies the time of day: 24 days ago becomes 24 days and 6 hours, 37 becomes 37
    // days and 1 hour.
    const at = community.clock.now() - daysAgo * DAY_MS - (daysAgo % 9) * HOUR_MS
    addCheckin(community, LIN, { ...sampleDeed(deedId), note, visibility: "private" }, at)
  }
}
