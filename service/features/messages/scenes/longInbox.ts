import type { Community } from "../../../community"
import { LIN } from "../../../members/ids"
import { DAY_MS } from "../../../time"
import { addInvitation } from "../invitations"

const INVITATION_COUNT = 300
const UNREAD_COUNT = 12
const SPAN_MS = 120 * DAY_MS

/** What each kind of invitation says; "{}" is what its sender cares about. */
const WORDS = [
  ["喝咖啡", "林舟你好，楼下的咖啡我请。想听你讲讲机械臂，也可以跟你说说「{}」。"],
  ["吃饭", "这周哪天中午有空？食堂新开的窗口据说不错，边吃边聊「{}」。"],
  ["喝一杯", "周五收工以后喝一杯？最近「{}」这边攒了一肚子话，想找个外行听听。"],
  ["线上30分钟", "人不在北京，线上半小时行吗？我在琢磨「{}」，有个地方可能正好用得上你的数据集。"],
  ["见面聊10分钟", "十分钟就够：一个跟「{}」有关的问题，问完就走，不耽误你。"],
  ["饭搭子", "一个人吃饭总是凑合，想找个固定的饭搭子，每周二，聊不聊「{}」都行。"],
  ["学搭子", "晚上图书馆三楼见？你写你的代码，我看我的「{}」，十点一起收。"],
  ["逛搭子", "周末想去旧书摊转转，找几本讲「{}」的老书，缺个一起砍价的。"],
  ["运动搭子", "早上六点半操场，慢跑三公里。听说你也早起，跑完顺便聊两句「{}」。"],
  ["棋牌桌游搭子", "周六下午三缺一，新手友好。桌上不许谈论文，「{}」除外。"],
  ["音乐搭子", "排练房借到了，缺一个敢打拍子的人。我平时弄「{}」，琴弹得一般，胜在热闹。"],
  ["活动同行", "下周有一场关于「{}」的小聚，二十来个人，一起去吗？散场还能走一段。"],
  ["课程互助", "选了一门机器人导论，完全跟不上。拿「{}」的笔记跟你换，怎么样？"],
] as const

/** Everybody has written to Lin, many times over. */
export function longInbox(community: Community) {
  const now = community.clock.now()
  const others = [...community.members.values()].filter(({ id }) => id !== LIN)
  // Senders and kinds cycle with different periods, so that no invitation is the same as another.
  for (let index = 0; index < INVITATION_COUNT; index++) {
    const sender = others[index % others.length]
    const [kind, words] = WORDS[index % WORDS.length] ?? WORDS[0]
    if (!sender) continue
    addInvitation(community, {
      fromUserId: sender.id,
      toUserId: LIN,
      kind,
      message: words.replace("{}", sender.tags[0] ?? sender.school),
      status: index % 5 === 4 ? "decline" : "pending",
      read: index >= UNREAD_COUNT,
      createdAt: now - ((index + 1) / INVITATION_COUNT) ** 2 * SPAN_MS,
    })
  }
}
