/*
 * Drives the relays through the service's own endpoints, signed in as different members, and reads
 * the results back the same way. The helpers build on each other: one signs a member in, one adds
 * the source's contract, and two fill in a valid request for an event or a course. A test
 * therefore names only what it changes. Who acts first matters in many of them, since a search
 * finds only those that were already active.
 */
import { RELAY_CONTRACTS } from "@/features/relay/protocol/contracts"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS } from "../../time"

const { send, signedIn } = runServiceForTests()

const HAN = "u-han-mu-yang"
const FILM = "tolva:activity:ferry-film"
const ECON = "vexo:course:econ"
/**
 * Has to match the policy version the endpoint demands, or each film activation that uses it is
 * refused.
 */
const ADULT = { policyVersion: "matrix_event_companion_safety_v1", age18: true }

const as = async (memberId: string, method: string, path: string, body?: object) =>
  send(method, path, body, await signedIn(memberId))

/**
 * Kind and intent come from the contract, so a refusal is due to what the test itself passes in.
 */
function relay(memberId: string, source: "tolva" | "vexo", request: object) {
  const { kind, intent } = RELAY_CONTRACTS[source]
  return as(memberId, "POST", "/api/context-relay", { source, kind, intent, ...request })
}

/**
 * The changes are spread last and can replace any field; an undefined confirmation drops out of
 * the JSON and arrives as missing.
 */
const forFilm = (memberId: string, mode: string, changes = {}) =>
  relay(memberId, "tolva", { itemId: FILM, goal: "go_together", mode, safetyConfirmation: ADULT, ...changes })

/**
 * Unlike in forFilm, the changes reach only the handoff, which can then contradict the request's
 * own item and goal. The return address carries the member's id, so that a later test can tell
 * whose page it is.
 */
function forCourse(memberId: string, goal: string, changes = {}) {
  const handoff = {
    id: "h",
    entity: ECON,
    intent: goal,
    returnUrl: `/schedules/?plan=${memberId}`,
    ...changes,
  }
  return relay(memberId, "vexo", { itemId: ECON, goal, mode: "activate", handoff })
}

const candidateIds = ({ body }: Awaited<ReturnType<typeof send>>) =>
  body.candidates.map(({ id }: { id: string }) => id)

/**
 * The intent and the item are passed separately so that a test can pair them wrongly.
 */
const invite = (memberId: string, relayIntentId: string, itemId: string, toUserId = XU) =>
  as(memberId, "POST", "/api/meetup", { toUserId, kind: "课程互助", message: "", relayIntentId, itemId })

test("an invitation names no start that has passed", async () => {
  const startOf = async (itemId: string) =>
    (await forFilm(LIN, "preview", { itemId })).body.item.startsAt as string
  expect(Date.parse(await startOf(FILM))).toBeGreaterThan(Date.now())
  // This event has begun but can still be found; an item that is over would give a 404 without any
  // item in the body.
  expect(await startOf("tolva:activity:repair-marks")).toBe("")
})

test("only active members see each other, five at most, and nobody across a block", async () => {
  await forFilm(XU, "activate")
  // LIN has no intent yet, so XU shows up in the figure but not by name.
  expect((await forFilm(LIN, "preview")).body).toMatchObject({
    privacy: { visibleToPeers: false },
    candidates: [],
    candidateSummary: { available: true, band: 1 },
  })
  // XU is active and still sees nobody, because LIN's preview published nothing.
  const again = await forFilm(XU, "preview")
  expect(again.body).toMatchObject({ privacy: { visibleToPeers: true }, candidates: [] })

  expect(candidateIds(await forFilm(LIN, "activate"))).toEqual([XU])
  await as(XU, "POST", "/api/block", { action: "block", targetUserId: LIN })
  // LIN's search is still active here, so the empty list comes from the block and not from LIN
  // being unseen.
  expect(candidateIds(await forFilm(LIN, "preview"))).toEqual([])

  const { body: members } = await send("GET", "/__service/members")
  // Seven more searches: even if LIN and XU were among them, five others would be left to reach
  // the limit.
  for (const { id } of members.slice(2, 9)) await forFilm(id, "activate")
  expect(candidateIds(await forFilm(LIN, "preview"))).toHaveLength(5)
})

