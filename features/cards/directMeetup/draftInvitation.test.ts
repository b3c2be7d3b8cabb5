/*
 * Runs questions through invitationTo, which reads the talk into a Letter, and then
 * draftInvitation, which turns that Letter into the message a member would get. The cases share
 * one fixed moment and three hand-made members, so that every expected date and greeting follows
 * from them. The first table has no talk before the question; the later ones put earlier messages
 * below it and check which of their words, days and deeds are carried over. Several also check
 * `isPlain`, without which an invitation waits for a press. The import here binds no name and is
 * there for what loading it does.
 */
import "@/core/plan/learnt"
import { meetupName } from "@/core/meetupName"
import type { MemberCard } from "@/core/queries/members"
import { shanghaiInstant } from "@/core/shanghaiTime"
import { draftInvitation } from "./draftInvitation"
import { invitationTo } from "./invitationTo"

/**
 * The week runs over the new year: from this Monday "周五" is January 1st, "周六" January 2nd and
 * "下周二" January 5th. Moving this day changes nearly every message expected below.
 */
const MONDAY = shanghaiInstant(2026, 12, 28, 10)
/**
 * Only the id, name and tags are filled in, and the cast hides that. Code that starts to read
 * another field of a member gets undefined here.
 */
const zhou = { id: "0", name: "周屿", tags: ["机器人"] } as unknown as MemberCard
const mia = { id: "1", name: "Mia Chen", tags: ["robots"] } as unknown as MemberCard

/**
 * A name of three characters is greeted without its surname, "念安你好", while 周屿 with two keeps the
 * whole name.
 */
const xu = { id: "2", name: "许念安", tags: ["短片"] } as unknown as MemberCard

/**
 * Holds the first tag of `zhou`, so the two must change together. It is expected only where coffee
 * is all that is asked for: a film or a hotpot is its own reason.
 */
const PITS = "看你在做 机器人——我这边也在看这块，想听你踩过的坑。"
/**
 * The space at the end belongs to it, as draftInvitation joins the English parts without adding
 * any.
 */
const ROBOTS = "I see you work on robots. So do I, and I'd love to hear what you learned the hard way. "

// The third column is the name that the meetup gets, which is coarser than the message: "吃火锅" is
// called 吃饭, and "打羽毛球" 见面. Where no time is named, two are offered, here Friday afternoon or the
// Tuesday after in the evening.
test.each([
  ["约周屿周六喝咖啡", zhou, "喝咖啡", `周屿你好，${PITS}周六（1月2日）方便喝咖啡吗？30 分钟就行。`],
  ["约周屿周六吃火锅", zhou, "吃饭", "周屿你好，周六（1月2日）吃火锅，方便吗？"],
  ["约周屿周六打羽毛球", zhou, "见面", "周屿你好，周六（1月2日）打羽毛球，方便吗？"],
  [
    "约周屿喝杯咖啡当面问",
    zhou,
    "喝咖啡",
    `周屿你好，${PITS}这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡吗？30 分钟就行。`,
  ],
  ["约周屿周六看电影", zhou, "见面", "周屿你好，周六（1月2日）看电影，方便吗？"],
  [
    "Invite Mia for coffee tomorrow at 3pm",
    mia,
    "喝咖啡",
    `Hi Mia! ${ROBOTS}Would tomorrow (Dec 29) at 3pm suit you for coffee? 30 minutes is plenty.`,
  ],
  ["ask Mia to go skating on Saturday", mia, "见面", "Hi Mia! Would Saturday (Jan 2) suit you for skating?"],
  [
    "invite Mia to thank her for her help, for lunch next week",
    mia,
    "吃饭",
    "Hi Mia! Would next week (Jan 4–10) suit you for lunch? I'd like to thank you for your help.",
  ],
])("%s is drafted in its language, and called what it asks for", (question, member, called, message) => {
  const asked = { query: question, askedAt: MONDAY }
  // The draft is made at the moment of asking, so no time that was named can be over yet.
  const draft = draftInvitation(member, invitationTo(member, asked, [zhou, mia]), MONDAY)
  expect([draft.message, meetupName(draft.kind, draft.message)]).toEqual([message, called])
})

