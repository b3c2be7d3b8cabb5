import { execFileSync } from "node:child_process"
import type { MemberCard } from "@/core/queries/members"
import { shanghaiInstant } from "@/core/shanghaiTime"
import { detectIntent } from "../detectIntent"
import { invitationText, readRequest } from "./invitationText"
import { directMeetupTargetHint, invitationStep } from "./invitee"

test.each([
  ["约苏晚晴喝咖啡", "苏晚晴"],
  ["想约 王芳周五吃饭", "王芳"],
  ["约周屿聊一聊", "周屿"],
  ["约周屿吃午餐", "周屿"],
  ["约林见深周末去看展", "林见深"],
  ["约魏东来打辩论", "魏东来"],
  ["约阿依古丽·买买提", "阿依古丽·买买提"],
  ["约王Tom，或者约李雷", "李雷"],
  ["约王Tom", ""],
  ["约明天的咖啡", ""],
  ["约一位做机器人的同学见面", ""],
])("the name after 约 in %s", (text, hint) => {
  expect(directMeetupTargetHint(text)).toBe(hint)
})

const NAMES = [
  ...["周屿", "苏晚晴", "王芳", "王芳菲", "李雷", "李雷", "Ann", "Mia Chen", ""],
  ...["王伟", "王伟明", "明", "周末", "学长", "周国庆", "夏天", "班长"],
]
const members = NAMES.map(
  (name, index) => ({ id: String(index), name, tags: ["AI"] }) as unknown as MemberCard,
)
const read = { data: members, isPending: false, isFetching: false, isFetched: true, errorUpdateCount: 0 }

const MONDAY = shanghaiInstant(2026, 12, 28, 10)

// Whoever is found by name is in the directory too, and no namesake.
const stepAfter = (query: string, aiContent?: string, askedAt = MONDAY) =>
  invitationStep({ query, aiContent, askedAt }, { directory: read, lookup: read, maySend: true })

/** What comes of a sentence that a member has just typed: the invitation's step with its receiver, or another card. */
function outcomeOf(query: string, aiContent?: string): string {
  const intent = detectIntent(query)
  if (intent !== "direct_meetup") return String(intent)
  const next = stepAfter(query, aiContent)
  if (next.step === "choose") return `${next.step}: ${next.people.map(({ name }) => name)}`
  return "member" in next ? `${next.step}: ${next.member.name}` : next.step
}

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
      "约周屿下周三晚上吃饭",
      "约周屿 5/3 14:00 见个面",
      "约周屿聊聊下周一",
      "约周屿聊一聊",
      "约周屿聊聊天~",
      "约周屿明天吃个晚饭",
      "约周屿周五喝点啤酒",
    ],
  ],
  [
    "offer: 周屿",
    [
      "想约周屿喝咖啡，先帮我想想话题",
      "约周屿吃饭地点推荐",
      "约周屿喝咖啡，先帮我拟一条给我看看",
      "约周屿改天再说",
      "约周屿、苏晚晴吃饭",
      "约周屿和苏晚晴周末爬山",
      "约周屿，还是约苏晚晴",
      "约周屿喝咖啡还是吃饭",
      "约周屿喝咖啡合适吗",
      "约周屿喝咖啡？",
      "约周屿吃饭吗",
      "约周屿吃饭怎么开口",
      "约周屿吃饭她同意了",
      "约周屿吃饭被拒了",
      "约周屿吃饭好紧张",
      "约周屿来不及了",
      "约周屿去年没成",
      "约周屿喝咖啡去哪家好",
      "约周屿几点合适",
      "约周屿吃饭的文案",
      "约周屿聊聊她的项目",
      "约周屿的朋友吃饭",
      "约周屿吧。。。",
      "想约周屿啊啊啊",
      "约周屿喝咖啡，等我确认时间",
      "约上周屿喝咖啡",
      "约周屿吃饭想想还是算了",
      "约周屿看看",
      "约周屿吃饭 how",
      "怎么帮我约周屿喝咖啡",
      "别帮我约周屿喝咖啡",
      "周屿给我发了邀请",
      "约 周屿 的目的和期望——帮我想清楚这次见面想谈什么",
    ],
  ],
  // The invitation would speak of coffee, or not of the place.
  [
    "offer: 周屿",
    [
      "约周屿周末爬山",
      "约周屿这周五下课后去图书馆自习",
      "约周屿去操场散步吧",
      "约周屿周六打羽毛球",
      "约周屿周五 lunch",
      "约周屿午饭后在湖边走走",
      "约周屿吃火锅",
      "约周屿下午茶",
      "约周屿去图书馆",
      "约周屿明天去操场",
      "约周屿线上聊聊",
      "约周屿后天中午食堂吃饭。",
      "约周屿12月28号晚上7点在东门口见",
    ],
  ],
  // A name inside a longer one, before a day, or borne by two.
  ["send: 王芳菲", ["约王芳菲一起吃饭"]],
  ["offer: 王芳", ["约王芳芳喝咖啡"]],
  ["choose: 李雷,李雷", ["约李雷喝咖啡"]],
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
  ["wait", ["约赵六喝咖啡", "约个人聊聊", "约Anna喝咖啡", "约国庆吃饭", "约明天下午三点喝咖啡"]],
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
  expect(sentences.map((said) => [said, outcomeOf(said)])).toEqual(sentences.map((said) => [said, outcome]))
})

