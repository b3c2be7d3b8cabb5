/*
 * Runs the question history against the device's store and reads the raw list back, so both what a
 * caller gets and what stays stored are checked. After the first test, each one puts text under
 * the history key and then pushes or loads. Together they cover the limit for each owner, damaged
 * text, the cut at Shanghai's midnight and the turns that writers take.
 */
import { shanghaiCalendar, shanghaiInstant } from "@/core/shanghaiTime"
import { asyncStore } from "@/platform/asyncStore"
import { loadTodaysQuestions, pushHist } from "./questionHistory"

const KEY = "kq_hist_today"

const stored = async (): Promise<Array<{ ownerUserId: string; q: string }>> =>
  JSON.parse((await asyncStore.getItem(KEY)) ?? "[]")

test("a member keeps their last 50 questions and costs nobody else theirs", async () => {
  await pushHist("xu", "徐的问题")
  for (let number = 1; number <= 51; number++) await pushHist("lin", `问题 ${number}`)
  const items = await stored()
  expect(items).toHaveLength(51)
  expect(items[0]).toMatchObject({ ownerUserId: "xu", q: "徐的问题" })
  expect([items[1]?.q, items[50]?.q]).toEqual(["问题 2", "问题 51"])
})

test.each(["{damaged", "null", '{"q":"a"}', '[null,{"ownerUserId":"lin","q":1,"t":2},{"q":"a","t":1}]'])(
  "%s counts as no history",
  async (text) => {
    await asyncStore.setItem(KEY, text)
    await pushHist("  ", "谁问的？")
    await pushHist("lin", "在吗")
    expect((await stored()).map(({ q }) => q)).toEqual(["在吗"])
  },
)

test("today's list is the member's own since Shanghai's midnight, older ones leave the device, and pruning it loses no question asked meanwhile", async () => {
  const now = shanghaiCalendar(Date.now())
  // A record at exactly this instant is today's; one a millisecond earlier is yesterday's.
  const midnight = shanghaiInstant(now.year, now.month, now.day)
  const records = [
    { ownerUserId: "lin", q: "昨晚", t: midnight - 1 },
    { ownerUserId: "xu", q: "徐的昨晚", t: midnight - 1 },
    { ownerUserId: "", q: "无主", t: midnight },
    { ownerUserId: "lin", q: "零点", t: midnight },
    { ownerUserId: "xu", q: "徐的问题", t: midnight },
  ]
  await asyncStore.setItem(KEY, JSON.stringify(records))
  // The push takes its turn first and rewrites the list as other owners' records, then lin's; the
  // load finds that intact and writes nothing.
  await Promise.all([pushHist("lin", "刚才"), loadTodaysQuestions("lin")])
  expect((await loadTodaysQuestions("lin")).map(({ q }) => q)).toEqual(["刚才", "零点"])
  expect((await stored()).map(({ q }) => q)).toEqual(["徐的问题", "零点", "刚才"])
})

test.each([
  ["{damaged", "lin", "{damaged"],
  ['{"q":"a"}', "lin", "[]"],
  ["[null]", "lin", "[]"],
  ["[null]", undefined, "[null]"],
])("reading %s as %s leaves %s", async (text, memberId, left) => {
  // Text that can't be parsed throws before the write and stays; unsound records are replaced by
  // "[]"; without a member nothing is read.
  await asyncStore.setItem(KEY, text)
  expect(await loadTodaysQuestions(memberId)).toEqual([])
  expect(await asyncStore.getItem(KEY)).toBe(left)
})
