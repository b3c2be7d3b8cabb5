/*
 * Plays introductions among sample members, with Lin as the requester throughout. Each test starts
 * from the `bridges` scene, in which two members have a thread with both Lin and Cheng. Effects
 * are read back through the inbox, the thread and the candidates, as the members concerned would
 * see them.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const [CHENG, HE, ZHOU] = ["u-cheng-mu-yuan", "u-he-ting-lan", "u-zhou-yu"]

const ask = async (memberId: string, method: string, path: string, body?: object) =>
  send(method, path, body, await signedIn(memberId))
const request = (bridgeUserId: string, targetUserId: string) =>
  ask(LIN, "POST", "/api/intros", { bridgeUserId, targetUserId, draft: "帮个忙" })

async function waysTo(targetId: string) {
  const { body } = await ask(LIN, "GET", `/api/intros/candidates?targetUserId=${targetId}`)
  // Sorted, so the expectations hold whatever order the bridges come in; the order itself isn't
  // tested.
  const ids = (list: { id: string }[]) => list.map(({ id }) => id).sort()
  return { trusted: ids(body.trusted), askAround: ids(body.askAround) }
}

beforeEach(() => reset("bridges"))

test("only somebody with a thread to both sides is a bridge, and only a bridge can be asked", async () => {
  expect(await waysTo(CHENG)).toEqual({ trusted: [HE, ZHOU], askAround: [] })
  // The same two people have no thread with Xu, so they can only be asked around, and a request
  // through one of them is refused.
  expect(await waysTo(XU)).toEqual({ trusted: [], askAround: [HE, ZHOU] })
  expect((await request(ZHOU, XU)).status).toBe(404)
  expect((await request("u-liang-xu", XU)).status).toBe(404)

  // Cheng's block on one bridge moves that person to the other list. The block on Lin then ends
  // the matter altogether: the request fails even through the bridge who is left.
  await ask(CHENG, "POST", "/api/block", { action: "block", targetUserId: HE })
  expect(await waysTo(CHENG)).toEqual({ trusted: [ZHOU], askAround: [HE] })
  await ask(CHENG, "POST", "/api/block", { action: "block", targetUserId: LIN })
  expect((await request(ZHOU, CHENG)).status).toBe(404)
})

test("a bridge who has yet to answer isn't asked the same again", async () => {
  const first = await request(ZHOU, CHENG)
  expect((await request(ZHOU, CHENG)).body).toEqual({ ...first.body, replayed: true })
  // One notice shows that the second request stopped at the pending one instead of reaching the
  // bridge again.
  const { sys } = (await ask(ZHOU, "GET", "/api/inbox")).body
  expect(sys.filter(({ kind }: { kind: string }) => kind === "intro_request")).toHaveLength(1)
})

test("an invitation and its thread lose their bridge's name for whom has blocked the bridge, and for both with the account", async () => {
  const { id } = (await request(ZHOU, CHENG)).body
  await ask(ZHOU, "POST", `/api/intros/${id}/respond`, { action: "forward" })
  // Fetches the inbox anew on each call, so `words` reflects the blocks of that moment.
  const received = async () =>
    (await ask(CHENG, "GET", "/api/inbox")).body.incoming.find(
      ({ fromUserId }: { fromUserId: string }) => fromUserId === LIN,
    )
  const answer = await ask(CHENG, "POST", `/api/inbox/${(await received()).id}/respond`, { action: "accept" })
  // The bridge is named in two places, the invitation and the opening of the thread it led to, and
  // both must change together.
  const words = async () => [
    (await received()).message,
    (await ask(CHENG, "GET", `/api/dm/${answer.body.convId}`)).body.origin.message,
  ]
  expect(await words()).toEqual(Array(2).fill(expect.stringContaining("周屿")))
  const nameless = Array(2).fill(expect.stringContaining("经 一位同学 引荐"))
  const block = (action: string) => ask(CHENG, "POST", "/api/block", { action, targetUserId: ZHOU })
  await block("block")
  expect(await words()).toEqual(nameless)
  // The sender would learn of the block.
  expect(JSON.stringify((await ask(LIN, "GET", "/api/inbox")).body.outgoing)).toContain("经 周屿 引荐")
  expect(JSON.stringify((await ask(LIN, "GET", "/api/me/trajectory")).body)).toContain("经 周屿 引荐")
  // A block only hides the name while it lasts, so lifting it brings the name back. Deleting the
  // account further down clears the stored bridge instead.
  await block("unblock")
  expect(await words()).not.toEqual(nameless)

  await ask(ZHOU, "DELETE", "/api/me/delete")
  expect(await words()).toEqual(nameless)
})
