import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS, HOUR_MS } from "../../time"
import { addCheckin } from "./checkins"

const DONE: [daysAgo: number, deedId: string, category: string, title: string, note: string][] = [
  [
    24,
    "both-build-one-night-prototype",
    "cross",
    "一个通宵做出能动的原型",
    "凌晨四点它叠好了第一条毛巾，歪的。",
  ],
  [37, "both-failure-meal", "ritual", "为一次失败吃顿饭", "论文被拒，点了全桌最贵的鱼。"],
  [52, "both-user-interview", "cross", "找一个真实用户聊半小时", "洗衣房阿姨说，难的不是叠，是配袜子。"],
  [66, "both-answer-junior", "cross", "认真回答一位学弟学妹", "他问该不该读博，我讲了四十分钟减速器。"],
  [83, "both-first-light-photo", "ritual", "拍下校园的第一缕光", "不是起得早，是还没睡。"],
  [97, "both-cross-canteen-meal", "cross", "去对面的食堂吃一顿", "鸡腿饭确实比我们的好，这话不外传。"],
  [121, "both-random-bus-stop", "ritual", "坐到一个没听过的公交站", "下车是一片桃园，回程等了五十分钟。"],
  [140, "both-fifteen-minute-teach", "cross", "用十五分钟教会别人一件事", "教的是单套结，她现在用它绑快递。"],
  [168, "both-phone-seal", "ritual", "封存手机，自习一个下午", "摸了十一次空口袋。"],
  [195, "both-senior-coffee", "cross", "请一位前辈喝咖啡", "准备了八个问题，只用上第一个。"],
]

/** What Lin has done over the months and kept to herself. */
export function earlierCheckins(community: Community) {
  for (const [daysAgo, deedId, category, title, note] of DONE) {
    const at = community.clock.now() - daysAgo * DAY_MS - (daysAgo % 9) * HOUR_MS
    addCheckin(community, LIN, { deedId, category, title, note, school: "BOTH", visibility: "private" }, at)
  }
}
