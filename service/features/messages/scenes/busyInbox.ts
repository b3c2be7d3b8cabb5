/*
 * Fills Lin's inbox from two tables, one of invitations received and one of those sent. Ages
 * become times by the community's clock, so the scene looks equally fresh whenever it is built. An
 * accepted invitation also gets its conversation, and `sampleThreads` later finds two of these by
 * their members to add messages.
 */
import type { Community } from "../../../community"
import { LIN } from "../../../members/ids"
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../time"
import { acceptInvitation } from "../acceptInvitation"
import { addInvitation, type Invitation } from "../invitations"
import { SAMPLE_THREAD } from "../sampleIds"

type Entry = {
  /** Of the thread, for tests that open it by its address. */
  convId?: string
  /** The other member. */
  with: string
  /**
   * In milliseconds, counted back from the moment when the scene is built.
   */
  age: number
  /**
   * Pending when left out, even at 33 days: `add` derives no status from the age.
   */
  status?: Invitation["status"]
  /**
   * Left out means read, as with everything that Lin has sent.
   */
  isUnread?: true
  kind: string
  message: string
}

const RECEIVED: Entry[] = [
  {
    with: "u-lu-yi-fan",
    age: 4 * MINUTE_MS,
    isUnread: true,
    kind: "喝咖啡",
    message: "看了你们叠衣服的数据集。样机出实验室那一步我摔过三次，愿意的话当面讲给你听，省得你摔第四次。",
  },
  {
    with: "u-ye-zhi-qiu",
    age: 3 * HOUR_MS,
    isUnread: true,
    kind: "运动搭子",
    message: "周四晚上羽毛球缺一个人，水平很随缘，你来吗？",
  },
  {
    with: "u-daniel-okafor",
    age: 26 * HOUR_MS,
    isUnread: true,
    kind: "吃饭",
    message:
      "Hi Lin! I'm new here and still lost in the canteens. Lunch some day? I'd love to hear about the robots.",
  },
  {
    with: "u-he-ting-lan",
    age: 3 * DAY_MS,
    status: "accept",
    kind: "线上30分钟",
    message: "听说你夏天回舟山开船。我也有一条小船，想问问你们那边哪个月的风最稳。",
  },
  {
    with: "u-shao-yi-ming",
    age: 5 * DAY_MS,
    status: "decline",
    kind: "棋牌桌游搭子",
    message: "新做的桌游要人试玩，四个人，两小时，输了不许骂规则。",
  },
  {
    with: "u-song-zhi-yao",
    age: 6 * DAY_MS,
    status: "recalled",
    kind: "学搭子",
    message: "周末图书馆占了两个靠窗的位子。",
  },
  {
    with: "u-gu-si-yuan",
    age: 10 * DAY_MS,
    kind: "课程互助",
    message: "数值方法那门课，我会推公式，你会写代码，凑一份作业怎么样？",
  },
  {
    with: "u-wei-dong-lai",
    age: 33 * DAY_MS,
    kind: "见面聊10分钟",
    message: "我们园区空着一间带吊车的厂房，你的机械臂要是想换个大点的地方，来看一眼。",
  },
]

const SENT: Entry[] = [
  {
    with: "u-su-wan-qing",
    age: 2 * HOUR_MS,
    kind: "喝咖啡",
    message: "晚晴你好，想请教一个信号去噪的问题，咖啡我带到你们楼下。",
  },
  {
    with: "u-cheng-mu-yuan",
    age: 8 * DAY_MS,
    kind: "线上30分钟",
    message: "程师兄好，我在做叠衣服的机械臂，想听听您会先问这样的团队哪三个问题。",
  },
  {
    with: "u-zhou-yu",
    convId: SAMPLE_THREAD,
    age: 9 * DAY_MS,
    status: "accept",
    kind: "吃饭",
    message: "周屿，上次说的电池供应商，中午边吃边聊？",
  },
  {
    with: "u-leo-wang",
    age: 16 * DAY_MS,
    status: "decline",
    kind: "线上30分钟",
    message: "想请教把模型塞进一块小板子的经验，半小时就够。",
  },
  {
    with: "u-tang-di",
    age: 31 * DAY_MS,
    kind: "喝咖啡",
    message: "唐师兄好，我们在挑控制芯片，两个方案拿不定主意，想听您一句话。",
  },
  {
    with: "u-meng-xi",
    age: 40 * DAY_MS,
    status: "closed",
    kind: "活动同行",
    message: "周六的开源市集，一起去摆个摊？",
  },
]

/** Lin's inbox after a few busy weeks: three invitations are unread, the others answered, waiting or grown old. */
export function busyInbox(community: Community) {
  const now = community.clock.now()

  function add(fromUserId: string, toUserId: string, entry: Entry) {
    const { age, isUnread, kind, message, status = "pending" } = entry
    const createdAt = now - age
    const invitation = addInvitation(community, {
      fromUserId,
      toUserId,
      kind,
      message,
      status,
      createdAt,
      read: !isUnread,
    })
    // The conversation opens at the time of the invitation, so the age also limits how old its
    // messages may be. Zhou's 9 days are 12,960 minutes, and the first line that `sampleThreads`
    // adds is 11,500 minutes old. With 7 days, or 10,080 minutes, that line would be older than
    // its thread.
    if (status === "accept")
      acceptInvitation(community, invitation, { id: entry.convId, openedAt: createdAt })
  }
  // `with` is the sender in the first table and the recipient in the second.
  for (const entry of RECEIVED) add(entry.with, LIN, entry)
  for (const entry of SENT) add(LIN, entry.with, entry)
}
