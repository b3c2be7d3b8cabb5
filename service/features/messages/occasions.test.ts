import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { HOUR_MS, isoTime } from "../../time"

const { send, signedIn } = runServiceForTests()

const NOW = Date.UTC(2030, 4, 1, 4)

async function as(memberId: string, peerId: string) {
  const token = await signedIn(memberId)
  const call = async (method: string, path: string, body?: object) =>
    (await send(method, `/api/${path}`, body, token)).body
  return {
    call,
    invite: async (message: string): Promise<string> =>
      (await call("POST", "meetup", { toUserId: peerId, kind: "喝咖啡", message })).id,
    accept: (id: string) => call("POST", `inbox/${id}/respond`, { action: "accept" }),
    /** The thread's own view of what it is about. */
    current: async (convId: string) => (await call("GET", `dm/${convId}`)).origin,
    actions: async () =>
      (await call("GET", "me/actions")).actions.map(
        ({ state, href }: { state: string; href: string }) => `${state} ${href}`,
      ),
  }
}

test("a pair's meetups keep their plans, reviews and badges, and the thread turns from one to the next", async () => {
  await send("POST", "/__service/clock", { now: NOW })
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  const plan = (to: string, hours: number, agreedLocation: string) =>
    lin.call("POST", `dm/${to}`, { agreedAt: isoTime(NOW + hours * HOUR_MS), agreedLocation })

  const first = await lin.invite("第一次")
  const { convId } = await xu.accept(first)
  await plan(`${convId}/plan`, -2, "东门")
  const second = await xu.invite("第二次")
  expect(await lin.accept(second)).toMatchObject({ convId, relayCaseId: second })

  // Nobody has said yet how the first one went. A plan that lies ahead comes before it all the same.
  expect(await xu.current(convId)).toMatchObject({ message: "第一次", agreedLocation: "东门" })
  await plan(`${convId}/plan?relayCaseId=${second}`, 24, "西门")
  const third = await lin.invite("第三次")
  await xu.accept(third)
  for (const member of [lin, xu])
    expect(await member.current(convId)).toMatchObject({ message: "第二次", agreedLocation: "西门" })
  expect(await xu.actions()).toEqual([
    `needs_outcome /dm/${convId}?relayCaseId=${first}`,
    `scheduled /dm/${convId}?relayCaseId=${second}`,
    `needs_plan /dm/${convId}?relayCaseId=${third}`,
  ])

  await xu.call("POST", "memos", { aboutUserId: LIN, text: "带三脚架" })
  await xu.call("POST", `dm/${convId}/review?relayCaseId=${first}`, {
    sentiment: "great",
    notes: "第一次的话",
  })
  await send("POST", "/__service/clock", { now: NOW + 48 * HOUR_MS })
  await xu.call("POST", `dm/${convId}/review`, { sentiment: "normal", notes: "第二次的话" })
  expect(await xu.current(convId)).toMatchObject({ message: "第三次", agreedAt: null })
  expect(await lin.current(convId)).toMatchObject({ message: "第一次" })

  expect((await xu.call("GET", "me/export")).meetups).toMatchObject([
    { id: first, place: "东门", review: { notes: "第一次的话" } },
    { id: second, place: "西门", review: { notes: "第二次的话" } },
  ])
  expect((await xu.call("GET", "badges")).items).toHaveLength(2)
  expect((await lin.call("GET", "badges")).items).toHaveLength(2)
})

test("a private note and a review of one meetup earn one badge", async () => {
  await send("POST", "/__service/clock", { now: NOW })
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  const { convId } = await xu.accept(await lin.invite("喝一杯"))
  await lin.call("POST", `dm/${convId}/plan`, { agreedAt: isoTime(NOW - HOUR_MS), agreedLocation: "东门" })
  const note = await lin.call("POST", "memos", { aboutUserId: XU, text: "聊得好" })
  const review = await lin.call("POST", `dm/${convId}/review`, { sentiment: "great" })
  expect([note.badgeCreated, review.badgeCreated]).toEqual([true, false])
  for (const { call } of [lin, xu]) expect((await call("GET", "badges")).items).toHaveLength(1)
})