// The kind handed in is 喝咖啡 in each row, and the text may overrule it. A phone call does, and so
// does coffee that comes only after an exhibition or was called off. A film in 「」 is something to
// talk about, so that letter stays a coffee.
test.each([
  ["这周哪天晚上方便打个二十分钟的电话？", "见面"],
  ["周日下午看展，方便吗？看完我请你喝咖啡。", "见面"],
  ["之前约的周五喝咖啡先取消了，抱歉。", "见面"],
  ["想听你讲讲「电影」，十分钟就够。", "喝咖啡"],
  ["你好，想约你喝杯咖啡聊聊。", "喝咖啡"],
])("a letter that says 「%s」 asks for %s", (text, called) => {
  expect(meetupName("喝咖啡", text)).toBe(called)
})

const FILM = "周六（1月2日）看电影，方便吗？"

// The second column has the earlier messages, latest first. 周屿 is mentioned only to somebody who
// shares the plan with him, not where each has a day of their own. "下周" before both invitations
// moves "周四" to January 7th, but "下周我要出差" is about the captain alone and leaves it at December
// 31st.
test.each([
  ["约周屿和许念安周六看电影", [], `念安你好，我也约了周屿。${FILM}`],
  [
    "周六我想请周屿和许念安一起吃个饭，感谢他们上次帮我搬家",
    [],
    "念安你好，我也约了周屿。感谢你们上次帮我搬家。周六（1月2日）方便吃饭吗？",
  ],
  ["也叫上许念安", ["约周屿周六看电影"], `念安你好，我也约了周屿。${FILM}`],
  ["再约上许念安", ["也叫上陈一", "约周屿周六看电影"], `念安你好，我也约了周屿。${FILM}`],
  ["周四约周屿吃饭，周六约许念安看电影", [], `念安你好，${FILM}`],
  ["下周约周屿周三吃饭，约许念安周四看电影", [], "念安你好，下周四（1月7日）看电影，方便吗？"],
  ["下周我要出差，约许念安周四看电影", [], "念安你好，周四（12月31日）看电影，方便吗？"],
  ["约许念安周日看展", ["约周屿周六看电影"], "念安你好，周日（1月3日）看展，方便吗？"],
])("%s, below %j, tells her who else is asked, and waits for a press", (query, before, message) => {
  // 陈一 is not among them, so "也叫上陈一" adds nobody to the message.
  const members = [zhou, xu]
  const askedBefore = before.map((one) => ({ query: one, askedAt: MONDAY }))
  const invitation = invitationTo(xu, { query, askedAt: MONDAY, askedBefore }, members)
  expect(draftInvitation(xu, invitation, MONDAY).message).toBe(message)
  // Only the last row has "看展" in its message. It names its own day and deed and nobody else, so
  // the film asked for before changes nothing and it may go out unseen.
  expect(invitation.isPlain).toBe(message.includes("看展"))
})