test("a plain invitation doesn't wait for a long directory once everybody of that name is known", () => {
  const directory = { ...read, data: undefined, isPending: true }
  const stepWith = (query: string, found: MemberCard[]) =>
    invitationStep({ query, askedAt: MONDAY }, { directory, lookup: { ...read, data: found }, maySend: true })
  const named = (name: string) => members.filter((member) => member.name === name)
  expect(stepWith("约周屿喝咖啡", named("周屿"))).toEqual({ step: "send", member: named("周屿")[0] })
  expect(stepWith("约周屿去图书馆", named("周屿"))).toEqual({ step: "wait" })
  expect(stepWith("约李雷喝咖啡", named("李雷"))).toEqual({ step: "wait" })
  expect(stepWith("约赵六喝咖啡", [])).toEqual({ step: "wait" })
})

test("a button's question about somebody who has left proposes no namesake", () => {
  const stepFor = (personId: string) =>
    invitationStep(
      { query: "约 周屿 的目的和期望", aiContent: "周屿和苏晚晴都行。", personId, askedAt: MONDAY },
      { directory: read, lookup: read, maySend: false },
    )
  expect(stepFor("0")).toEqual({ step: "offer", member: members[0] })
  expect(stepFor("left")).toEqual({ step: "wait" })
})

test("a name in the reply is offered, and gives way to one in the question", () => {
  expect(outcomeOf("帮我约一个人喝咖啡", "王芳菲不错")).toBe("offer: 王芳菲")
  expect(outcomeOf("约周屿喝咖啡", "苏晚晴也合适")).toBe("send: 周屿")
  for (const stranger of ["张小北", " Tom ", "小北"])
    expect(outcomeOf(`约${stranger}喝咖啡`, "圈子里没有这个人，方向接近的是苏晚晴。")).toBe("wait")
})

const DAYS = {
  "Monday morning": MONDAY,
  "Friday morning": shanghaiInstant(2026, 12, 25, 10),
  "Saturday afternoon": shanghaiInstant(2026, 12, 26, 15),
  "Sunday afternoon": shanghaiInstant(2026, 12, 27, 15),
}

