/*
 * Builds a scene of two members in conversation. It opens their thread from an invitation dated
 * two days back, writes the messages of TALK into it, and sets the read marks last.
 */
import type { Community } from "../../../community"
import { LIN, XU } from "../../../members/ids"
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../time"
import { addMessage } from "../conversations"
import { openLinXuThread } from "./acceptedInvitation"

/**
 * Oldest first. 2810 minutes are just under 47 hours, so even the first message comes after the
 * opening at 48 hours.
 */
const TALK: Array<[fromUserId: string, minutesAgo: number, content: string]> = [
  [XU, 2810, "收到！我最喜欢拍失败的样子。机械臂会生气吗？"],
  [LIN, 2807, "它不会，我会。上周同一件衬衫叠了四十遍，最后叠成一个球。"],
  [XU, 2806, "这个球我要了，当片头。"],
  [LIN, 2790, "那我给你留着，不让师弟拆。"],
  [XU, 1390, "你们实验室晚上有灯吗？想先来看看光。"],
  [LIN, 1384, "七点以后只剩靠窗那一排，挺好看的，就是蚊子多。"],
  [XU, 34, "蚊子不怕。这周找个晚上我过去，顺便把那杯咖啡还你。"],
  [XU, 33, "你哪天在？"],
]

/** Lin and Xu talk; Xu's last two messages wait for Lin, and no meetup is planned yet. */
export function twoFriends(community: Community) {
  const now = community.clock.now()
  const conversation = openLinXuThread(
    community,
    {
      kind: "喝咖啡",
      message:
        "念安你好，我在实验室教机械臂叠衣服。看了你拍的兰州早市，想请你喝杯咖啡，聊聊愿不愿意来拍它失败的样子。",
    },
    now - 2 * DAY_MS,
  )
  for (const [fromUserId, minutesAgo, content] of TALK) {
    addMessage(conversation, fromUserId, content, now - minutesAgo * MINUTE_MS)
  }
  // Lin's mark is an hour old, so the messages of 34 and 33 minutes ago lie after it.
  conversation.readUntil.set(XU, now).set(LIN, now - HOUR_MS)
}