/** The last message, those before it with the latest first, and what the draft says. */
test.each([
  ["就约这位，明天早上六点半", ["换一位", "有没有早上跑步的人"], "明天（12月29日）早上六点半跑步，方便吗？"],
  ["约她", ["第一位平时喜欢什么", "周日想去看展，没人陪"], "周日（1月3日）看展，方便吗？"],
  ["好", ["今晚", "想看电影，谁陪我去"], "今天（12月28日）晚上看电影，方便吗？"],
  ["七点吧", ["就她", "周日晚上想打球"], "念安你好，周日（1月3日）晚上七点打球，方便吗？"],
  ["周日上午七点呗", ["就她", "周六想打球"], "念安你好，周日（1月3日）上午七点打球，方便吗？"],
  ["就她", ["把时间定在周六下午", "想打球"], "念安你好，周六（1月2日）下午打球，方便吗？"],
  ["那就她，帮我约个周末下午", [], "周末（1月2日至3日）下午方便喝咖啡吗？30 分钟就行。"],
  ["喝咖啡吧", ["约第一位周六吃晚饭"], "周六（1月2日）方便喝咖啡吗？30 分钟就行。"],
  ["许念安就行", ["周六想去看展"], "周六（1月2日）看展，方便吗？"],
  ["第二食堂见", ["就她", "周六中午想吃火锅"], "周六（1月2日）中午在第二食堂吃火锅，方便吗？"],
  ["就她了，明天上午图书馆见", [], "明天（12月29日）上午在图书馆见，方便吗？"],
  ["约第二位看展，周屿就算了", [], "念安你好，这周五（1月1日）下午或下周二（1月5日）晚看展，方便吗？"],
  ["就她吧", ["想认识拍短片的", "周六想去爬山"], "周六（1月2日）爬山，方便吗？"],
  [
    "约她周六下午",
    ["论文写不动，有没有人愿意明天陪我改改"],
    "念安你好，论文写不动，周六（1月2日）下午想请你陪我改改，方便吗？",
  ],
  ["帮我问问她", ["许念安能带我进剪辑室看看吗"], "念安你好，想请你带我进剪辑室看看，方便吗？"],
  [
    "许念安可以，你帮我问她明天晚上能不能通个十分钟电话，就说家里人要做手术",
    ["有没有医生能让我问几句"],
    "念安你好，明天（12月29日）晚上打十分钟电话，方便吗？家里人要做手术。",
  ],
  [
    "问问她这周哪天晚上方便，打二十分钟电话就行",
    ["约许念安"],
    "打二十分钟电话，这周（12月28日至1月3日）哪天晚上方便？",
  ],
  // Why somebody is there, and how well they play, is no deed and no place.
  ["许念安吧", ["下周三去北京开会，中午想找个人吃饭"], "下周三（1月6日）中午方便吃饭吗？"],
  ["问问她", ["家里猫没人喂，谁能每天上门一次？望京"], "家里猫没人喂，想请你每天上门一次，在望京，方便吗？"],
  ["问她要不要", ["清出两箱旧书，想送给用得上的同学"], "清出两箱旧书，想送给用得上的同学，你需要吗？"],
  ["就她", ["明天面试，有点慌，谁能陪我模拟一下"], "想请你陪我模拟一下，方便吗？"],
  ["就许念安吧", ["谁能借我一顶帐篷，元旦去露营"], "元旦（1月1日）露营，想问你借一顶帐篷，方便吗？"],
  ["问问许念安", ["有没有人能教我打羽毛球，周六下午"], "周六（1月2日）下午想请你教我打羽毛球，方便吗？"],
  // What was looked for stands, whoever is chosen for it, and why is for the captain.
  [
    "许念安吧，约她七点吃饭",
    ["想找还在读书的", "下周三到北京出差，晚上想找个人吃饭"],
    "下周三（1月6日）晚上七点方便吃饭吗？",
  ],
  [
    "许念安拍片子的肯定有，帮我问问她，周四晚上我去拿",
    ["有没有人有三脚架能借我一天，周五用"],
    "念安你好，想问你借三脚架用一天，周五（1月1日）用，方便吗？周四晚上我去拿。",
  ],
  [
    "就许念安，周六八点半，东门见",
    ["想去爬香山，有没有人一起"],
    "周六（1月2日）八点半爬香山，东门见，方便吗？",
  ],
  // What was said about something else, or to somebody else, and what is for the captain alone.
  ["就许念安吧，周五吃饭", ["我想去看心理医生"], "周五（1月1日）方便吃饭吗？"],
  ["就她吧", ["寒假我回家，猫没人管"], "方便喝咖啡吗？30 分钟就行。"],
])("%s, below %j, is an invitation for what was wished", (query, before, end) => {
  const askedBefore = before.map((one) => ({ query: one, askedAt: MONDAY - 60_000 }))
  const invitation = invitationTo(xu, { query, askedAt: MONDAY, askedBefore }, [zhou, xu])
  // Only the end is compared, so a row can leave out the greeting and the reason before it. An
  // `end` must not be empty: slice(-0) gives the whole message.
  expect(draftInvitation(xu, invitation, MONDAY).message.slice(-end.length)).toBe(end)
  expect(invitation.isPlain).toBe(false)
})

test("a plain request waits for a press where the talk before it says what for", () => {
  const askedBefore = [{ query: "周日想去看展，没人陪", askedAt: MONDAY - 60_000 }]
  // Both questions have the same talk before them. "约许念安" takes the exhibition from it and so
  // reads differently than it would alone; "约许念安喝咖啡" says what for and reads the same either way.
  const stepOf = (query: string) =>
    invitationTo(xu, { query, askedAt: MONDAY, askedBefore }, [zhou, xu]).isPlain
  expect(["约许念安", "约许念安喝咖啡"].map(stepOf)).toEqual([false, true])
})

