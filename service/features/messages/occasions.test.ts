/*
 * Checks which of a pair's meetups a thread shows, and that links, notices, actions, reviews and
 * badges agree with it. The first table calls `currentOccasion` on hand-made occasions; the other
 * tests drive the running service through its endpoints, as Lin and Xu in turn. Most of them set
 * the service's clock to `NOW` and later move it forward, since what is shown depends on whether a
 * planned time lies ahead. `as` gives each side its calls, and `CAUSES` the ways in which a meetup
 * comes about.
 */
import type { InboxNotice } from "@/core/queries/inbox"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { HOUR_MS, isoTime } from "../../time"
import type { Occasion } from "./conversations"
import { currentOccasion } from "./occasions"

const { send, reset, signedIn } = runServiceForTests()

/**
 * Months count from 0, so this is 1 May 2030, 04:00 UTC. Plans are given as hours before or after
 * it.
 */
const NOW = Date.UTC(2030, 4, 1, 4)

/** Begun in this order, an hour apart and all before now. Times are hours from now. */
type Situation = { of: "invitation" | "talk"; at?: number; proposed?: true; reviewed?: true }

/**
 * The index is both the id and the place in the order: number 0 was begun 100 hours before now,
 * number 1 99 hours before. A plan is Xu's, and a review is Lin's, because the table asks what Lin
 * sees.
 */
const meetup = ({ of, at, proposed, reviewed }: Situation, index: number): Occasion => ({
  id: String(index),
  kind: "",
  message: "",
  begunAt: NOW - (100 - index) * HOUR_MS,
  needsPlan: of === "invitation",
  plan:
    at === undefined
      ? undefined
      : {
          id: "",
          byUserId: XU,
          meetingAt: isoTime(NOW + at * HOUR_MS),
          place: "",
          version: 1,
          isAgreed: !proposed,
        },
  reviews: new Map(reviewed ? [[LIN, { sentiment: "great" }]] : []),
})

/**
 * The two differ in `needsPlan`: an invitation waits for a plan, while talk may go on without one.
 */
const INVITED = { of: "invitation" } as const
const TALK = { of: "talk" } as const

// Each row has the rule, the index of the occasion expected, and the occasions in the order begun.
// In the first row the plans lie 240 and 24 hours ahead and a third has none, so number 1 is
// shown, as the nearest.
test.each<[string, number, [Situation, ...Situation[]]]>([
  [
    "the next one ahead, whichever was begun first",
    1,
    [{ ...INVITED, at: 240 }, { ...INVITED, at: 24 }, INVITED],
  ],
  [
    "a proposal ahead like any plan",
    1,
    [
      { ...INVITED, at: 240 },
      { ...INVITED, at: 24, proposed: true },
    ],
  ],
  [
    "one ahead before one that waits for a word",
    1,
    [
      { ...INVITED, at: -2 },
      { ...INVITED, at: 24 },
    ],
  ],
  ["the first that waits for a word", 1, [{ ...INVITED, at: -2 }, { ...TALK, at: -5 }, INVITED]],
  [
    "the invitation after a proposal that nobody confirmed in time",
    1,
    [{ ...INVITED, at: -2, proposed: true }, INVITED],
  ],
  ["what still needs a plan before what is over", 0, [INVITED, { ...INVITED, at: -2, reviewed: true }]],
  [
    "the last begun of those without a plan",
    2,
    [INVITED, TALK, TALK, { ...INVITED, at: -2, reviewed: true }],
  ],
  ["what is over before the talk that led to it", 1, [TALK, { ...INVITED, at: -2, reviewed: true }]],
  ["the talk that came after it", 1, [{ ...INVITED, at: -200, reviewed: true }, TALK]],
  [
    "the one that was last, of those that are over",
    0,
    [
      { ...INVITED, at: -2, reviewed: true },
      { ...INVITED, at: -5, reviewed: true },
    ],
  ],
])("a thread shows %s", (_name, shown, [first, ...others]) => {
  // The first is taken apart from the rest because the type asks for at least one occasion. The
  // index of the others therefore starts again at 0 and needs the 1 added.
  const occasions: [Occasion, ...Occasion[]] = [
    meetup(first, 0),
    ...others.map((one, index) => meetup(one, index + 1)),
  ]
  expect(currentOccasion({ occasions }, LIN, NOW).id).toBe(String(shown))
})

