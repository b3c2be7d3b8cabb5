/*
 * Puts whole sentences through readAsking with five members and compares one line for each: who is
 * asked, then what is repeated. The bare import runs its module for its effects alone.
 */
import "../plan/learnt"
import { readAsking } from "./asking"

/**
 * 周末 is also the word for weekend, and 陈一 begins the longer 陈一诺, who is no member.
 */
const members = ["周屿", "苏晚晴", "陈一", "周末", "Élodie Martin"].map((name, index) => ({
  id: String(index),
  name,
}))

/** Who is asked, and what the invitation repeats. */
function reading(sentence: string): string | undefined {
  const asking = readAsking(sentence, members)
  // A slash parts people who share one name, and 、 those named in separate places; an empty list
  // ends as TA.
  const who = asking?.invited.map((people) => people.map(({ name }) => name).join("/")).join("、")
  return asking && `${who || "TA"}: ${asking.ownWords.map(({ text }) => text).join("")}`
}

test.each([
  ["约周屿、苏晚晴周六吃饭", "周屿、苏晚晴: 周六吃饭"],
  ["约周末周六打球", "周末: 周六打球"],
  ["约Élodie周五看电影", "Élodie Martin: 周五看电影"],
  ["想请周屿吃饭，地方他挑", "周屿: 想请你吃饭，地方你挑"],
  ["那约她喝咖啡吧", "TA: 喝咖啡"],
  ["船长好～ 想约周屿周六一起去看话剧，会不会太唐突", "周屿: 周六一起去看话剧"],
  ["上次辩论赛认识的周屿，一直没好意思联系，你说我约他看个电影合适吗", "周屿: 看个电影"],
  ["上次饭局之后一直想约周屿喝一杯", "周屿: 喝一杯"],
  ["我室友想约周屿咨询租房纠纷，但她没有账号", undefined],
  ["帮我想想和周屿见面穿什么", undefined],
  ["不用中间人，我直接约周屿周日打球", "周屿: 周日打球"],
  ["上次约周屿喝咖啡他没来，是不是讨厌我", undefined],
  ["约周屿吃饭？还是算了吧", undefined],
  // Who is asked isn't aboard, so nobody else may be proposed.
  ["苏晚晴来不了，那问问谭小溪", undefined],
  ["约陈一诺周三喝咖啡", undefined],
  ["约王晚晴周三喝咖啡", undefined],
  ["别帮我约周屿喝咖啡", undefined],
  ["周屿约我明天喝咖啡", undefined],
])("%s asks %s", (sentence, read) => {
  expect(reading(sentence)).toBe(read)
})
