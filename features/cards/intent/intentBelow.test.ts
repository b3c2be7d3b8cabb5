/*
 * Checks which card, if any, appears below a reply, given the question, the reply's text and the
 * people it brings. The first test runs many questions without an earlier turn; the second puts
 * them below an invitation that has already gone out.
 */
import "@/core/plan/learnt"
import type { ChatMatches } from "@/core/chat/messages"
import { noteSent } from "@/features/invitations/sentNotes"
import { intentBelow } from "./intentBelow"

const SU = { id: "su", name: "苏晚晴" }
const ZHOU = { id: "zhou", name: "周屿" }
const members = [SU, ZHOU]
const people = (...items: object[]) => ({ demandLabel: null, weak: false, items }) as ChatMatches

/**
 * Names one person and agrees to invite her; the rows that reuse it differ only in what was asked.
 */
const YES = "好的，约**苏晚晴**。她在做产品。"

/** The card of a question whose reply says this, and brings these. */
test.each<[card: string, questions: string[], reply: string, shown: object[] | undefined]>([
  // A yes to one person, whatever was asked.
  [
    "direct_meetup",
    ["就她吧", "好", "那就第一位，周日下午两点", "帮我约一下", "好久没打球了，就她"],
    YES,
    undefined,
  ],
  ["direct_meetup", ["ok"], "Sure, I'll invite **苏晚晴**.", [SU]],
  // It is no such yes, or the question wants something else for her.
  ["match", ["就她吧"], "好的，苏晚晴这周出差。", [SU]],
  ["match", ["他俩都行"], "好的，约苏晚晴和周屿。", [SU, ZHOU]],
  ["opener", ["帮我给苏晚晴写条开场白"], YES, [SU]],
  ["secretary", ["让秘书和苏晚晴对个时间"], YES, [SU]],
  // Others whom a reply brings.
  ["match", ["约一个做机器人的同学喝咖啡", "帮我约个做产品的", "约她会不会太唐突"], "**苏晚晴**不错。", [SU]],
  ["match", ["好久没打羽毛球了，想找个搭子"], "**苏晚晴**不错。", [SU, ZHOU]],
  ["match", ["约第三个"], "上面没有这么多位。\n\n**苏晚晴**不错。\n**周屿**不错。", [SU, ZHOU]],
  ["match", ["老板天天挑刺，想找个懂产品的聊聊", "这周有活动，想找人一起去"], "**苏晚晴**不错。", [SU, ZHOU]],
  ["direct_meetup", ["苏晚晴可以，帮我约她", "替我约苏晚晴"], "**苏晚晴**不错。", [SU]],
  ["match", ["周屿我认识，换一个"], "**苏晚晴**不错。", [SU]],
  ["match", ["有没有人今晚一起看个电影", "悄悄帮我找个饭搭子"], "**苏晚晴**不错。", [SU, ZHOU]],
  ["idea", ["有没有人一起办个旧书市集"], "先把想法缩成一句话。", undefined],
  ["fate", ["有没有好久没联系的人"], "有一个人。", undefined],
  ["direct_meetup", ["约周屿喝咖啡", "约她看展"], "**周屿**也喜欢。", [ZHOU]],
  // A table stays one.
  ["meetup", ["火锅吧", "好，就这样发出去"], "好的，这一桌先请**苏晚晴**和**周屿**。", [SU, ZHOU]],
])("%s comes below %j, where the reply is %j", (card, questions, content, shown) => {
  // Undefined stays undefined, so those rows test a reply that brings no matches at all.
  const matches = shown && people(...shown)
  // Each result is paired with its question, so a failure names every question that went wrong,
  // not just the first.
  const cards = questions.map((text) => [
    text,
    intentBelow({ text, above: undefined, owner: "lin", members }, { content, matches }),
  ])
  expect(cards).toEqual(questions.map((text) => [text, card]))
})

test("below what has gone out stands what the captain has agreed to", () => {
  // The owner "lin" and the turn "1" have to agree with `above` and `askedBefore` below, or the
  // note wouldn't belong to this talk.
  noteSent(
    "lin",
    { to: ZHOU, kind: "喝咖啡", message: "周六下午看电影，方便吗？", turnId: "1" },
    { id: "made" },
  )
  const above = { id: "1", role: "assistant", content: "好的，约周屿。", intent: "direct_meetup" } as const
  const askedBefore = [
    {
      query: "约周屿周六下午看电影",
      askedAt: 1,
      intent: above.intent,
      reply: above.content,
      hasGoneOut: true,
    },
  ]
  // The reply brings 周屿 every time, so a missing card is never due to a lack of people.
  const cardOf = (text: string, content = "好。") =>
    intentBelow({ text, above, owner: "lin", members, askedBefore }, { content, matches: people(ZHOU) })
  expect(
    cardOf("周六先不看了", "好，**周屿**那边不约了。发出去的在下面：一分钟内点「撤回」，过了就告诉 TA。"),
  ).toBe("regret")
  expect(cardOf("周屿回了没")).toBeUndefined()
  // Nor is an invitation offered to who has one.
  expect(["他一般多久回", "周屿会不会嫌我烦"].map((text) => cardOf(text))).toEqual([undefined, undefined])
  // Moving the meeting, denying a cancellation or asking about one isn't calling it off. Only
  // "regret" is ruled out here; which other card comes is left open.
  expect(
    [
      "周六取消，改周日",
      "周六约不了 后天吧",
      "孩子发烧，周六去不了了，看周日行不行",
      "周六来不了了，周日他有空吗",
      "不看电影了，散步吧",
      "我没说要取消",
      "他取消了怎么办",
    ].map((text) => cardOf(text)),
  ).not.toContain("regret")
})
