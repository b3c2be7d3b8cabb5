/*
 * Checks the credit portrait through requests, always reading it as Lin. The helpers build on one
 * another: an invitation from Lin, accepted by the other, opens the conversation in which plans,
 * reviews and messages are then sent. Waiting is played out by moving the service's clock.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS, HOUR_MS } from "../../time"

const { send, signedIn } = runServiceForTests()

const ask = async (memberId: string, method: string, path: string, body?: object) =>
  (await send(method, path, body, await signedIn(memberId))).body
const setClock = (now: number) => send("POST", "/__service/clock", { now })

const invite = async (fromId: string, toUserId: string): Promise<string> =>
  (await ask(fromId, "POST", "/api/meetup", { toUserId, kind: "喝咖啡", message: "聊聊" })).id

/** The conversation that Lin's invitation opens. */
async function meet(peerId: string): Promise<string> {
  const answer = { action: "accept" }
  return (await ask(peerId, "POST", `/api/inbox/${await invite(LIN, peerId)}/respond`, answer)).convId
}

async function credit() {
  const { stars, items } = await ask(LIN, "GET", "/api/credit")
  // Picks the figures by position and skips the third, so the order of the portrait's items
  // matters here.
  const [turnedUp, reply, , praised] = items.map(({ value }: { value: string }) => value)
  return { stars, turnedUp, reply, praised }
}

test("reviews count once three members have written some, so that the figures tell nobody's own", async () => {
  const shown = []
  // Xu comes twice on purpose: the third review is only from a second reviewer, so the figures
  // stay hidden until the fourth. Then one missed meetup in four gives 75%, with three praises.
  for (const [peerId, sentiment] of [
    [XU, "great"],
    [XU, "great"],
    ["u-lu-yi-fan", "noshow"],
    ["u-zhou-yu", "great"],
  ] as const) {
    const thread = `/api/dm/${await meet(peerId)}`
    await ask(peerId, "POST", `${thread}/plan`, { agreedAt: "2020-01-01T10:00:00Z", agreedLocation: "东门" })
    await ask(peerId, "POST", `${thread}/review`, { sentiment })
    const { turnedUp, praised } = await credit()
    shown.push([turnedUp, praised])
  }
  expect(shown).toEqual([
    ["—", "—"],
    ["—", "—"],
    ["—", "—"],
    ["75%", "3 次"],
  ])
})

test("a reply is timed from the first message that waits for it; a week's silence costs a star", async () => {
  const messages = `/api/dm/${await meet(XU)}/messages`
  await ask(XU, "POST", messages, { content: "在吗" })
  // The second message comes five hours after the first. Timed from the second, the reply would
  // take minutes at most.
  await setClock(Date.now() + 5 * HOUR_MS)
  await ask(XU, "POST", messages, { content: "？" })
  await ask(LIN, "POST", messages, { content: "在" })
  const before = await credit()
  expect(before.reply).toBe("5 小时")

  const id = await invite("u-zhou-yu", LIN)
  // Eight days, as the invitation must have waited longer than a week.
  await setClock(Date.now() + 8 * DAY_MS)
  expect((await credit()).stars).toBe(before.stars - 1)
  // Declining is an answer too, so the star comes back.
  await ask(LIN, "POST", `/api/inbox/${id}/respond`, { action: "decline" })
  expect((await credit()).stars).toBe(before.stars)
})