/** What is asked of 周屿, whether it goes out unasked, and what the invitation says. */
const TIMES_ASKED: Array<[keyof typeof DAYS, Array<[asked: string, step: "send" | "offer", plan: string]>]> =
  [
    [
      "Monday morning",
      [
        ["", "send", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        ["明天下午三点喝咖啡", "send", "明天（12月29日）下午三点方便喝咖啡"],
        ["后天中午吃饭", "send", "后天（12月30日）中午方便吃饭"],
        ["明天吃晚饭", "send", "明天（12月29日）方便吃晚饭"],
        ["今晚七点吃饭", "send", "今晚（12月28日）七点方便吃饭"],
        ["明天一点吃饭", "send", "明天（12月29日）一点方便吃饭"],
        ["周日下午喝咖啡", "send", "周日（1月3日）下午方便喝咖啡"],
        ["周末喝咖啡", "send", "周末（1月2日至3日）方便喝咖啡"],
        ["下周三晚上七点喝一杯", "send", "下周三（1月6日）晚上七点方便喝一杯"],
        [" 1/3 14:00 见个面", "send", "1/3 14:00方便喝咖啡"],
        ["1月3号下午见", "send", "1月3号下午方便喝咖啡"],
        ["12月25日喝咖啡", "offer", "12月25日方便喝咖啡"],
        ["2月30日喝咖啡", "offer", "2月30日方便喝咖啡"],
        // Any day could be meant, or none that an invitation can name.
        ["3点喝咖啡", "offer", "今天（12月28日）3点方便喝咖啡"],
        [" coffee 3pm", "offer", "今天（12月28日）3pm方便喝咖啡"],
        ["晚饭后聊聊", "offer", "晚饭后方便喝咖啡"],
        ["吃完饭聊聊", "offer", "吃完饭方便喝咖啡"],
        ["和苏晚晴吃饭", "offer", "这周五（1月1日）下午或下周二（1月5日）晚方便吃饭"],
        ["明天晚饭后聊聊", "offer", "明天（12月29日）晚饭后方便喝咖啡"],
        ["明天下午3点到5点喝咖啡", "offer", "明天（12月29日）下午3点到5点方便喝咖啡"],
        ["明天下午3-5点喝咖啡", "offer", "明天（12月29日）下午3-5点方便喝咖啡"],
        ["下周三下午或周四喝咖啡", "offer", "下周三（1月6日）下午或周四（1月7日）方便喝咖啡"],
        ["周三或周四晚上吃饭", "offer", "周三（12月30日）或周四（12月31日）晚上方便吃饭"],
        [" for coffee tomorrow at 3pm", "offer", "tomorrow at 3pm方便喝咖啡"],
        // No time of its own would suit a lunch, and 9 o'clock is past.
        ["吃午餐", "offer", "这周五（1月1日）下午或下周二（1月5日）晚方便吃饭"],
        ["今天上午9点喝咖啡", "offer", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        ["喝一点酒", "send", "这周五（1月1日）下午或下周二（1月5日）晚方便喝一杯"],
        ["聊一会儿", "send", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        // Days that only the member knows.
        ["元旦下午三点喝咖啡", "offer", "元旦下午三点方便喝咖啡"],
        ["正月初八晚上吃饭", "offer", "正月初八晚上方便吃饭"],
        ["春节后喝咖啡", "offer", "春节后方便喝咖啡"],
        ["考完试下午三点喝咖啡", "offer", "下午三点方便喝咖啡"],
        ["下午三点喝咖啡，明天", "offer", "下午三点方便喝咖啡"],
        ["聊聊机器人，下午三点", "offer", "今天（12月28日）下午三点方便喝咖啡"],
        ["聊聊上周五的路演", "offer", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        ["一会儿喝咖啡", "offer", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
      ],
    ],
    [
      "Friday morning",
      [
        ["", "send", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["下周三喝咖啡", "send", "下周三（12月30日）方便喝咖啡"],
        ["下周三（12月30日）晚上吃饭", "offer", "下周三（12月30日）晚上方便吃饭"],
        ["周五晚上吃饭", "offer", "周五（12月25日）晚上方便吃饭"],
        ["这周三喝咖啡", "offer", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
      ],
    ],
    [
      "Saturday afternoon",
      [
        ["", "send", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["今天下午两点半喝咖啡", "offer", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["今天8点喝咖啡", "send", "今天（12月26日）8点方便喝咖啡"],
      ],
    ],
    [
      "Sunday afternoon",
      [
        ["", "send", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["下周三晚上七点吃饭", "send", "下周三（12月30日）晚上七点方便吃饭"],
        ["下周喝咖啡", "offer", "下周（12月28日至1月3日）方便喝咖啡"],
        ["周末喝咖啡", "offer", "周末（12月26日至27日）方便喝咖啡"],
      ],
    ],
  ]

test.each(TIMES_ASKED)("on a %s the invitation says when", (day, cases) => {
  const askedAt = DAYS[day]
  const outcome = cases.map(([asked]) => {
    const next = stepAfter(`约周屿${asked}`, undefined, askedAt)
    const text = "member" in next && invitationText(next.member, readRequest(asked, askedAt), askedAt)
    return [asked, next.step, /坑。(.*)吗？/.exec(text || "")?.[1]]
  })
  expect(outcome).toEqual(cases)
})

const SAID_IN_LA = "2026-12-28T10:00-08:00"
const SAID_IN_LONDON = "2026-12-28T18:00Z"
const SAID_IN_AUCKLAND = "2026-12-29T02:00+13:00"

/** What members abroad ask for, whether it may go out unasked, and what is read in Beijing. */
const ASKED_ABROAD: Array<[zone: string, saidAt: string, asked: string, isPlain: boolean, plan: string]> = [
  ["America/Los_Angeles", SAID_IN_LA, "", true, "北京时间这周五（1月1日）下午或下周二（1月5日）晚"],
  [
    "America/Los_Angeles",
    SAID_IN_LA,
    "明天下午三点",
    false,
    "明天（12月29日）下午三点（北京时间 12/30 07:00）",
  ],
  // Beijing's evening is over by then.
  ["America/Los_Angeles", SAID_IN_LA, "今晚七点", false, "今晚（12月28日）七点（北京时间 12/29 11:00）"],
  ["America/Los_Angeles", SAID_IN_LA, "1/3 15:30", false, "1/3 15:30（北京时间 1/4 07:30）"],
  ["America/Los_Angeles", SAID_IN_LA, "明天8点", false, "明天（12月29日）8点（我这边的时间）"],
  ["America/Los_Angeles", SAID_IN_LA, "下周下午三点", false, "下周（1月4日至10日）下午三点（我这边的时间）"],
  ["America/Los_Angeles", SAID_IN_LA, "周四晚八点", false, "周四（12月31日）晚八点（北京时间 1/1 12:00）"],
  // In Beijing it is the 29th already.
  ["America/Los_Angeles", SAID_IN_LA, "北京时间明天下午三点", false, "明天（12月30日）下午三点（北京时间）"],
  [
    "Europe/London",
    SAID_IN_LONDON,
    "明天下午两点半",
    false,
    "明天（12月29日）下午两点半（北京时间 12/29 22:30）",
  ],
  [
    "Pacific/Auckland",
    SAID_IN_AUCKLAND,
    "今天中午12点",
    false,
    "今天（12月29日）中午12点（北京时间 12/29 07:00）",
  ],
  ["Pacific/Auckland", SAID_IN_AUCKLAND, "明天下午", false, "明天（12月30日）下午（我这边的时间）"],
]

/** What a script prints in a process of its own: Jest can't change the time zone once it runs. */
const runElsewhere = (script: string): unknown =>
  JSON.parse(String(execFileSync(process.execPath, ["--require", "tsx/cjs", "--eval", script])))

test("abroad a member's words go by their own clock, and name Beijing's to the reader there", () => {
  const told = runElsewhere(`
    const { invitationText, readRequest } = require("./features/cards/directMeetup/invitationText.ts")
    const rows = ${JSON.stringify(ASKED_ABROAD)}.map(([zone, saidAt, asked]) => {
      process.env.TZ = zone
      const request = readRequest(asked, Date.parse(saidAt))
      const text = invitationText({ name: "周屿", tags: ["AI"] }, request, Date.parse(saidAt))
      return [zone, saidAt, asked, request.isPlain, /坑。(.*)方便喝咖啡吗/.exec(text)[1]]
    })
    console.log(JSON.stringify(rows))`)
  expect(told).toEqual(ASKED_ABROAD)
})

const TOPICS_IN_LA = {
  明天下午三点聊聊机器人: "明天（12月29日）下午三点（北京时间 12/30 07:00）聊聊机器人",
  北京时间明天下午三点聊聊: "明天（12月30日）下午三点（北京时间）聊聊",
  聊聊下周的路演: "聊聊下周（1月4日至10日）的路演",
}

test("abroad, only the time to meet has its clock beside it in a topic for the secretary", () => {
  const told = runElsewhere(`
    process.env.TZ = "America/Los_Angeles"
    const { secretaryDefaultTopic } = require("./features/cards/secretary/secretaryDefaultTopic.ts")
    const askedAt = Date.parse("${SAID_IN_LA}")
    const topicOf = (asked) => secretaryDefaultTopic(null, "周屿", { query: "帮我约周屿，" + asked, askedAt })
    const asked = ${JSON.stringify(Object.keys(TOPICS_IN_LA))}
    console.log(JSON.stringify(Object.fromEntries(asked.map((one) => [one, topicOf(one)]))))`)
  expect(told).toEqual(TOPICS_IN_LA)
})

test("a draft that is opened again later offers no time that has passed", () => {
  const request = readRequest("明天下午三点喝咖啡", MONDAY)
  const textOn = (day: number) => invitationText(members[0]!, request, shanghaiInstant(2026, 12, day))
  expect(textOn(29)).toContain("明天（12月29日）下午三点方便")
  expect(textOn(30)).toContain("这周五（1月1日）下午或下周二（1月5日）晚方便")
})
