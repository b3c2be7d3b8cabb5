/*
 * Checks which step a sentence leads to: sending, offering, choosing between namesakes, waiting,
 * or another card altogether. Most cases go through outcomeOf, which asks detectIntent first and
 * calls invitationStep only for an invitation, then writes the result as a short string. The
 * others call invitationStep directly, to vary how much of the directory and the lookup has
 * arrived and whether sending is allowed at all. None of them sends anything, as the step is only
 * a decision.
 */
import "@/core/plan/learnt"
import type { ChatMatches } from "@/core/chat/messages"
import type { MemberCard } from "@/core/queries/members"
import { shanghaiInstant } from "@/core/shanghaiTime"
import { detectIntent } from "../detectIntent"
import { invitationStep } from "./invitee"

/**
 * Picked to collide: 王芳 is the start of 王芳菲, 李雷 is there twice, 王伟明 could be 王伟 before "明天", and
 * 周末 or 班长 are words as well. The empty name must never be found in a sentence.
 */
const NAMES = [
  ...["周屿", "苏晚晴", "王芳", "王芳菲", "李雷", "李雷", "Ann", "Mia Chen", ""],
  ...["王伟", "王伟明", "明", "周末", "学长", "周国庆", "夏天", "班长", "刘远", "刘远本"],
]
/**
 * The id is the place in the list, which the tests below count on: "0" is 周屿 and "5" the second
 * 李雷.
 */
const members = NAMES.map(
  (name, index) => ({ id: String(index), name, tags: ["AI"] }) as unknown as MemberCard,
)
/**
 * A read that has finished without an error. Tests spread it and change only the state that they
 * are about.
 */
const read = { data: members, isPending: false, isFetching: false, isFetched: true, errorUpdateCount: 0 }

const MONDAY = shanghaiInstant(2026, 12, 28, 10)

/** What comes of a sentence that a member has just typed: the invitation's step with its receiver, or another card. */
function outcomeOf(query: string, aiContent?: string): string {
  // Returns early with the name of the other card, which is where "match" and "regret" in the
  // table come from.
  const intent = detectIntent(query, members)
  if (intent !== "direct_meetup") return String(intent)
  const talk = { query, aiContent, askedAt: MONDAY }
  // Whoever is found by name is in the directory too, and no namesake.
  const next = invitationStep(talk, { directory: read, lookup: read, maySend: true })
  // The array inside the template is joined by commas, so two namesakes read "李雷,李雷".
  if (next.step === "choose") return `${next.step}: ${next.people.map(({ name }) => name)}`
  if (next.step === "offerEach") return `${next.step}: ${next.rows.map(([one]) => one?.name)}`
  return "member" in next ? `${next.step}: ${next.member.name}` : next.step
}

/**
 * Each outcome is followed by the sentences that lead to it. Small differences count: "约周屿喝咖啡，好吗？"
 * is sent, but "约周屿喝咖啡？" is only offered. In "约王伟明天喝咖啡" the 明 belongs to the day, and in
 * "约王伟明明天喝咖啡" the first one belongs to the name.
 */
