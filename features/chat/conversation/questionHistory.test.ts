import { asyncStore } from "@/platform/asyncStore"
import { pushHist } from "./questionHistory"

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
