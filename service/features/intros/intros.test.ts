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
  const ids = (list: { id: string }[]) => list.map(({ id }) => id).sort()
  return { trusted: ids(body.trusted), askAround: ids(body.askAround) }
}

beforeEach(() => reset("bridges"))

test("only somebody with a thread to both sides is a bridge, and only a bridge can be asked", async () => {
  expect(await waysTo(CHENG)).toEqual({ trusted: [HE, ZHOU], askAround: [] })
  expect(await waysTo(XU)).toEqual({ trusted: [], askAround: [HE, ZHOU] })
  expect((await request(ZHOU, XU)).status).toBe(404)
  expect((await request("u-liang-xu", XU)).status).toBe(404)

  await ask(CHENG, "POST", "/api/block", { action: "block", targetUserId: HE })
  expect(await waysTo(CHENG)).toEqual({ trusted: [ZHOU], askAround: [HE] })
  await ask(CHENG, "POST", "/api/block", { action: "block", targetUserId: LIN })
  expect((await request(ZHOU, CHENG)).status).toBe(404)
})

test("a bridge who has yet to answer isn't asked the same again", async () => {
  const first = await request(ZHOU, CHENG)
  expect((await request(ZHOU, CHENG)).body).toEqual({ ...first.body, replayed: true })
  const { sys } = (await ask(ZHOU, "GET", "/api/inbox")).body
  expect(sys.filter(({ kind }: { kind: string }) => kind === "intro_request")).toHaveLength(1)
})
