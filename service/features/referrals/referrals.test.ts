/*
 * Drives the referral endpoints over HTTP as different members and checks who can see, reach and
 * change a post. Most tests get their clients from `as`, publish through them and compare what the
 * owner and others read back. Counts are compared exactly, so each test relies on starting without
 * leftover posts.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const PATH = "/api/referrals"
const SU = "u-su-wan-qing"
const COMPANY = "Tideline Goods"

async function as(memberId: string) {
  const token = await signedIn(memberId)
  const post = (path: string, body: object) => send("POST", path, body, token)
  const get = async (path: string) => (await send("GET", path, undefined, token)).body
  // encodeURI escapes spaces and Chinese characters but leaves `=` and `&` alone, so a whole query
  // can be passed in.
  const read = (query = "") => get(encodeURI(`${PATH}?${query}`))
  return {
    post,
    get,
    read,
    // The note is the same in every post, so tests can search answers for it to see whether a
    // post's text has leaked.
    publish: (kind: string, company = COMPANY) => post(PATH, { kind, company, note: "供应链" }),
    // Company and note are always sent, so an edit that names neither moves the post to COMPANY
    // and empties its note. The conflict test below depends on that.
    edit: (fields: object) => send("PATCH", PATH, { company: COMPANY, note: "", ...fields }, token),
    setStatus: (id: string, status: string) => post(`${PATH}/status`, { id, status }),
    reach: (referralId: string, toUserId: string) => post(`${PATH}/reach`, { referralId, toUserId }),
    /** Every answer in which a post could turn up. */
    everything: async (id: string, company = COMPANY) =>
      JSON.stringify(await Promise.all(["", "wall=1", `company=${company}`, `id=${id}`].map(read))),
  }
}

test("a request is only a number to others, and its author hears of the next offer", async () => {
  const [lin, xu, su] = [await as(LIN), await as(XU), await as(SU)]
  // The odd spacing and capitals check that spellings are matched: the tally below must still list
  // it under the directory's name.
  const request = (await xu.publish("seek", " tideline GOODS ")).body
  expect(await su.everything(request.id)).not.toMatch(new RegExp(`${request.id}|${XU}|许念安|供应链`))
  expect((await su.reach(request.id, XU)).status).toBe(404)
  expect((await su.setStatus(request.id, "closed")).status).toBe(404)

  await lin.publish("seek")
  const offer = (await lin.publish("offer")).body
  // Two requests are open by now, but one is the publisher's own, so only the other seeker counts
  // as notified.
  expect(offer).toMatchObject({ ok: true, notified: 1, publiclyListed: true })
  expect(JSON.stringify(await xu.get("/api/inbox"))).toContain(`"href":"/referrals/${offer.id}"`)
  expect(await su.read()).toEqual({ companies: [{ company: COMPANY, offers: 1, seeks: 2 }] })
  // The publisher is one of the two in the circle, by virtue of the offer.
  expect(await xu.read(`company=${COMPANY}`)).toMatchObject({ iSeek: true, circleEligibleCount: 2 })
})

test("a closed post, one edited out of the directory and one across a block reach their owner alone", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  // Checks every way in for the other member: lists, direct link, tallies and reaching out. The
  // owner must still be able to open the post. The tally has to be empty, so no other visible post
  // may exist at that point.
  const isHidden = async (id: string, company?: string) => {
    expect(await xu.everything(id, company)).not.toContain(id)
    expect(await xu.read()).toEqual({ companies: [] })
    expect((await xu.reach(id, LIN)).status).toBe(404)
    expect((await lin.read(`id=${id}`)).referral).toMatchObject({ id, isMine: true })
  }
  const edited = (await lin.publish("offer")).body
  // Leaving the directory by an edit makes the post owner-only, unlike a post that starts outside
  // it, which the next test covers.
  expect((await lin.edit({ id: edited.id, company: "无名小店" })).body.publiclyListed).toBe(false)
  await isHidden(edited.id, "无名小店")

  const { id } = (await lin.publish("broker")).body
  await lin.setStatus(id, "closed")
  await isHidden(id)
  // Reopening shows that closing was what hid the post, and makes it visible again before the
  // block is tried.
  await lin.setStatus(id, "open")
  expect((await xu.read("wall=1")).wall).toMatchObject([{ id, isMine: false, name: "林舟" }])

  await xu.post("/api/block", { action: "block", targetType: "referral", targetId: id })
  await isHidden(id)
})

