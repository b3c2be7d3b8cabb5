/*
 * Seeds a community with sample letters, an everyday set and one tied to the gala. Both go through
 * the same functions that real letters use, so notices are sent and an answered sample opens a
 * conversation. Times are counted back from the community's clock, which keeps the samples recent
 * whenever they are loaded.
 */
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { HOUR_MS } from "../../time"
import { addBottle, answerBottle, type Bottle } from "./bottles"

/**
 * With an answer, hoursAgo should be at least 1, or the answer would lie in the future.
 */
type Sample = Pick<Bottle, "fromUserId" | "toUserId" | "content"> & { hoursAgo: number; answer?: string }

/** An answer comes an hour after its letter. */
function addLetters(community: Community, samples: Sample[], context?: Bottle["context"]) {
  for (const { hoursAgo, answer, ...letter } of samples) {
    // A letter of 74 hours ago gets its answer at 73 hours ago, and its notices carry those same
    // two times.
    const createdAt = community.clock.now() - hoursAgo * HOUR_MS
    const bottle = addBottle(community, { ...letter, createdAt, context })
    // The letter has to be added first: the answer is written onto the stored bottle and refers to
    // its id. Without an answer it stays unsigned and waiting.
    if (answer) answerBottle(community, bottle, answer, createdAt + HOUR_MS)
  }
}

/** Lin has one letter waiting and one under way; others have met through theirs. */
export const sampleLetters = (community: Community) =>
  addLetters(community, [
    {
      fromUserId: "u-bai-ning",
      toUserId: LIN,
      hoursAgo: 5,
      content:
        "我在山里放的红外相机，三个月拍回来四万张，三万九千张是风吹草动。想问问做机器的人：你们对着一堆失败的数据，是怎么撑到有用的那一张的？",
    },
    {
      fromUserId: LIN,
      toUserId: "u-ye-zhi-qiu",
      hoursAgo: 27,
      content: "凌晨一点从实验室出来，对面楼还有一扇窗亮着，连着亮了一个星期。不知道你在赶什么，祝你赶得上。",
    },
    {
      fromUserId: "u-han-mu-yang",
      toUserId: "u-yao-jia-yi",
      hoursAgo: 74,
      content: "期中考了人生第一个六十一分。高中时大家都说我是学物理的料，现在不敢给老师回消息。",
      answer: "我大一力学五十八，现在站讲台。回你老师吧，她想知道的多半是你吃得好不好。",
    },
    {
      fromUserId: "u-wen-ru-ye",
      toUserId: "u-liang-xu",
      hoursAgo: 120,
      content: "下了夜班总想把见到的事写下来，一提笔就成了病历。有没有人教教我，怎么写一句不带诊断的话？",
      answer: "先别写病人，写他进门时手里拿着什么。写好了发我，我拿一顿早饭换。",
    },
    {
      fromUserId: "u-daniel-okafor",
      toUserId: XU,
      hoursAgo: 9,
      content: "我来北京四个月，会点菜了，还不会聊天。有人愿意带我逛一次早市吗？我可以帮你拎东西。",
    },
  ])

/** Two letters from the gala: Xu has answered Lin's, and another waits for Lin. */
export const galaLetters = (community: Community) =>
  addLetters(
    community,
    [
      {
        fromUserId: LIN,
        toUserId: XU,
        hoursAgo: 3,
        content: "今晚满场都在换名片，有没有人也躲在最后一排，只想好好吃完这块蛋糕？",
        answer: "最后一排，靠柱子，举着相机的就是我。蛋糕分你一半。",
      },
      {
        fromUserId: "u-qin-lang",
        toUserId: LIN,
        hoursAgo: 2,
        content: "毕业十几年头一回返校。想问还在读书的你：现在熬夜之后，大家去哪儿吃第一顿？",
      },
    ],
    { type: "gala", id: GALA_EVENT_ID },
  )
