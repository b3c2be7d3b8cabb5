/*
 * Tests the hall's endpoints over HTTP against prepared scenes: messages for the wall, the draw
 * and the live feed. Each test resets to a scene first, then acts as a signed-in guest or as the
 * host, and checks the answers or a later read. The helpers attach the passes, so the cases hold
 * only what they vary.
 */
import { LIN, XU } from "../../../members/ids"
import { runServiceForTests } from "../../../runServiceForTests"
import { GALA_HOST_PASS, GALA_PASS } from "../pass"
import { ROSTER } from "../roster"

const { send, reset, signedIn } = runServiceForTests()

const MESSAGES = "/api/gala/broadcast-message"
/**
 * The passes are Chinese text, which a header can't carry as it stands, so they are
 * percent-encoded here and decoded by the pass check.
 */
const PASS = { "x-gala-pass": encodeURIComponent(GALA_PASS) }
const host = (path: string, body: object, pass = GALA_HOST_PASS) =>
  send("POST", path, body, { headers: { ...PASS, "x-gala-admin": encodeURIComponent(pass) } })
const read = async (path: string) => (await send("GET", path, undefined, { headers: PASS })).body

async function write(memberId: string, body: object, method = "POST") {
  const sender = { token: await signedIn(memberId), headers: PASS }
  // The body is spread after the consent, so a case can overrule it with false.
  return send(method, MESSAGES, { consentToBroadcast: true, ...body }, sender)
}

// An undefined code means that the message is accepted. The full-width digits are caught only
// after normalisation, while the date passes because the characters between its digits break the
// run. The no_ticket case shows that the guest check answers before the phase check.
test.each([
  ["gala-live", { content: "找我 138 0013 8000" }, "unsafe"],
  ["gala-live", { content: "电话１３８００１３８０００" }, "unsafe"],
  ["gala-live", { content: "加我微信：linzhou_pku" }, "unsafe"],
  ["gala-live", { content: "座机 010-6275 1234" }, "unsafe"],
  ["gala-live", { content: "详见 example.com" }, "unsafe"],
  ["gala-live", { content: "。。！！" }, "no_words"],
  ["gala-live", { content: "大家好", consentToBroadcast: false }, "no_consent"],
  ["gala-before", { content: "大家好" }, "no_ticket"],
  ["gala-after", { content: "大家好" }, "not_live"],
  ["gala-live", { content: "2026 年 8 月 28 日，记住了" }, undefined],
])("in %s the message %j is refused as %s", async (scene, body, err) => {
  await reset(scene)
  expect((await write(LIN, body)).body.err).toBe(err)
})

test("only its writer withdraws a message, and no later approval brings it back", async () => {
  await reset("gala-live")
  const messageId = (await write(LIN, { content: "大家好" })).body.messages[0].id
  // Somebody else's message is answered like one that doesn't exist.
  expect((await write(XU, { messageId }, "DELETE")).status).toBe(404)
  await write(LIN, { messageId }, "DELETE")
  expect((await host(`${MESSAGES}/review`, { messageId, status: "approved" })).status).toBe(409)
})

test("a message stays on the wall when its writer goes into shadow, which would tell whose it is", async () => {
  await reset("gala-live")
  const messageId = (await write(LIN, { content: "大家好" })).body.messages[0].id
  await host(`${MESSAGES}/review`, { messageId, status: "approved" })
  await send("POST", "/api/me/shadow", { enable: true, days: 30 }, await signedIn())
  expect((await read("/api/gala/live-feed")).messages).toContainEqual(
    expect.objectContaining({ id: messageId }),
  )
})

test("nothing is drawn before the evening, or with a wrong host pass", async () => {
  await reset("gala-before")
  expect((await host("/api/gala/draw", { round: 1 })).body.err).toBe("not_live")
  await reset("gala-live")
  await host("/api/gala/draw", { round: 3 }, GALA_PASS)
  // The scene starts with two draws, so a third would mean that the guests' pass had worked as the
  // host's.
  expect((await read("/api/gala/draw")).draws).toHaveLength(2)
})

test.each(["gala-live", "gala-settled"])(
  "the feed of %s names nobody, and no bid but those on the board",
  async (scene) => {
    await reset(scene)
    const record = await read("/api/gala/live-feed")
    // Searching the serialised record finds a name at any depth, in whichever field it turns up.
    const text = JSON.stringify(record)
    expect(ROSTER.filter(({ name }) => text.includes(name))).toEqual([])
    expect(text).not.toMatch(/ticket-|u-guest/)

    const { items, settled } = await read("/api/gala/auction")
    const signals = record.feed.filter(({ kind }: { kind: string }) => kind === "auction")
    // Without this, a feed with no auction entries would skip the loop and pass.
    expect(signals.length).toBeGreaterThan(0)
    for (const { text, detail } of signals) {
      const lot = items.find(({ title }: { title: string }) => text.includes(title))
      // The detail begins with the amount, and parseInt stops at the first character that isn't a
      // digit. A settled auction is compared with the sale, an open one with the leading bid.
      expect(Number.parseInt(detail, 10)).toBe((settled ? lot.sold : lot.leader).amount)
    }
  },
)
