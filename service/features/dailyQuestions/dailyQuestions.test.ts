/** @jest-environment node */
import { createCommunity } from "../../community"
import { madeUpMembers } from "../../members"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS, isoTime } from "../../time"
import { revealOf } from "../stances/reveal"
import { putNextProposition } from "../stances/scenes"
import { spectrumOf } from "../stances/stances"
import { askNextQuestion, recordAnswer } from "./dailyQuestions"
import { payoffOf } from "./payoff"

const { send, reset, signedIn } = runServiceForTests()
/**
 * The eighth issue: numbers begin at 41 and rise by one with each question asked, so seven came
 * before it.
 */
const probeId = "probe:48"

/**
 * Signs a member in and wraps the calls these tests make on their behalf. Every post carries the
 * probe id, which routes that have nothing to do with the question are sent too.
 */
async function member(id: string) {
  const token = await signedIn(id)
  const get = async (path: string) => (await send("GET", path, undefined, token)).body
  const post = (path: string, body: object) => send("POST", path, { probeId, ...body }, token)
  await get("/api/probe")
  return {
    get,
    post,
    answer: (optionIndex: number) => post("/api/probe", { optionIndex }),
    reveal: () => post("/api/probe/discoverable", { discoverable: true }),
    side: () => get(`/api/probe/same-side?probeId=${probeId}`),
  }
}

beforeEach(() => reset("daily-questions", "stances"))

test("an answer counts once, tags the card, and the next day brings another question", async () => {
  const lin = await member(LIN)
  // The question has three options, so index 3 is just past the last one, and recordAnswer stores
  // nothing for it. That is why the next answer still counts as the first.
  expect((await lin.answer(3)).status).toBe(400)
  const { body } = await lin.answer(1)
  expect(body).toMatchObject({
    dist: [{ pct: 45 }, { pct: 32 }, { pct: 23 }],
    myPct: 32,
    sameAnswerCount: 9,
  })
  // Another option makes no difference: recordAnswer goes by whether the member has an answer at
  // all.
  expect((await lin.answer(0)).status).toBe(409)
  expect(await lin.get("/api/profile/me")).toMatchObject({ probeTags: ["为事而来"] })
  expect((await lin.get("/api/probe/archive")).cards[0]).toMatchObject({ probeId, qr: body.share.qr })

  // No question has the new day's number, so todaysQuestion asks the next one. With eight asked,
  // its number is 41 + 8 = 49.
  await send("POST", "/__service/clock", { now: isoTime(Date.now() + DAY_MS) })
  expect(await lin.get("/api/probe")).toMatchObject({ done: false, probe: { id: "probe:49" } })
})

test("the tag that an answer brings is the member's alone, also once they have saved their card", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  await lin.answer(1)
  const { tags } = await lin.get("/api/me")
  expect(tags).toContain("为事而来")
  // Sends back what the editor was given, including the answer's tag, which must not turn public
  // by being saved. Without an id signedIn gives Lin's session, as the read that follows shows.
  await send("PATCH", "/api/me", { tags: [...tags, "苔藓"] }, await signedIn())
  expect((await lin.get("/api/me")).tags).toEqual(expect.arrayContaining(["为事而来", "苔藓"]))

  const found = async (q: string) =>
    (await xu.get(encodeURI(`/api/search?q=${q}`))).results.map(({ id }: { id: string }) => id)
  // The tag Lin typed is found by others, while the one from the answer finds nobody, not even
  // Lin.
  expect([await found("苔藓"), await found("为事而来")]).toEqual([[LIN], []])
  const seenByXu = [await xu.get(`/api/profile/${LIN}`), await xu.get("/api/members")]
  expect(JSON.stringify(seenByXu)).not.toContain("为事而来")
})

