import { randomUUID } from "node:crypto"
import type { Community } from "../../../community"
import { LIN, XU } from "../../../members/ids"
import { applyStep } from "../../../scenes"
import { DAY_MS, HOUR_MS, isoTime, MINUTE_MS } from "../../../time"
import { addMessage, type Conversation, findConversation } from "../conversations"
import { addInvitation } from "../invitations"
import { addAcceptedInvitation } from "./acceptedInvitation"
import { busyInbox } from "./busyInbox"

const HE = "u-he-ting-lan"
const ZHOU = "u-zhou-yu"
const LIANG = "u-liang-xu"

/** Noon in Shanghai, counted from midnight UTC. */
const NOON_MS = 4 * HOUR_MS

type Line = [fromUserId: string, minutesAgo: number, content: string]

const ABOUT_SAILING: Line[] = [
  [LIN, 4200, "贺师姐好！九月底到十月最稳，台风过了，冷空气还没来。您的船多长？"],
  [HE, 4185, "二十六尺，停在淀山湖，还没见过真的浪。"],
  [LIN, 4180, "那先别去外海。朱家尖里面那片水够玩两天，涨潮的时候流很急，要算好时间。"],
  [HE, 52, "照你说的查了潮汐表，看了一晚上，比看临床数据还费劲。"],
  [HE, 50, "哪天线上给我讲半小时？学费是一个船员的位子。"],
]

const ABOUT_BATTERIES: Line[] = [
  [ZHOU, 11_500, "行。先说好，那家起订五百组，你们要几组？"],
  [LIN, 11_490, "……六组。"],
  [ZHOU, 11_488, "那你跟我的单，我下个月正好要补货。把尺寸和峰值电流带上。"],
  [LIN, 1300, "量好了，底座里只剩一本字典那么大的地方。时间我填在上面了，你看行不行。"],
  [ZHOU, 1270, "可以。别带电脑，带那个底座。"],
]

const ABOUT_EDITING: Line[] = [
  [LIANG, 5600, "二十一分钟我看了两遍。卖甜醅的大姐一出来，前面六分钟就都多余了。"],
  [XU, 5590, "那六分钟我拍了三个早上……"],
  [LIANG, 5588, "我知道，所以得别人来说。"],
  [XU, 200, "剪掉试了一版，居然真的更好。有点生气。"],
  [LIANG, 95, "生气就对了。发来我看看，这回我只夸。"],
]

/** Everything is read but for the last hour or two, which `reader` has yet to see. */
function addLines({ clock }: Community, conversation: Conversation, lines: Line[], reader: string) {
  const now = clock.now()
  for (const [fromUserId, minutesAgo, content] of lines) {
    addMessage(conversation, fromUserId, content, now - minutesAgo * MINUTE_MS)
  }
  for (const id of conversation.memberIds) {
    conversation.readUntil.set(id, id === reader ? now - 2 * HOUR_MS : now)
  }
}

/**
 * Lin has a busy inbox, a thread with unread messages and one with a lunch ahead; Xu has an invitation and a thread.
 * The two haven't met, so that a newcomer with two browsers can go the whole way from the first invitation.
 */
export function sampleThreads(community: Community) {
  applyStep(community, busyInbox)
  const now = community.clock.now()

  const sailing = findConversation(community, [LIN, HE])
  if (sailing) addLines(community, sailing, ABOUT_SAILING, LIN)

  const batteries = findConversation(community, [LIN, ZHOU])
  if (batteries) {
    addLines(community, batteries, ABOUT_BATTERIES, LIN)
    batteries.occasions[0].plan = {
      id: randomUUID(),
      byUserId: LIN,
      meetingAt: isoTime(now - (now % DAY_MS) + 2 * DAY_MS + NOON_MS),
      place: "东门食堂二楼，靠窗",
      version: 1,
      isAgreed: true,
    }
  }

  const editing = addAcceptedInvitation(community, {
    fromUserId: XU,
    toUserId: LIANG,
    kind: "线上30分钟",
    message: "梁老师好，我的短片剪了七个月，自己已经看不出好坏了，想请您挑挑毛病。",
    openedAt: now - 4 * DAY_MS,
  })
  addLines(community, editing, ABOUT_EDITING, XU)
  addInvitation(community, {
    fromUserId: "u-ye-zhi-qiu",
    toUserId: XU,
    kind: "逛搭子",
    message: "我在画白塔寺一带的院子，有三户人家愿意开门。你下一条路线要不要从那儿过？",
    createdAt: now - 40 * MINUTE_MS,
  })
}