const SAID: Array<[string, string[]]> = [
  [
    "send: 周屿",
    [
      "约周屿",
      "约周屿吧",
      "想约周屿喝咖啡",
      "帮我约 周屿 喝咖啡",
      "麻烦帮我约周屿喝咖啡，谢谢",
      "约周屿一起吃个饭呗！",
      "约周屿喝咖啡，好吗？",
      "约周屿明天下午三点半喝咖啡",
      "约周屿 5/3 14:00 见个面",
      "约周屿聊聊下周一",
      "约周屿聊聊天~",
      "约周屿周五喝点啤酒",
      "约周屿周末爬山",
      "约周屿后天中午食堂吃饭。",
    ],
  ],
  // Somebody else may come, words are unknown, or the member isn't sure.
  [
    "offer: 周屿",
    [
      "想约周屿喝咖啡，先帮我想想话题",
      "约周屿吃饭地点推荐",
      "约周屿喝咖啡还是吃饭",
      "约周屿喝咖啡？",
      "约周屿吃饭吗",
      "约周屿喝咖啡合适吗",
      "约周屿聊聊她的项目",
      "约周屿吧。。。",
      "想约周屿啊啊啊",
      "约周屿喝咖啡，等我确认时间",
      "约周屿拼乐高",
      "今晚约周屿看电影",
      "跟周屿约个球，周六下午",
      "约 周屿 的目的和期望——帮我想清楚这次见面想谈",
      // Who is known by the sound of their name alone is seen first.
      "约周雨喝咖啡",
    ],
  ],
  ["offerEach: 周屿,苏晚晴", ["约周屿、苏晚晴吃饭", "约周屿，还是约苏晚晴"]],
  // Nothing is asked for, or not of somebody who is aboard.
  [
    "wait",
    [
      "约周屿吃饭怎么开口",
      "约周屿几点合适",
      "约周屿吃饭她同意了",
      "约周屿吃饭被拒了",
      "约周屿来不及了",
      "约周屿吃饭的文案",
      "约周屿吃饭想想还是算了",
      "怎么帮我约周屿喝咖啡",
      "约周屿的朋友吃饭",
      "约王芳芳喝咖啡",
      "约赵六喝咖啡",
      "约个人聊聊",
      "约Anna喝咖啡",
      "约国庆吃饭",
      "约明天下午三点喝咖啡",
    ],
  ],
  ["match", ["周屿是谁", "和周屿吃了顿饭", "周屿约我明天喝咖啡", "别帮我约周屿喝咖啡"]],
  // A name inside a longer one, before a day, or borne by two.
  ["send: 王芳菲", ["约王芳菲一起吃饭"]],
  ["choose: 李雷,李雷", ["约李雷喝咖啡"]],
  ["choose: 刘远本,刘远", ["约刘远本周六打球"]],
  ["send: 王伟", ["约王伟喝咖啡", "约王伟明天喝咖啡", "约王伟明早喝咖啡"]],
  ["send: 王伟明", ["约王伟明喝咖啡", "约王伟明明天喝咖啡"]],
  // A name that is a word as well, of one character, or half said.
  ["offer: 周末", ["约周末吃饭"]],
  ["offer: 夏天", ["约夏天吃饭"]],
  ["offer: 学长", ["约学长吃饭"]],
  ["offer: 班长", ["约班长吃饭"]],
  ["offer: 明", ["约明明天下午三点喝咖啡"]],
  ["offer: 苏晚晴", ["约晚晴喝咖啡"]],
  ["send: Mia Chen", ["约 Mia Chen 吃饭", "约Mia Chen明天晚上喝一杯", "约 Mia Chen for coffee"]],
  ["offer: Ann", ["约 Ann, but draft it first"]],
  [
    "regret",
    [
      "撤回",
      "取消刚才的邀请",
      "发错了",
      "把给周屿的邀请撤回",
      "约错人了",
      "收回我的邀约",
      "不小心发出去了",
      "我后悔了",
    ],
  ],
]

test.each(SAID)("%s is what comes of it", (outcome, sentences) => {
  // Each sentence is paired with its outcome, so that a failure shows which one went astray.
  expect(sentences.map((said) => [said, outcomeOf(said)])).toEqual(sentences.map((said) => [said, outcome]))
})

test("a plain invitation doesn't wait for a long directory once everybody of that name is known", () => {
  // The directory has no data yet, so a result can come from the lookup alone. Then there is only
  // "send" or "wait": "约周屿拼乐高", which would be an offer with the directory read, has to wait.
  const directory = { ...read, data: undefined, isPending: true }
  const stepWith = (query: string, name: string) => {
    const lookup = { ...read, data: members.filter((member) => member.name === name) }
    return invitationStep({ query, askedAt: MONDAY }, { directory, lookup, maySend: true })
  }
  expect(stepWith("约周屿喝咖啡", "周屿")).toMatchObject({ step: "send", member: members[0] })
  expect(stepWith("约周屿拼乐高", "周屿")).toEqual({ step: "wait" })
  // The lookup finds two, and no namesake may be picked unasked.
  expect(stepWith("约李雷喝咖啡", "李雷")).toEqual({ step: "wait" })
  expect(stepWith("约赵六喝咖啡", "赵六")).toEqual({ step: "wait" })
  // It may ask 刘远本.
  expect(stepWith("约刘远本周六打球", "刘远")).toEqual({ step: "wait" })
})