type Side = Awaited<ReturnType<typeof as>>

async function as(memberId: string, peerId: string) {
  const token = await signedIn(memberId)
  // Gives the body and drops the status, so a refused call doesn't fail here; it shows only in
  // what is expected afterwards.
  const call = async (method: string, path: string, body?: object) =>
    (await send(method, `/api/${path}`, body, token)).body
  return {
    call,
    invite: async (message: string): Promise<string> =>
      (await call("POST", "meetup", { toUserId: peerId, kind: "喝咖啡", message })).id,
    accept: (id: string) => call("POST", `inbox/${id}/respond`, { action: "accept" }),
    /** The thread's own view of what it is about. */
    current: async (convId: string) => (await call("GET", `dm/${convId}`)).origin,
    // State and link in one string let a test compare which meetup an action is about, what it
    // asks for and the order, all at once.
    actions: async () =>
      (await call("GET", "me/actions")).actions.map(
        ({ state, href }: { state: string; href: string }) => `${state} ${href}`,
      ),
  }
}

test("a pair's meetups keep their plans, reviews and badges, and the thread turns from one to the next", async () => {
  await send("POST", "/__service/clock", { now: NOW })
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  // Sent without an `action`, unlike a proposal. The meetup planned this way later reads
  // `needs_outcome`, which `stateOf` gives only for an agreed plan, so nobody has to confirm it.
  const plan = (to: string, hours: number, agreedLocation: string) =>
    lin.call("POST", `dm/${to}`, { agreedAt: isoTime(NOW + hours * HOUR_MS), agreedLocation })

  const first = await lin.invite("第一次")
  const { convId } = await xu.accept(first)
  await plan(`${convId}/plan`, -2, "东门")
  const second = await xu.invite("第二次")
  // The answer names the meetup because the conversation already holds another with a plan. The
  // first acceptance had no other beside it and gave only the `convId`.
  expect(await lin.accept(second)).toMatchObject({ convId, relayCaseId: second })

  // Nobody has said yet how the first one went. A plan that lies ahead comes before it all the same.
  expect(await xu.current(convId)).toMatchObject({ message: "第一次", agreedLocation: "东门" })
  // The thread still shows the first meetup at this point, so the plan has to name the second;
  // without the id it would be meant for the one shown.
  await plan(`${convId}/plan?relayCaseId=${second}`, 24, "西门")
  const third = await lin.invite("第三次")
  await xu.accept(third)
  for (const member of [lin, xu])
    expect(await member.current(convId)).toMatchObject({ message: "第二次", agreedLocation: "西门" })
  // One meetup for each stage: a time two hours past without a review, a time 24 hours ahead, and
  // no plan yet.
  expect(await xu.actions()).toEqual([
    `needs_outcome /dm/${convId}?relayCaseId=${first}`,
    `scheduled /dm/${convId}?relayCaseId=${second}`,
    `needs_plan /dm/${convId}?relayCaseId=${third}`,
  ])

  await xu.call("POST", "memos", { aboutUserId: LIN, text: "带三脚架" })
  // Names the first meetup, as the thread is showing the second.
  await xu.call("POST", `dm/${convId}/review?relayCaseId=${first}`, {
    sentiment: "great",
    notes: "第一次的话",
  })
  await send("POST", "/__service/clock", { now: NOW + 48 * HOUR_MS })
  // Names none. At 48 hours the second plan, made for 24, is past and lacks Xu's review, while the
  // first has it, so the words go to the second. The export below confirms where both notes went.
  await xu.call("POST", `dm/${convId}/review`, { sentiment: "normal", notes: "第二次的话" })
  expect(await xu.current(convId)).toMatchObject({ message: "第三次", agreedAt: null })
  // Reviews count for each member apart. Lin has given none, so the first meetup still waits for a
  // word and comes before the third.
  expect(await lin.current(convId)).toMatchObject({ message: "第一次" })

  expect((await xu.call("GET", "me/export")).meetups).toMatchObject([
    { id: first, place: "东门", review: { notes: "第一次的话" } },
    { id: second, place: "西门", review: { notes: "第二次的话" } },
  ])
  // Xu has written a memo and two reviews, but the badges go by meetup: two for each side, even
  // for Lin, who wrote nothing.
  expect((await xu.call("GET", "badges")).items).toHaveLength(2)
  expect((await lin.call("GET", "badges")).items).toHaveLength(2)
})