/** Below "约许念安周五晚上打球". */
test.each([
  ["不是打球，是请她吃饭，谢她帮我修打印机", "谢你帮我修打印机。周五（1月1日）晚上方便吃饭吗？"],
  ["我想约许念安周日上午去攀岩，我是新手", "周日（1月3日）上午攀岩，方便吗？我是新手。"],
  [
    "写成：面试提前到下周二了，这周六线上练半小时案例行吗",
    "面试提前到下周二（1月5日）了，这周六（1月2日）线上练半小时案例行吗",
  ],
  ["写：谢谢你上次介绍的工厂，谈成了。新年快乐", "谢谢你上次介绍的工厂，谈成了。新年快乐。"],
  ["加一句我也不怎么会，可以一起摔", "周五（1月1日）晚上打球，方便吗？我也不怎么会，可以一起摔。"],
  ["加一句我打得很烂别嫌弃", "周五（1月1日）晚上打球，方便吗？我打得很烂别嫌弃。"],
  ["我还没跟她说我离婚了", "周五（1月1日）晚上打球，方便吗？"],
  ["你没写我想离职吧", "周五（1月1日）晚上打球，方便吗？"],
  ["你在写什么呀，我是说周六，其他不动", "周六（1月2日）晚上打球，方便吗？"],
  ["能不能提一句我是新手", "周五（1月1日）晚上打球，方便吗？我是新手。"],
  ["想跟你打听一下，她是不是单身", "周五（1月1日）晚上打球，方便吗？"],
  ["我对她有好感", "周五（1月1日）晚上打球，方便吗？"],
  ["念安，周六下午喝茶吧，你先别发", "周六（1月2日）下午喝茶，方便吗？"],
  ["周六约她吃饭，我请客", "周六（1月2日）晚上方便吃饭吗？我请客。"],
  ["今天好累，约她去公园散步吧，走走就好", "周五（1月1日）晚上在公园散步、走走，方便吗？"],
  ["给许念安准备了生日蛋糕，周六约她吃饭，先别告诉她", "周六（1月2日）晚上方便吃饭吗？"],
])("%s is written as it was said", (query, message) => {
  const askedBefore = [{ query: "约许念安周五晚上打球", askedAt: MONDAY }]
  const invitation = invitationTo(xu, { query, askedAt: MONDAY, askedBefore }, [zhou, xu])
  // The whole message is compared here, so anything that was meant for the captain alone, such as
  // "我对她有好感", would show up as a failure.
  expect(draftInvitation(xu, invitation, MONDAY).message).toBe(`念安你好，${message}`)
})

/** Of a text by hand that has gone out, after "约许念安周五晚上打球". */
test.each([
  [
    "我拍的短片想请你看看，周五（1月1日）晚上打完球聊，方便吗？",
    "改周六",
    "我拍的短片想请你看看，周六（1月2日）晚上打完球聊，方便吗？",
  ],
  ["周六上午去胡同画画，我带速写本，方便吗？", "把速写本那句去掉", "周六（1月2日）上午去胡同画画，方便吗？"],
  ["周五拍合影想借三脚架，周四晚上我来拿", "改周三晚上吧", "周三（12月30日）晚上，方便吗？"],
  ["周六上午七点想请你去爬山，可以吗？", "七点半吧", "周六（1月2日）上午七点半想请你去爬山，可以吗？"],
  ["周六上午去胡同画画，方便吗？", "改成去爬山吧", "周六（1月2日）上午爬山，方便吗？"],
])("%s: %s", (own, query, message) => {
  // A text by hand is kept under the member's id and includes its greeting. It differs from what
  // the query alone would give, so the change has to be made in the text and not in the first
  // plan.
  const before = {
    query: "约许念安周五晚上打球",
    askedAt: MONDAY,
    hasGoneOut: true,
    ownTexts: { [xu.id]: `念安你好，${own}` },
  }
  const asked = { query, askedAt: MONDAY + 60_000, askedBefore: [before] }
  expect(draftInvitation(xu, invitationTo(xu, asked, [zhou, xu]), MONDAY).message).toBe(
    `念安你好，${message}`,
  )
})