test("asking is matched with offering, and a search runs out after its days", async () => {
  await forCourse(XU, "offer_course_experience")
  await forCourse(HAN, "ask_course_experience")
  // HAN asks the same thing as LIN and is left out; only XU's offer answers it.
  expect(candidateIds(await forCourse(LIN, "ask_course_experience"))).toEqual([XU])
  // Neither an offer nor a question about the course answers a search for a study partner.
  expect(candidateIds(await forCourse(LIN, "study_together"))).toEqual([])
  expect((await as(XU, "GET", "/api/me/actions")).body.actions).toMatchObject([
    { state: "searching", href: expect.stringMatching(/^\/courses\?.*relayGoal=offer_course_experience/) },
  ])

  // Moves the service's clock, not the test's own. LIN searches anew after the jump, so the empty
  // list is due to XU's search having run out.
  await send("POST", "/__service/clock", { now: Date.now() + 31 * DAY_MS })
  expect(candidateIds(await forCourse(LIN, "ask_course_experience"))).toEqual([])
  expect((await as(XU, "GET", "/api/me/actions")).body.actions).toEqual([])
})

// The third column holds functions, so each request is sent inside its own test and not while the
// table is built.
test.each([
  [
    400,
    "adult_safety_confirmation_required",
    () => forFilm(LIN, "activate", { safetyConfirmation: undefined }),
  ],
  [
    409,
    "activity_companion_not_verified",
    () => forFilm(LIN, "activate", { itemId: "tolva:activity:open-mic-thesis" }),
  ],
  [404, "item_not_found", () => forFilm(LIN, "activate", { itemId: "tolva:activity:book-swap" })],
  [400, "relay_contract_invalid", () => forFilm(LIN, "activate", { goal: "study_together" })],
  [400, "handoff_invalid", () => forCourse(LIN, "study_together", { entity: "vexo:course:law" })],
  [400, "handoff_invalid", () => forCourse(LIN, "study_together", { intent: "ask_course_experience" })],
])("a refusal with %d %s publishes nothing", async (status, error, activate) => {
  expect(await activate()).toMatchObject({ status, body: { error } })
  // The status alone would not show that the refusal came before publishing; an empty list of
  // actions does.
  expect((await as(LIN, "GET", "/api/me/actions")).body.actions).toEqual([])
})

test("options put the member's marks first and leave out unverified events", async () => {
  // The mark has to exist before the options are read, as it decides both the order and the
  // origin.
  await as(LIN, "PUT", "/api/me/activity-commitment", { itemId: FILM })
  const [first, ...rest] = (await as(LIN, "GET", "/api/context-relay?source=tolva")).body.options
  expect(first).toMatchObject({ itemId: FILM, origin: "history" })
  // Nothing else was marked, so no other option may claim a history.
  expect(rest).not.toContainEqual(expect.objectContaining({ origin: "history" }))
  expect(rest).not.toContainEqual(expect.objectContaining({ itemId: "tolva:activity:open-mic-thesis" }))
})

test("an invitation can name only its sender's active intent for that item", async () => {
  const { id } = (await forFilm(LIN, "activate")).body.relay
  const refused = { status: 400, body: { error: "relay_pair_invalid" } }
  // The intent is real and active but belongs to LIN, so HAN cannot invite with it.
  expect(await invite(HAN, id, FILM)).toMatchObject(refused)
  expect(await invite(LIN, id, ECON)).toMatchObject(refused)
  await forFilm(LIN, "pause")
  // The same sender, intent and item as in the last line of the test; only the pause makes the
  // difference.
  expect(await invite(LIN, id, FILM)).toMatchObject(refused)
  await forFilm(LIN, "activate")
  // Uses the id from the first activation, so pausing and resuming must keep the intent's id.
  expect((await invite(LIN, id, FILM)).status).toBe(200)
})

