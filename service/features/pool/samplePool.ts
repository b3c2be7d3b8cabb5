/*
 * Puts five ideas and five bounties of different ages into the pool. They go through `addPoolItem`
 * like posted ones, so recipients get notices too, but the checks of the posting endpoint don't
 * run.
 */
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { MINUTE_MS } from "../../time"
import { addPoolItem } from "./poolItems"

/**
 * `to` is stored as it stands and each entry gets a notice, so it should hold existing members,
 * without duplicates or the author.
 */
type Sample = { by: string; to: string[]; minutesAgo: number; body: string; reward?: number }

const IDEAS: Sample[] = [
  {
    by: "u-ye-zhi-qiu",
    to: [XU, "u-luo-jia-he", "u-song-zhi-yao"],
    minutesAgo: 35,
    body: "草坪上被踩出来的小路，比规划图诚实多了。想把两个校园里的都画下来，拼成一张学生自己投票投出来的地图。",
  },
  {
    by: "u-wen-ru-ye",
    to: [LIN, "u-lu-yi-fan", "u-shen-zhi-xia"],
    minutesAgo: 310,
    body: "夜班护士有一半的步数花在取东西上。不需要会聊天的机器人，只要一辆认得路、会自己等电梯的小推车，很难吗？",
  },
  {
    by: "u-fang-ji-ming",
    to: ["u-jiang-yu-bai", "u-liang-xu", "u-ruan-qing"],
    minutesAgo: 1100,
    body: "办一场反着来的辩论：谁先把对方的观点复述到对方点头，谁赢。",
  },
  {
    by: LIN,
    to: ["u-gu-si-yuan", "u-bai-ning", "u-han-mu-yang"],
    minutesAgo: 2300,
    body: "实验室的无人小船每周都要下水空跑，不如顺手挂个探头。一年的水温和浊度，会有人用得上吗？",
  },
  {
    by: "u-zhuoma-yangjin",
    to: [XU, "u-yao-jia-yi", "u-meng-xi", "u-liang-xu"],
    minutesAgo: 4700,
    body: "营地冬天空着六间房。要是有人写不完论文，可以来住两周，没有信号，每天帮我劈半小时柴就行。",
  },
]

const BOUNTIES: Sample[] = [
  {
    by: "u-zhou-yu",
    to: [LIN, "u-tang-di", "u-qin-lang"],
    minutesAgo: 80,
    reward: 3,
    body: "户外电池柜一到后半夜就在里面结露，加热片和呼吸阀都试过了。有没有做过船用或车用密封的人，告诉我漏想了什么？",
  },
  {
    by: XU,
    to: ["u-qiao-an-ran", "u-jiang-yu-bai", "u-liang-xu"],
    minutesAgo: 540,
    reward: 1,
    body: "纪录片里，摊主的收音机正好放了四十秒老歌，和她说话的声音分不开。送影展之前，这段要不要去拿授权？",
  },
  {
    by: "u-yin-mo",
    to: ["u-zhou-yu", "u-cheng-mu-yuan", "u-wei-dong-lai"],
    minutesAgo: 1350,
    reward: 2,
    body: "做了五年咨询，想去工厂管一条真的产线。走过这条路的人，头三个月最丢脸的事是什么？我想提前丢完。",
  },
  {
    by: "u-yao-jia-yi",
    to: ["u-han-mu-yang", "u-su-wan-qing", LIN],
    minutesAgo: 2900,
    reward: 1,
    body: "五十二个学生，预算两百块，怎么让每个人都亲手测一次声速？教室里没有电脑，手机也不能带。",
  },
  {
    by: "u-shao-yi-ming",
    to: ["u-meng-xi", "u-ding-xu", "u-song-zhi-yao"],
    minutesAgo: 5200,
    reward: 2,
    body: "试玩版有四成玩家在第十一分钟退出，那里既没有难关也没有报错。谁愿意看一眼匿名日志，陪我破个案？",
  },
]

export function samplePool(community: Community) {
  // `as const` keeps the kinds as literals; as plain strings they wouldn't fit `PoolKind`.
  for (const [kind, samples] of [
    ["idea", IDEAS],
    ["bounty", BOUNTIES],
  ] as const) {
    // What is left in `given` is the body and, for bounties, the reward.
    for (const { by, to, minutesAgo, ...given } of samples) {
      const createdAt = community.clock.now() - minutesAgo * MINUTE_MS
      // The notices take this time as well, so one for a sample of 35 minutes ago is dated the
      // same. `isForOne` is left out, which opens every sample to all readers not separated by a
      // block.
      addPoolItem(community, { ...given, kind, authorId: by, peerIds: to, createdAt })
    }
  }
}