/** What brings Lin and Xu together; the invitation answers with its id. */
const CAUSES = {
  // Only this one gives back an id. For the other causes the result is undefined, which matches no
  // invitation in the inbox.
  async invitation(lin: Side, xu: Side) {
    const id = await lin.invite("喝一杯？")
    await xu.accept(id)
    return id
  },
  async shout(lin: Side, xu: Side) {
    const { id } = await lin.call("POST", "shouts", { type: "custom", body: "谁陪我喝咖啡" })
    await xu.call("POST", `shouts/${id}/claim`)
  },
  // Choosing a slot settles the time as well, so this meetup begins with a plan.
  async "chosen time"(lin: Side, xu: Side) {
    const { id } = await lin.call("POST", "secretary", { toUserId: XU, topic: "聊聊剪辑" })
    await xu.call("PUT", "secretary", { id, chosenIdx: 0 })
  },
  // One poke is not enough; the second, in return, is what brings the two together.
  async greeting(lin: Side, xu: Side) {
    await lin.call("POST", "touch", { to: XU, kind: "poke" })
    await xu.call("POST", "touch", { to: LIN, kind: "poke" })
  },
}

type Cause = keyof typeof CAUSES
/**
 * Pairs every cause with every cause, itself included: four causes give 16 orders, and each row of
 * the table below runs them all.
 */
const ORDERS = (Object.keys(CAUSES) as Cause[]).flatMap((first, _, all) =>
  all.map((second) => [first, second] as const),
)

// Each row gives the state of the first meetup when the next begins: the hours from now to its
// plan, undefined for no plan made here, and whether both have reviewed it.
test.each([
  ["has no plan", undefined, false],
  ["is planned", 100, false],
  ["is over", -1, false],
  ["is over and noted", -1, true],
])(
  "while one meetup %s, the next brings both before the same form, by its links and by the list",
  async (_, hours, isNoted) => {
    for (const order of ORDERS) {
      // Every order starts afresh, or the meetups of the round before would still be in the
      // thread.
      await reset("quiet")
      await send("POST", "/__service/clock", { now: NOW })
      const sides = [await as(LIN, XU), await as(XU, LIN)] as const
      const [{ call }] = sides
      await CAUSES[order[0]](...sides)
      const [{ id: convId }] = (await call("GET", "dm/list")).conversations
      const path = `dm/${convId}`
      // The causes don't all return an id, so the meetup is read from the thread, which has only
      // this one so far.
      const { meetupId } = await call("GET", path)
      if (hours !== undefined) {
        const plan = { agreedAt: isoTime(NOW + hours * HOUR_MS), agreedLocation: "东门" }
        await call("POST", `${path}/plan?relayCaseId=${meetupId}`, plan)
      }
      if (isNoted) for (const side of sides) await side.call("POST", `${path}/review`, { sentiment: "great" })

      // An hour passes before the second cause, so that its notices can be told from those of the
      // first by their time. A plan 100 hours ahead stays ahead.
      const since = NOW + HOUR_MS
      await send("POST", "/__service/clock", { now: since })
      const invitationId = await CAUSES[order[1]](...sides)
      const [listed, forms] = [new Set<string>(), new Set<string>()]
      for (const side of sides) {
        const { sys, incoming, outgoing } = await side.call("GET", "inbox")
        const links: { relayCaseId?: string }[] = [
          ...[...incoming, ...outgoing].filter(({ id }) => id === invitationId),
          ...sys
            .filter((one: InboxNotice) => Date.parse(one.createdAt) >= since)
            .map((one: InboxNotice) => one.payload),
        ]
        // The entry without an id stands for opening the thread from the list; the others are the
        // links of the new invitation and notices. A link that names no meetup opens the thread in
        // the same way.
        for (const { relayCaseId } of [{ relayCaseId: undefined }, ...links]) {
          const shown = await side.call("GET", relayCaseId ? `${path}?relayCaseId=${relayCaseId}` : path)
          if (!relayCaseId) listed.add(shown.meetupId)
          // Without an agreed time the thread asks for one, so this collects the meetups for which
          // a member would meet an empty form.
          if (!shown.origin.agreedAt) forms.add(shown.meetupId)
        }
      }
      // Both sides must see the same meetup from the list. No form at all is as good as one, which
      // is why 0 is raised to 1; two would mean that the members could be filling in plans for
      // different meetups.
      expect({ order, listed: listed.size, forms: Math.max(forms.size, 1) }).toEqual({
        order,
        listed: 1,
        forms: 1,
      })
    }
  },
)