test("two who invite each other to one event meet once, and no longer find each other looking for company there", async () => {
  const searches = async (memberId: string) => ({
    film: (await forFilm(memberId, "activate")).body.relay.id,
    course: (await forCourse(memberId, "study_together")).body.relay.id,
  })
  // Each member searches for both the film and the course, so that the film meetup can be told
  // apart from one for another item.
  const [lins, xus] = [await searches(LIN), await searches(XU)]
  const toFilm = (await invite(LIN, lins.film, FILM)).body.id
  const back = (await invite(XU, xus.film, FILM, LIN)).body.id
  const toCourse = (await invite(LIN, lins.course, ECON)).body.id
  // Has to be sent as the member who received the invitation, hence the changing first argument
  // below.
  const accept = (memberId: string, id: string) =>
    as(memberId, "POST", `/api/inbox/${id}/respond`, { action: "accept" })
  await accept(XU, toFilm)
  await accept(LIN, back)
  await accept(XU, toCourse)

  const { incoming, outgoing } = (await as(LIN, "GET", "/api/inbox")).body
  const meetupOf = (wanted: string) => [...incoming, ...outgoing].find(({ id }) => id === wanted).relayCaseId
  // Both film invitations share one meetup, though each was accepted. The course invitation has a
  // meetup of its own, under the invitation's own id.
  expect([back, toCourse].map(meetupOf)).toEqual([meetupOf(toFilm), toCourse])
  // Agreement takes the two out of each other's results in both directions, whoever invited first.
  expect(candidateIds(await forFilm(LIN, "activate"))).toEqual([])
  expect(candidateIds(await forFilm(XU, "activate"))).toEqual([])
  // To a third member both are still searching, so the agreement must not end their intents.
  expect(candidateIds(await forFilm(HAN, "activate"))).toEqual(expect.arrayContaining([LIN, XU]))
})

test("the thread of a course relay leads each member back to their own page, with a receipt", async () => {
  await forCourse(XU, "study_together")
  // The invitation names LIN's intent, so XU's page can only come from XU's own search for the
  // same course.
  const { id } = (await invite(LIN, (await forCourse(LIN, "study_together")).body.relay.id, ECON)).body
  await as(XU, "POST", `/api/inbox/${id}/respond`, { action: "accept" })
  const [thread] = (await as(LIN, "GET", "/api/dm/list")).body.conversations
  for (const memberId of [LIN, XU]) {
    const { origin } = (await as(memberId, "GET", `/api/dm/${thread.id}`)).body
    // The receipt has three parts divided by dots: the fixed mark, the payload and its checksum,
    // the last two in the base64url alphabet.
    expect(origin.returnUrl).toMatch(new RegExp(`plan=${memberId}#relayReceipt=mr1\\.[\\w-]+\\.[\\w-]+$`))
  }
})

test("a member who goes into hiding is no candidate, and no figure falls with them", async () => {
  await forFilm(XU, "activate")
  // Taken while XU is still visible, to compare with the figure after hiding.
  const before = (await forFilm(LIN, "preview")).body.candidateSummary
  await as(XU, "POST", "/api/me/shadow", { enable: true, days: 30 })
  expect((await forFilm(LIN, "preview")).body.candidateSummary).toEqual(before)
  // Activated, not previewed: a preview would show no candidates in any case.
  expect(candidateIds(await forFilm(LIN, "activate"))).toEqual([])
})

test("searches and marks are exported, and leave with the account", async () => {
  await forFilm(XU, "activate")
  await as(XU, "PUT", "/api/me/activity-commitment", { itemId: FILM })
  expect((await as(XU, "GET", "/api/me/export")).body).toMatchObject({
    relayIntents: [{ itemId: FILM }],
    commitments: [{ itemId: FILM }],
  })

  await as(XU, "DELETE", "/api/me/delete")
  // LIN is active here, so XU would be listed if the search had outlived the account.
  expect(candidateIds(await forFilm(LIN, "activate"))).toEqual([])
  // Covers the mark, which is stored apart from the search.
  expect((await as(LIN, "GET", `/api/commitment-peers?itemId=${FILM}`)).body.total).toBe(0)
})