test("a new post outside the directory is in no list, but opens and is answered from its link", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const { id, publiclyListed } = (await lin.publish("offer", "无名小店")).body
  expect(publiclyListed).toBe(false)
  expect((await xu.read("wall=1")).wall).toEqual([])
  expect(await xu.read()).toEqual({ companies: [] })
  expect((await xu.read("company=无名小店")).offers).toEqual([])
  expect((await xu.read(`id=${id}`)).referral).toMatchObject({ id, ownerOnly: false })
  expect((await xu.reach(id, LIN)).body.ok).toBe(true)

  // Also once a word is corrected.
  const edited = (await lin.edit({ id, company: "无名小店", note: "供应链" })).body
  // The company was outside the directory before the edit too, so the post must not turn
  // owner-only.
  expect(edited).toEqual({ ok: true, publiclyListed: false, ownerOnly: false })
  expect((await xu.read(`id=${id}`)).referral).toMatchObject({ id, note: "供应链" })
})

test("a block keeps the notice from a seeker, but changes no number that would give them away", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  await xu.publish("seek", "google")
  const { id } = (await xu.publish("broker")).body
  // Blocking goes through a post by the seeker, so a second, visible one is needed: requests can't
  // be opened by others.
  await lin.post("/api/block", { action: "block", targetType: "referral", targetId: id })
  const offer = (await lin.publish("offer", "Google")).body
  // The withheld notice is still counted. A 0 here would tell the publisher that the blocked
  // member is the one seeking.
  expect(offer).toMatchObject({ notified: 1, publiclyListed: true })
  // The blocked member's passed-on opening is gone from the tally, and its company with it, but
  // their request still counts.
  expect(await lin.read()).toEqual({ companies: [{ company: "Google", offers: 1, seeks: 1 }] })
  expect(JSON.stringify(await xu.get("/api/inbox"))).not.toContain(offer.id)
})

test("a post is its owner's to change, and no second one of its company and kind is taken", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const { id } = (await lin.publish("offer")).body
  const other = (await lin.publish("offer", "澄明智能")).body
  // In order: three attempts by someone who isn't the owner, a duplicate under another spelling,
  // an edit that lands on the company of the first offer, new picture data, and an unknown id.
  const refused = [
    await xu.edit({ id }),
    await xu.setStatus(id, "closed"),
    await xu.post(`${PATH}/material-summary`, { id }),
    await lin.publish("offer", "tideline goods "),
    await lin.edit({ id: other.id }),
    await lin.edit({ id, images: [{ base64: "AAAA" }] }),
    await lin.edit({ id: "none" }),
  ]
  expect(refused.map(({ status }) => status)).toEqual([403, 403, 403, 409, 409, 422, 404])
  expect(refused[3]?.body.code).toBe("duplicate_referral")
  // Keeping its own company must not make a post collide with itself.
  expect((await lin.edit({ id, note: "改过" })).body).toMatchObject({ ok: true, publiclyListed: true })
  expect((await xu.read(`id=${id}`)).referral.note).toBe("改过")
})

test("reaching a publisher opens one conversation, which keeps its first occasion", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const first = (await lin.publish("offer")).body
  const second = (await lin.publish("offer", "澄明智能")).body
  expect((await lin.reach(first.id, LIN)).status).toBe(400)
  // The named recipient has to be the post's author. Anyone else gets the same answer as for an
  // unknown post.
  expect((await xu.reach(first.id, SU)).status).toBe(404)

  const { conversationId } = (await xu.reach(first.id, LIN)).body
  expect((await xu.reach(second.id, LIN)).body).toEqual({ ok: true, conversationId })
  // Both notes are alike, so it is the company that shows the first post's occasion was kept.
  expect(JSON.stringify(await xu.get(`/api/dm/${conversationId}`))).toContain(`${COMPANY} · 供应链`)
})

test("the summary of a picture stays with the owner, and goes with the picture", async () => {
  // Published posts have no pictures, so this test needs the scene that brings some.
  await reset("referrals")
  const [lin, xu] = [await as(LIN), await as(XU)]
  const id = "ref-robot-lab"
  const { materialSummary } = (await lin.post(`${PATH}/material-summary`, { id })).body
  expect(materialSummary.positionTitle).toBe("机械臂科研助理")
  // The summary now comes with ordinary reads as well, but only for the owner.
  expect((await lin.read(`id=${id}`)).referral.materialSummary).toEqual(materialSummary)
  expect((await xu.read(`id=${id}`)).referral.materialSummary).toBeUndefined()

  await lin.edit({ id, images: [] })
  const { referral } = await lin.read(`id=${id}`)
  // With no picture left there is nothing to summarise, although the owner had asked for it
  // earlier.
  expect([referral.imageUrls, referral.materialSummary]).toEqual([[], undefined])
})