test("until a caught shout's meetup is over, the older notice of an invitation leads to it, unless that has a plan of its own", async () => {
  for (const isPlanned of [false, true]) {
    await reset("quiet")
    await send("POST", "/__service/clock", { now: NOW })
    const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
    const dinner = await CAUSES.invitation(lin, xu)
    // A second invitation beside the dinner: this is the one whose notice is followed below, while
    // the dinner's plan keeps the thread on the dinner.
    const invited = await CAUSES.invitation(lin, xu)
    const [{ id: convId }] = (await lin.call("GET", "dm/list")).conversations
    const planFor = (meetupId: string, hours: number, agreedLocation: string) =>
      xu.call("POST", `dm/${convId}/plan?relayCaseId=${meetupId}`, {
        agreedAt: isoTime(NOW + hours * HOUR_MS),
        agreedLocation,
      })
    // The thread shows this one by itself.
    await planFor(dinner, 12, "南门")
    if (isPlanned) await planFor(invited, 100, "西门")
    await CAUSES.shout(lin, xu)
    // Reads the inbox anew on each call, because where a notice leads is worked out on reading and
    // changes with plans and the clock. The newest notice comes first, so `find` gets the later of
    // the two acceptances.
    const meetupBehind = async (kind: string): Promise<string> => {
      const { sys } = await lin.call("GET", "inbox")
      return sys.find((notice: InboxNotice) => notice.kind === kind).payload.relayCaseId
    }
    const caught = await meetupBehind("shout_claimed")
    // An invitation with its own plan keeps its notice. Without one, the notice leads to the
    // caught shout, where the two can settle a time.
    const expected = isPlanned ? invited : caught
    expect(await meetupBehind("meetup_accept")).toBe(expected)
    // A plan alone changes nothing, as the shout's meetup still lies ahead.
    await planFor(caught, 24, "东门")
    expect(await meetupBehind("meetup_accept")).toBe(expected)
    // At 48 hours the shout's plan, made for 24, is over, and the notice goes back to its own
    // invitation.
    await send("POST", "/__service/clock", { now: NOW + 48 * HOUR_MS })
    expect(await meetupBehind("meetup_accept")).toBe(invited)
    expect(await meetupBehind("shout_claimed")).toBe(caught)
    const { outgoing } = await lin.call("GET", "inbox")
    // Invitations in the inbox keep their own meetups throughout; only the notice was led
    // elsewhere.
    expect(outgoing).toMatchObject([{ relayCaseId: invited }, { relayCaseId: dinner }])
  }
})

test("a private note and a review of one meetup earn one badge", async () => {
  await send("POST", "/__service/clock", { now: NOW })
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  const { convId } = await xu.accept(await lin.invite("喝一杯"))
  // The time is an hour past, so that the meetup counts as held when the note and the review are
  // written.
  await lin.call("POST", `dm/${convId}/plan`, { agreedAt: isoTime(NOW - HOUR_MS), agreedLocation: "东门" })
  const note = await lin.call("POST", "memos", { aboutUserId: XU, text: "聊得好" })
  const review = await lin.call("POST", `dm/${convId}/review`, { sentiment: "great" })
  // The note comes first and earns the badge; the review of the same meetup finds it there and
  // adds none.
  expect([note.badgeCreated, review.badgeCreated]).toEqual([true, false])
  for (const { call } of [lin, xu]) expect((await call("GET", "badges")).items).toHaveLength(1)
})