test("an editor that was open before makes no answer's tag public, and no tag of the member's own private", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  await lin.answer(1)
  const { tags, probeTags } = await lin.get("/api/me")
  // Gives two flags after a save: whether Lin sees the answer's tag on their own card, and whether
  // Xu sees it there.
  const save = async (body: object) => {
    await send("PATCH", "/api/me", body, await signedIn())
    const [own, seen] = [await lin.get("/api/me"), await xu.get(`/api/profile/${LIN}`)]
    return [own.tags.includes("为事而来"), seen.tags.includes("为事而来")]
  }
  // Holds the tags as they were loaded, together with the list of those that came from answers, by
  // which the service can tell the two kinds apart.
  const olderEditor = { tags: [...tags, "苔藓"], probeTags }
  expect(await save({ tags: ["帆船"] })).toEqual([false, false])
  expect(await save(olderEditor)).toEqual([true, false])

  await save({ tags: ["帆船"] })
  // Here the tag comes without that list, so it counts as Lin's own choice and is public.
  expect(await save({ tags: ["帆船", "为事而来"] })).toEqual([true, true])
  // The older editor still lists the tag as an answer's, but it is public by now and has to stay
  // so.
  expect(await save(olderEditor)).toEqual([true, true])
})

test("a tag is named beside an answer where three others bear it, and putting it on the card afterwards tells nothing", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  const saveTags = async (id: string, ...tags: string[]) =>
    send("PATCH", "/api/me", { tags }, await signedIn(id))
  const teaserOf = async (one: typeof lin) => (await one.get("/api/probe")).answered.payoff.matchTeaser
  await saveTags(LIN, "产品", "创业")
  // 产品 stands first on the card yet is passed over. sharedTagOf does that with the picked option's
  // own tag and with one that fewer than three others bear.
  expect((await lin.answer(0)).body.matchTeaser).toEqual({ label: "「创业」的同路人" })
  expect((await xu.answer(0)).body.matchTeaser).toBeNull()
  await saveTags(XU, "创业")
  // Xu's answer was stored while the card lacked the tag, and that is what counts. If the teaser
  // followed the card, trying tags one by one would tell who chose alike.
  expect([await teaserOf(lin), await teaserOf(xu)]).toEqual([{ label: "「创业」的同路人" }, null])

  // Takes the tag from two of its bearers, which leaves fewer than three. Lin's answer is
  // unchanged, so the teaser can only vanish if the bearers are counted again on reading.
  for (const { id } of (await lin.get(encodeURI("/api/search?q=创业"))).results.slice(0, 2))
    await saveTags(id, "别的")
  expect(await teaserOf(lin)).toBeNull()
})

test("no figure tells how one member chose: all are written until the fifth answer, and then change with five more", () => {
  const community = createCommunity()
  const question = askNextQuestion(community, 0)
  const proposition = putNextProposition(community, 0, () => [])
  // The made-up members have answered already, so they are cleared to let the count begin at zero;
  // the proposition is given an empty crowd for the same reason.
  question.answers.clear()
  // Eleven members reach past the second change at ten, so the last one shows that the figures
  // then hold still again.
  const [first, ...others] = madeUpMembers(0).slice(0, 11)
  if (!first) throw new Error("nobody aboard")
  const figures = [first, ...others].map((member, place) => {
    // Places 0, 3, 6 and 9 reject and the rest accept, while the options below alternate. The true
    // shares thus move with nearly every member, and a figure that leaked them would change too
    // early.
    const take = { stance: place % 3 ? "accept" : "reject", predictSide: "accept", at: 0 } as const
    recordAnswer(community, question, member, place % 2)
    proposition.takes.set(member.id, take)
    const payoff = payoffOf(community, question, first, 0)
    // The viewer is the member at place 0, whose stance is always reject, so the viewer's own part
    // stays the same and any change comes from the others.
    const reveal = revealOf(community, proposition, first, { ...take, stance: "reject" })
    // Places count from 0, so the written figures hold for the first four answers and end with the
    // fifth.
    expect([payoff.distSeeded, reveal.seeded]).toEqual([place < 4, place < 4])
    return JSON.stringify([payoff, reveal, spectrumOf(community, first.id)])
  })
  // Compares each snapshot with the one before it and gives the number of answers at which it
  // changed: a difference at index 4 means the fifth.
  const changes = figures.flatMap((one, place) =>
    place > 0 && one !== figures[place - 1] ? [place + 1] : [],
  )
  expect(changes).toEqual([5, 10])
})

