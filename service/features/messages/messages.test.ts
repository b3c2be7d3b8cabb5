/** @jest-environment node */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

/**
 * One service serves the whole suite; a test that needs certain data names it in `reset` before
 * signing anybody in.
 */
const { send, reset, signedIn } = runServiceForTests()

const THREAD = "/api/dm/dm-lin-xu"

test("what was sent can be taken back for a minute, by its sender alone", async () => {
  await reset("invitations")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const invitation = { toUserId: XU, kind: "喝咖啡", message: "明天下午？", clientRequestId: "one" }
  const { id } = (await send("POST", "/api/meetup", invitation, lin)).body
  // Gives the status alone, since the refusals differ in it: 404 for whoever isn't the sender, 409
  // for a sender who may no longer take it back.
  const retract = async (token: string, one: string) =>
    (await send("DELETE", `/api/meetup/${one}/retract`, undefined, token)).status

  // The receiver tries first, while the invitation is still pending and fresh, so only the check
  // of the sender can refuse.
  expect(await retract(xu, id)).toBe(404)
  expect(await retract(lin, id)).toBe(200)
  expect((await send("GET", "/api/inbox", undefined, xu)).body.incoming).toMatchObject([
    { id, status: "recalled", message: "", read: true },
  ])
  // A recalled invitation is still found for its receiver, hence 409 and not 404.
  expect((await send("POST", `/api/inbox/${id}/respond`, { action: "accept" }, xu)).status).toBe(409)
  const { outgoing } = (await send("GET", "/api/inbox", undefined, lin)).body
  // The recalled one has left `outgoing`, so this is an older invitation of Lin's. It is still
  // pending, which leaves its age as the only ground for the 409 below.
  expect(outgoing[0]).toMatchObject({ status: "pending" })
  expect(await retract(lin, outgoing[0].id)).toBe(409)
})

test("a conversation is closed to everybody else, and to both once one has blocked the other", async () => {
  await reset("two-friends")
  const [lin, xu, stranger] = [await signedIn(LIN), await signedIn(XU), await signedIn("u-ye-zhi-qiu")]
  // The stranger gets the id of a real message, so the 404 for taking it back can't come from an
  // unknown id.
  const { messages } = (await send("GET", `${THREAD}/messages?limit=2`, undefined, lin)).body
  for (const [method, path, body] of [
    ["GET", ""],
    ["GET", "/messages"],
    ["POST", "/messages", { content: "我也在" }],
    ["POST", "/plan", { agreedAt: new Date().toISOString(), agreedLocation: "食堂" }],
    ["POST", `/messages/${messages[0].id}/retract`],
  ] as const) {
    expect((await send(method, THREAD + path, body, stranger)).status).toBe(404)
  }

  // The block names a message, not a member, so the service has to find out whom it concerns.
  // Somebody outside the conversation can't use the message that way.
  const piece = { targetType: "dm_message", targetId: messages[0].id }
  expect((await send("POST", "/api/block", { ...piece, action: "block" }, stranger)).status).toBe(404)
  expect((await send("POST", "/api/block", { ...piece, action: "block" }, lin)).body).toEqual({ ok: true })
  for (const [token, other] of [
    [lin, XU],
    [xu, LIN],
  ] as const) {
    const { items } = (await send("GET", "/api/members", undefined, token)).body
    expect(items.map((item: { id: string }) => item.id)).not.toContain(other)
    // Both sides are tried, though only Lin has blocked. They still belong to the thread and get
    // 403 there, while a new invitation gets the 404 of somebody unknown.
    expect((await send("POST", `${THREAD}/messages`, { content: "在吗" }, token)).status).toBe(403)
    const invitation = { toUserId: other, kind: "吃饭", message: "" }
    expect((await send("POST", "/api/meetup", invitation, token)).status).toBe(404)
  }
})

test("a relay meetup stands once the other has confirmed its latest version", async () => {
  await reset("relay-thread")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const origin = async (token: string) => (await send("GET", THREAD, undefined, token)).body.origin
  const { relayCaseId } = await origin(lin)
  const propose = (token: string, agreedLocation: string) =>
    send(
      "POST",
      `${THREAD}/plan`,
      { action: "propose", agreedAt: "2030-05-01T02:00:00.000Z", agreedLocation, relayCaseId },
      token,
    )
  const confirm = async (token: string, planVersion: number) =>
    (await send("POST", `${THREAD}/plan`, { action: "confirm", relayCaseId, planVersion }, token)).status

  await propose(lin, "前门")
  // Xu reads the version before Lin proposes another place, so the confirmation that follows
  // refers to a plan that has been replaced.
  const { planVersion } = await origin(xu)
  await propose(lin, "天坛东门")
  expect(await confirm(xu, planVersion)).toBe(409)
  const latest = await origin(xu)
  // A proposal doesn't show as an agreed time: `agreedAt` stays null until it is confirmed.
  expect(latest).toMatchObject({ planStatus: "proposed", canConfirm: true, agreedAt: null })
  // Lin has the right version here and is refused as the one who proposed it.
  expect(await confirm(lin, latest.planVersion)).toBe(409)
  expect(await confirm(xu, latest.planVersion)).toBe(200)
  expect(await origin(lin)).toMatchObject({ planStatus: "confirmed", agreedLocation: "天坛东门" })
})

test("older messages follow page by page, none twice and none left out", async () => {
  await reset("long-thread")
  const token = await signedIn()
  const seen = new Set<string>()
  let page: Array<{ id: string; createdAt: string }>
  let before = ""
  do {
    page = (await send("GET", `${THREAD}/messages?limit=300${before}`, undefined, token)).body.messages
    for (const { id } of page) seen.add(id)
    // The time of the last message on a page is where the next page starts. An empty page would
    // give an empty text, but the loop ends there anyway.
    before = `&before=${encodeURIComponent(page.at(-1)?.createdAt ?? "")}`
  } while (page.length === 300)
  // The set alone would hide repeats. Three pages of 300 and one of 100 make 1000 rows, and 1000
  // different ids among them mean that none came twice.
  expect([seen.size, page.length]).toEqual([1000, 100])
})
