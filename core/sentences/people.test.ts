/*
 * Checks, row by row, how people are found in a sentence: who is named, whom it is about, who is
 * not to come, and which place in a list or unknown name it points to. Rows about people run
 * against one small directory, and the people found are joined into a string of names, so order
 * and namesakes count. The rows for list places and invited names pass the text alone.
 */
import "../plan/learnt"
import { meantIn, namedIn, nameInvited, peopleMeant, placeIn, refusedIn } from "./people"

/**
 * Two members share 王伟, which also begins 王伟明, and 周末 is an ordinary word besides. Ids come from
 * the position here, so a name put in before 许念安 would give id "6" to somebody else.
 */
const NAMES = [
  ...["王伟", "王伟", "林舟", "", " ", "明", "许念安", "王伟明", "Ann", "Élodie Martin"],
  ...["周屿", "苏晚晴", "陈一", "程慕远", "周末"],
]
const members = NAMES.map((name, index) => ({ id: String(index), name }))
const told = (people: readonly { name: string }[]) => people.map(({ name }) => name).join(" ")

test.each([
  ["可以找 许念安 和林舟聊聊", "许念安 林舟"],
  ["王伟明和王伟都行", "王伟明 王伟 王伟"],
  ["王伟明天有空，王伟明周末也有空", "王伟 王伟 王伟明"],
  ["明天问问 Anna、Élodie Martin 和小明", "Élodie Martin"],
  ["写给**周屿**：\n\n周屿你好", "周屿"],
  [undefined, ""],
])("%j names %s, in this order", (text, who) => {
  expect(told(namedIn(text, members))).toBe(who)
})

// Whoever stands behind 给 comes before names merely mentioned, unless they are being celebrated:
// with 过生日, 许念安 falls behind 周屿.
test.each([
  ["苏晚晴推荐我认识周屿，帮我给周屿写条开场白", "周屿 苏晚晴"],
  ["想请苏晚晴引荐程慕远", "程慕远 苏晚晴"],
  ["帮我给念安写条开场白", "许念安"],
  ["Élodie周三有空，帮我约她", "Élodie Martin"],
  ["周末组个饭局，别叫程慕远，叫上周屿", "周屿"],
  ["周六给许念安过生日，叫上周屿", "周屿 许念安"],
  ["给周屿的师妹写条开场白", ""],
  ["给陈一诺写条开场白", ""],
  ["帮我约苏晴，不是苏晚晴", ""],
  ["約程慕遠，不是陳一", "程慕远"],
  ["周末组个饭局", ""],
])("%s is about %s first", (question, who) => {
  expect(told(meantIn(question, members))).toBe(who)
})

test("a button's person decides, and the reply only where the question names nobody", () => {
  const exchange = { query: "约 周屿 的目的和期望", aiContent: "苏晚晴也合适。" }
  expect(told(peopleMeant(members, exchange))).toBe("周屿")
  expect(told(peopleMeant(members, { ...exchange, query: "帮我记一笔" }))).toBe("苏晚晴")
  expect(told(peopleMeant(members, { ...exchange, personId: "6" }))).toBe("许念安")
  // An id that no member has gives nobody, though the question names 周屿.
  expect(peopleMeant(members, { ...exchange, personId: "left" })).toEqual([])
})

test.each([
  ["组个饭局，别叫周屿", "周屿"],
  ["周屿就别叫了，组个饭局", "周屿"],
  ["组个饭局，不带周屿", "周屿"],
  ["组个饭局，周屿和陈一都不来", "周屿 陈一"],
  ["组个饭局，别叫周屿、陈一", "周屿 陈一"],
  ["组个饭局，周屿算了，叫上陈一", "周屿"],
  ["组个饭局，叫上周屿别叫陈一", "陈一"],
  ["给许念安过生日，叫上周屿，先别让她知道", "许念安"],
  ["给许念安准备个惊喜，周六约她吃饭", ""],
  ["要不叫上周屿，组个饭局", ""],
  ["组个饭局，别忘了叫周屿", ""],
])("%s: not to come %s", (question, who) => {
  expect(told(refusedIn(question, members))).toBe(who)
})

test.each([
  ["opener", "苏晚晴推荐我认识周屿，帮我给周屿写条开场白", "周屿"],
  ["secretary", "帮我约许念安周三下午聊聊，想给周屿准备生日惊喜", "许念安"],
  ["intro", "想请苏晚晴引荐程慕远", "程慕远"],
  ["memo", "和周屿聊完了，记一笔：他想认识苏晚晴", "周屿"],
  // The member chooses among namesakes, and where it isn't plain.
  ["opener", "帮我给王伟写条开场白", "王伟 王伟"],
  ["opener", "开场白，周屿还是陈一", "周屿 陈一"],
  ["opener", "给周屿和苏晚晴各写一条开场白", "周屿 苏晚晴"],
  ["memo", "和周屿、苏晚晴聊完了，记一笔", "周屿 苏晚晴"],
  ["opener", "周屿和苏晚晴都不错，先给周屿写条开场白", "周屿"],
  ["opener", "给陈一诺写条开场白", ""],
  ["opener", "给王念安写条开场白", ""],
  ["opener", "给Anna Martin写条开场白", ""],
] as const)("as %s, %s is for %s", (card, query, who) => {
  expect(told(peopleMeant(members, { query, card }))).toBe(who)
})

test.each([
  ["第二个", 1],
  ["第一个算了，第二个吧", 1],
  ["约最后一位喝咖啡", -1],
  ["the second one", 1],
  ["选2", 1],
  ["2号晚上有空", undefined],
  ["我的第二个项目", undefined],
  ["就第一位，第二食堂见", 0],
  ["第二天早上也行", undefined],
])("%s points at place %s of a list", (text, place) => {
  // Places count from 0, and -1 is the last. A bare figure counts only where at most 选 and 号 stand
  // with it: "选2" gives 1, "2号晚上有空" nothing.
  expect(placeIn(text)).toBe(place)
})

test.each([
  ["约苏晚晴喝咖啡", "苏晚晴"],
  ["想约 王芳周五吃饭", "王芳"],
  ["约周屿聊一聊", "周屿"],
  ["约林见深周末去看展", "林见深"],
  ["约王Tom", ""],
  ["约明天的咖啡", ""],
  ["约一位做机器人的同学见面", ""],
])("before anybody is known, %s seems to invite %j", (text, name) => {
  expect(nameInvited(text)).toBe(name)
})

test("a letter is for who is asked to help, not for who is to be met", () => {
  const receiver = (query: string) => told(peopleMeant(members, { query, card: "opener" }))
  expect(receiver("帮我写条消息，请周屿把我介绍给苏晚晴")).toBe("周屿")
  expect(receiver("写条微信，麻烦陈一带我认识程慕远")).toBe("陈一")
})
