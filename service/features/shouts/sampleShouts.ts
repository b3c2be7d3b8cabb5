/*
 * Fills the community with shouts in various states: open, caught, joined by a group member, and
 * done. Each sample is added, caught and, where marked, recorded and confirmed through the
 * ordinary functions, and its times are moved into the past between these steps.
 */
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS, MINUTE_MS } from "../../time"
import { catchShout } from "./catchShout"
import { answerHelp, recordHelp } from "./helpRecords"
import { SAMPLE_SHOUT } from "./sampleIds"
import { addShout, type NewShout } from "./shouts"
import { threadOf } from "./shoutViews"

/**
 * What a shout takes, plus how the sample is to be played. With isDone there must be a catcher in
 * caughtBy, since without one no help is recorded.
 */
type Sample = NewShout & { id?: string; by: string; minutesAgo: number; caughtBy?: string[]; isDone?: true }

/** The first member has a shout of their own, and has caught none: no thread of theirs comes of these. */
const SAMPLES: Sample[] = [
  {
    id: SAMPLE_SHOUT,
    by: "u-su-wan-qing",
    minutesAgo: 14,
    type: "find",
    body: "明天的脑电预实验临时少了一位被试，求一位右利手、今晚能睡够七小时的同学。地点：医学楼二层。头发上会沾导电膏，洗发水我备好了。",
    whenText: "明天 14:00，约一个半小时",
    targetCampus: "zur",
  },
  {
    by: "u-song-zhi-yao",
    minutesAgo: 55,
    type: "find",
    body: "新到一盒工人放置游戏，规则书我啃完了，包教。输了不复盘，赢了也不许。",
    whenText: "周六 19:00",
    targetCampus: "dod",
    groupMode: true,
    sceneKey: "boardgame",
    groupTitle: "棋牌桌游搭子 · 新太阳学生中心 B104",
    minMembers: 2,
    maxMembers: 5,
    caughtBy: ["u-shao-yi-ming"],
  },
  {
    by: "u-bai-ning",
    minutesAgo: 130,
    type: "find",
    body: "想约一个起得来的人去湖边看鸟。望远镜我多一副，不认识鸟没关系，肯小声说话就行。",
    whenText: "后天日出前后",
    contextType: "deed",
    contextId: "dod-birding-yanyuan",
  },
  {
    by: "u-mia-chen",
    minutesAgo: 260,
    type: "coffee",
    body: "回北京待三天，想请做过海外仓退货的人喝杯咖啡。我们的退货率降下来了，退回来的货却堆成了山。",
    whenText: "这两天下午都行，五道口附近",
  },
  {
    by: "u-daniel-okafor",
    minutesAgo: 420,
    type: "meal",
    body: "来北京四个月，还没吃过隔壁的食堂。求一位同学带路，我能吃辣，也能陪你练英语口语。",
    whenText: "明天午饭",
    targetCampus: "zur",
    forWhom: "alumni_cross",
  },
  {
    by: LIN,
    minutesAgo: 600,
    type: "find",
    body: "找一位会焊防水接头的同学，小船的推进器又进水了。工具和零件都有，缺一双稳的手。",
    whenText: "今明两晚，实验室",
  },
  {
    by: "u-luo-jia-he",
    minutesAgo: 900,
    type: "campus",
    body: "山里书房的一个孩子第一次来北京，想看看大学的图书馆长什么样。求在校同学帮我们两个人约一下入校。",
    whenText: "周日上午",
    targetCampus: "dod",
    forWhom: "family",
    // No province has the code 99.
    idCard: "990101199203150021",
    phone: "12000000913",
    companions: 1,
    companionPii: [{ idCard: "990101201009080012", phone: "12000000914" }],
  },
  {
    by: "u-ruan-qing",
    minutesAgo: 1500,
    type: "custom",
    body: "搬宿舍多出一把民谣吉他，三弦有点打品，别的都好。送给真的打算学的人，自己来背走。",
  },
  {
    by: "u-gu-si-yuan",
    minutesAgo: 1900,
    type: "find",
    body: "第一次跑三十公里，找个人骑车陪后十公里，递水，顺便拦着我别加速。",
    caughtBy: ["u-han-mu-yang"],
  },
  {
    by: "u-meng-xi",
    minutesAgo: 3400,
    type: "coffee",
    body: "用户协议是三年前自己抄的，越看越心虚。想请懂个人信息保护的同学帮我圈出最吓人的三条。",
    caughtBy: ["u-jiang-yu-bai"],
    isDone: true,
  },
  {
    by: "u-yao-jia-yi",
    minutesAgo: 6000,
    type: "meal",
    body: "毕业六年，带学生来比赛，空出一个中午。想再吃一次当年那家麻辣香锅，不知道还在不在。",
    targetCampus: "zur",
    forWhom: "alumni_cross",
    caughtBy: ["u-tang-di"],
    isDone: true,
  },
]

/**
 * A caught sample has to be older than this, or its catch would lie in the future: one from 1900
 * minutes ago is caught 1875 minutes ago.
 */
const CAUGHT_AFTER_MS = 25 * MINUTE_MS
/**
 * Likewise a done sample has to be more than a day old: one from 3400 minutes ago has its help
 * recorded 1960 minutes ago.
 */
const HELPED_AFTER_MS = DAY_MS

export function sampleShouts(community: Community) {
  const now = community.clock.now()
  // The fields for playing the sample are taken out here, so that only the shout's own data reach
  // addShout.
  for (const { id, by, minutesAgo, caughtBy = [], isDone, ...given } of SAMPLES) {
    // Dated back only afterwards: an expired shout can't be caught.
    const shout = addShout(community, by, given, id)
    for (const memberId of caughtBy) catchShout(community, shout, memberId)
    shout.createdAt = now - minutesAgo * MINUTE_MS
    // The catch had stamped the present time. The group shout has one catcher and room for five
    // members, so it is still open and has no claim time to move.
    if (shout.claimedAt) shout.claimedAt = shout.createdAt + CAUGHT_AFTER_MS
    const thread = threadOf(community, shout)
    // Two members may share an older thread, whose opening must not move forward.
    if (thread && shout.claimedAt) thread.openedAt = Math.min(thread.openedAt, shout.claimedAt)
    if (isDone && shout.catcherId) {
      recordHelp(community, shout, shout.catcherId, shout.createdAt + HELPED_AFTER_MS)
      // The oldest sample's help was recorded 4560 minutes ago, past the three days (4320), so it
      // counts by the clock already; confirming is accepted all the same.
      if (shout.help) answerHelp(community, shout, shout.help, { action: "confirm" })
    }
  }
}
