/*
 * Builds a thread of a thousand messages from ten short talks that repeat with other places and
 * things. `lines` yields them without end, and `longThread` takes as many as it needs, then counts
 * back from now to find when the first talk began. Nothing is random, so the texts are the same on
 * each run.
 */
import type { Community } from "../../../community"
import { LIN, XU } from "../../../members/ids"
import { HOUR_MS, MINUTE_MS } from "../../../time"
import { addMessage } from "../conversations"
import { openLinXuThread } from "./acceptedInvitation"

const MESSAGE_COUNT = 1000
const BETWEEN_TALKS_MS = 5 * HOUR_MS
const BETWEEN_MESSAGES_MS = 1.5 * MINUTE_MS

/**
 * Seven places, eleven things and ten talks share no factor, so the same three meet again only
 * after 770 talks.
 */
const PLACES = ["鼓楼", "五道口", "隆福寺", "西单", "大觉寺", "潘家园", "三里河"]
const THINGS = ["衬衫", "毛巾", "雨衣", "床单", "围巾", "工作服", "帆布包", "校服", "窗帘", "袜子", "桌布"]

/** The two take turns, Lin first; {place} and {thing} change from talk to talk. */
const TALKS = [
  [
    "今天换了{thing}，机械臂愣了半分钟。",
    "它在想什么？",
    "在想袖子在哪儿。问题是没有袖子。",
    "这段一定要留给我，我拿它配{place}的早市。",
    "那你得来拍，它明天不一定还这么傻。",
  ],
  [
    "你上次走的{place}那条路，有地图吗？",
    "有一张手画的，错了两处，错得挺好看。",
    "发我一份，周末带师弟走一遍。",
    "记得在第二个路口往回看一眼，大部分人都错过了。",
  ],
  [
    "片子剪到哪儿了？",
    "第七版。前六版都在讲同一件事，第七版终于不讲了。",
    "听不懂，但是恭喜。",
    "你们写论文不也这样？",
    "我们是第七版终于讲了。",
    "哈哈哈哈",
  ],
  ["吃了吗？", "没有，在{place}等一个愿意开口的大爷。", "等到了吗？", "等到了，他先问我吃了吗。"],
  [
    "借我一台能连拍三小时的机器？{thing}叠不叠得好，全看第三个小时。",
    "有一台老的，会发烫，像你。",
    "我最近脾气好多了。",
    "那就更像了，它上周也修过。",
    "周三来拿，带一块{thing}垫着，别烫了桌子。",
  ],
  [
    "今天风好大，想起家里的船了。",
    "舟山现在能出海吗？",
    "这个月不行，浪短，船会一直点头。",
    "我喜欢这个说法，可以用在旁白里吗？",
    "可以，稿费一杯咖啡。",
    "成交，{place}那家，你挑时间。",
  ],
  [
    "播客录得怎么样？",
    "第一期录完了，三个人说了两小时，能用的四十分钟。",
    "哪四十分钟？",
    "忘了开麦克风之前的那四十分钟。",
    "……所以一分钟都没有。",
    "所以下周重录，你来当嘉宾，就讲{thing}。",
  ],
  [
    "师弟问，你拍我们的时候他要不要洗头。",
    "不要，要真实。",
    "他说那他洗一下，真实的他偶尔也洗。",
    "替我谢谢他。周五晚上七点，靠窗那排灯别关。",
  ],
  [
    "数据集又有人来信，说{thing}那一类标错了十二张。",
    "你们怎么回？",
    "先谢谢他，再查，发现是十三张。",
    "那第十三张算你们赢。",
    "我把它贴在墙上了，提醒自己别太得意。",
  ],
  [
    "下周{place}那条线还有位子吗？",
    "有两个。下雨也走，带伞，别穿新鞋。",
    "我只有旧鞋。",
    "那你是理想的队员。",
  ],
] as const

function* lines() {
  for (let talk = 0; ; talk++) {
    const place = PLACES[talk % PLACES.length] ?? ""
    const thing = THINGS[talk % THINGS.length] ?? ""
    for (const [turn, text] of (TALKS[talk % TALKS.length] ?? []).entries()) {
      yield { talk, turn, text: text.replaceAll("{place}", place).replaceAll("{thing}", thing) }
    }
  }
}

/** Lin and Xu have talked for weeks. */
export function longThread(community: Community) {
  const said = []
  for (const line of lines()) {
    // The only way out of the loop, as the generator never finishes; the last talk may be cut
    // short.
    if (said.length === MESSAGE_COUNT) break
    said.push(line)
  }
  const now = community.clock.now()
  // Talks count from 0, hence the 1: the thousandth message falls in talk 204, so the thread
  // begins 205 × 5 hours ago and the last talk 5 hours ago, with nothing in the future.
  const begin = now - ((said.at(-1)?.talk ?? 0) + 1) * BETWEEN_TALKS_MS
  const cause = { kind: "喝咖啡", message: "念安你好，想请你来实验室喝杯咖啡，顺便看看机械臂怎么叠衣服。" }
  const conversation = openLinXuThread(community, cause, begin)
  for (const { talk, turn, text } of said) {
    // The longest talk has six lines and takes 7.5 minutes, so it ends well before the next
    // begins.
    const at = begin + talk * BETWEEN_TALKS_MS + turn * BETWEEN_MESSAGES_MS
    // Turns restart with each talk, so Lin speaks twice running after one with five lines.
    addMessage(conversation, turn % 2 ? XU : LIN, text, at)
  }
  conversation.readUntil.set(XU, now).set(LIN, now)
}