test("an earlier answer is enough to offer an invitation, but not to send it unasked: it may lack a namesake", () => {
  // `isFetched` stays true from `read`: there is an answer, and a newer one is on its way.
  const lookup = { ...read, isFetching: true }
  const stepWhere = (maySend: boolean) =>
    invitationStep({ query: "约周屿喝咖啡", askedAt: MONDAY }, { directory: read, lookup, maySend }).step
  expect([stepWhere(false), stepWhere(true)]).toEqual(["offer", "wait"])
})

test("a button's question about somebody who has left proposes no namesake", () => {
  const stepFor = (personId: string) =>
    invitationStep(
      { query: "约 周屿 的目的和期望", aiContent: "周屿和苏晚晴都行。", personId, askedAt: MONDAY },
      { directory: read, lookup: read, maySend: false },
    )
  expect(stepFor("0")).toMatchObject({ step: "offer", member: members[0] })
  // The id belongs to nobody here, and neither 周屿 in the question nor the names in the reply may
  // stand in for it.
  expect(stepFor("left")).toEqual({ step: "wait" })
})

test("a name in the reply is offered, and gives way to one in the question", () => {
  expect(outcomeOf("帮我约一个人喝咖啡", "王芳菲不错")).toBe("offer: 王芳菲")
  for (const request of ["约她周末吃饭", "约她看展", "约第一位喝咖啡"])
    expect(outcomeOf(request, "好的，约**苏晚晴**。")).toBe("offer: 苏晚晴")
  // The reply names another member too, but 周屿 is among those agreed to, and that is enough to
  // send. Below, it names only 苏晚晴, so the same question is merely offered.
  expect(outcomeOf("约周屿喝咖啡", "好的，约**周屿**。苏晚晴也合适")).toBe("send: 周屿")
  // The captain has agreed to something else.
  expect(outcomeOf("约周屿喝咖啡", "好的，我这就约苏晚晴。")).toBe("offer: 周屿")
  // Whoever is asked for by a name that isn't known must not be replaced by the member whom the
  // reply suggests.
  for (const stranger of ["张小北", " Tom ", "小北", "周屿的师妹"])
    expect(outcomeOf(`约${stranger}喝咖啡`, "圈子里没有这个人，方向接近的是苏晚晴。")).toBe("wait")
})

test("a yes in the reply drafts an invitation, and never sends one", () => {
  const settle = (query: string, aiContent: string, matches?: ChatMatches) => {
    const next = invitationStep(
      { query, aiContent, matches, askedAt: MONDAY },
      { directory: read, lookup: read, maySend: true },
    )
    return "member" in next ? `${next.step}: ${next.member.name}` : next.step
  }
  // Sending is allowed here, yet the receiver comes from the reply and not from the captain's own
  // words, so the member sees the draft first.
  for (const query of ["好", "就她吧", "那就第一位，周日下午两点", "约第一位，周屿就算了", "发吧", "约"])
    expect([query, settle(query, "好的，约**苏晚晴**。")]).toEqual([query, "offer: 苏晚晴"])
  // Two names in the reply leave open who "她" is, so nobody is proposed.
  expect(settle("就她吧", "好的，苏晚晴和周屿都行。")).toBe("wait")
  expect(settle("就他吧", "好的，约李雷。")).toBe("choose")
  // The reply's people tell which of two.
  const matches = { items: [{ id: "5", name: "李雷" }] } as ChatMatches
  expect(settle("就他吧", "好的，约李雷。", matches)).toBe("offer: 李雷")
})