test("what a touch, a shout and a chosen time bring about after a meetup can be planned, and is an action once it is", async () => {
  await send("POST", "/__service/clock", { now: NOW })
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  const { convId } = await xu.accept(await lin.invite("第一次"))
  const planIn = (hours: number) => ({ agreedAt: isoTime(NOW + hours * HOUR_MS), agreedLocation: "东门" })
  await lin.call("POST", `dm/${convId}/plan`, planIn(-1))
  // Both reviews close the first meetup. With one missing it would still give an action, and the
  // empty list below would fail.
  for (const { call } of [lin, xu]) await call("POST", `dm/${convId}/review`, { sentiment: "great" })
  await lin.call("POST", "touch", { to: XU, kind: "poke" })
  await xu.call("POST", "touch", { to: LIN, kind: "poke" })
  expect(await xu.current(convId)).toMatchObject({ kind: "互相回应", agreedAt: null })

  const shout = await lin.call("POST", "shouts", { type: "custom", body: "谁陪我搬家" })
  const caught = await xu.call("POST", `shouts/${shout.id}/claim`)
  expect(caught.dmId).toBe(convId)
  expect(await lin.current(convId)).toMatchObject({ message: "谁陪我搬家", agreedAt: null })
  // A caught shout asks for no plan, so without one `stateOf` gives nothing. The plan made next
  // turns it into a scheduled action.
  expect(await lin.actions()).toEqual([])
  await lin.call("POST", `dm/${convId}/plan?relayCaseId=${caught.meetupId}`, planIn(240))

  const { id } = await lin.call("POST", "secretary", { toUserId: XU, topic: "聊聊剪辑" })
  const chosen = await xu.call("PUT", "secretary", { id, chosenIdx: 0 })
  const [{ slots }] = (await xu.call("GET", "secretary")).items
  // The chosen slot comes before the shout's plan at 240 hours, so the thread turns to it as the
  // nearest ahead.
  expect(await lin.current(convId)).toMatchObject({ kind: "约时间", agreedAt: slots[0].at })
  // The chosen time stands first although the shout was caught earlier.
  expect(await lin.actions()).toEqual(
    [chosen, caught].map(({ meetupId }) => `scheduled /dm/${convId}?relayCaseId=${meetupId}`),
  )
})

test("two who ask each other for different things at once are led to one of the meetups, where both see its time", async () => {
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  const coffee = await lin.invite("来一杯")
  const { id: meal } = await xu.call("POST", "meetup", { toUserId: LIN, kind: "吃饭", message: "吃面去" })
  const { convId } = await lin.accept(meal)
  // The coffee was asked for first but is accepted last. Neither has a plan, and both members are
  // led to this one.
  await xu.accept(coffee)
  for (const { call, current } of [lin, xu]) {
    const { sys } = await call("GET", "inbox")
    // Each has one notice, for the invitation that they sent. Xu's is about the meal and leads to
    // the coffee all the same.
    expect(sys).toMatchObject([{ payload: { dmId: convId, relayCaseId: coffee } }])
    expect(await current(convId)).toMatchObject({ message: "来一杯" })
  }
})

test("two who ask each other for the same at once have one meetup; a later invitation is another, as is each group", async () => {
  await send("POST", "/__service/clock", { now: NOW })
  const [lin, xu] = [await as(LIN, XU), await as(XU, LIN)]
  // Both are sent before either is answered; that is what makes them cross.
  const [fromLin, fromXu] = [await lin.invite("我请"), await xu.invite("我请你")]
  const first = await lin.accept(fromXu)
  // The second acceptance gives the same answer as the first, since it joins the meetup that is
  // already there.
  expect(await xu.accept(fromLin)).toEqual(first)
  expect(await lin.actions()).toHaveLength(1)
  // Two invitations were accepted, yet they count as one.
  expect(await lin.call("GET", "profile/me")).toMatchObject({ creditAccepted: 1 })
  // Sent once the first meetup exists, so there is nothing left for it to cross with.
  expect((await xu.accept(await lin.invite("再来一杯"))).relayCaseId).not.toBe(first.relayCaseId)

  // A group needs at least two peers, hence the extra member. The answer has the id of the first
  // one reached, which is `peerId`.
  const dinner = async ({ call }: typeof lin, when: string, peerId: string): Promise<string> =>
    (await call("POST", "meetup/group", { kind: "饭局", when, peerIds: [peerId, "u-han-mu-yang"] })).id
  // These two cross as well and are of one kind, but each is a gathering of its own, so each
  // acceptance names its own invitation.
  const [friday, saturday] = [await dinner(lin, "周五", XU), await dinner(xu, "周六", LIN)]
  expect((await xu.accept(friday)).relayCaseId).toBe(friday)
  expect((await lin.accept(saturday)).relayCaseId).toBe(saturday)
})