test("only those who revealed and chose alike see each other, and a block names nobody", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  // Holds the tokens Lin sees before Xu has revealed, so that the one token not among them
  // afterwards must be Xu's. The rows are masked and offer no other way to tell.
  const strangers: string[] = []
  const xuInRoster = async () =>
    (await lin.side()).roster.find(({ peerToken }: { peerToken: string }) => !strangers.includes(peerToken))
  await xu.answer(1)
  expect((await lin.answer(1)).body.samePeers).toEqual([])
  expect(await lin.side()).toEqual({ status: "thin", roster: [], connections: [] })
  await lin.reveal()
  for (const { peerToken } of (await lin.side()).roster) strangers.push(peerToken)

  await xu.reveal()
  const { peerToken } = await xuInRoster()
  // The token that Lin sees for Xu is of no use to Xu, who would otherwise learn which mask is
  // their own.
  expect((await xu.post("/api/probe/connect", { peerToken })).status).toBe(404)
  await lin.post("/api/probe/connect", { peerToken })
  expect(JSON.stringify(await lin.side())).not.toMatch(new RegExp(`许念安|${XU}`))

  // A mask that went with the block would be known, and so would one whose answer was refused.
  expect((await xu.post("/api/block", { action: "block", targetUserId: LIN })).status).toBe(200)
  // After Xu's block Lin still finds the same token with the question pending, as if Xu had simply
  // not replied.
  expect(await xuInRoster()).toMatchObject({ connectState: "pending" })
  const { roster } = await xu.side()
  // Xu asks everybody in the roster, which would include Lin. Each request succeeds, so the status
  // does not tell which one was lost across the block.
  for (const one of roster) expect((await xu.post("/api/probe/connect", one)).status).toBe(200)
  expect(await xuInRoster()).toMatchObject({ connectState: "pending" })
  expect((await xu.side()).connections).toEqual([])
})

test("how many chose alike doesn't fall when one of them goes into shadow, which would tell their answer", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  // Xu answers first, so the count Lin gets already includes Xu.
  await xu.answer(1)
  await lin.answer(1)
  const before = await lin.get("/api/probe")
  expect(before.answered.payoff.sameAnswerCount).toBeGreaterThan(0)
  await xu.post("/api/me/shadow", { enable: true, days: 30 })
  // The whole reply has to be equal, not just the count, because any difference would point to Xu.
  expect(await lin.get("/api/probe")).toEqual(before)
})

test("two who have asked each other are named, though one has blocked an unsigned post of the other's", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  const post = { kind: "ask", topic: "life", body: "有人吗", anonymous: true }
  const { id: targetId } = (await xu.post("/api/undertow/posts", post)).body
  // Blocks by the post and not by a member id. If this kept the two apart in the question, Lin
  // would learn who wrote the post.
  await lin.post("/api/block", { action: "block", targetType: "undertow_post", targetId })
  const namedTo = async (one: typeof lin) => (await one.get("/api/probe")).answered.payoff.samePeers

  // Both reveal before either asks, since the rosters used below hold only those who have revealed
  // themselves.
  for (const one of [lin, xu]) {
    await one.answer(1)
    await one.reveal()
  }
  for (const one of [lin, xu]) {
    // Checked at the start of each round: before anybody has asked, and again when only Lin has.
    // One side's asking is not enough for a name.
    expect(await namedTo(lin)).toEqual([])
    for (const asked of (await one.side()).roster) await one.post("/api/probe/connect", asked)
  }
  expect([await namedTo(lin), await namedTo(xu)]).toMatchObject([[{ userId: XU }], [{ userId: LIN }]])
})

test("the divide's figures open only after a take, which is final", async () => {
  const lin = await member(LIN)
  const propId = (await lin.get("/api/opinion/today")).prop.id
  const reveal = () => lin.get(`/api/opinion/reveal?propId=${propId}`)
  expect(await reveal()).toMatchObject({ ok: false })
  await lin.post("/api/opinion/take", { propId, stance: "reject", predictSide: "accept" })
  // Another stance is refused as well, so a member can't look at the figures and then change
  // sides.
  expect((await lin.post("/api/opinion/take", { propId, stance: "note" })).status).toBe(409)
  // The split fits 10 and 20 of 30 takes, rounded to 33 and 67. Lin predicted accept while reject
  // leads, hence the false.
  expect(await reveal()).toMatchObject({
    split: { acceptPct: 33, rejectPct: 67, total: 30 },
    openerOrdinal: 30,
    me: { stance: "reject", correct: false },
  })
})
