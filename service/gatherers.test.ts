/*
 * Checks that what Lin and Xu do shows up in the gatherers that count or list it, and in no other.
 * A case resets the service, records what Lin's gatherers hold, lets the two act through the API,
 * records again and compares the difference with `shows`. Counts are turned into repeated names
 * first, so that counts and lists can be compared the same way. The comparison is exact: a gain
 * that `shows` leaves out fails the case as much as a missing one.
 */
import { SAMPLE_GAMES } from "./features/expeditions/sampleIds"
import { LIN, XU } from "./members/ids"
import { runServiceForTests } from "./runServiceForTests"

const { send, signedIn } = runServiceForTests()

/** Noon in the middle of a quarter: no day, quarter or year ends during a test. */
const YEAR = new Date().getFullYear() + 2
/**
 * Months count from 0, so this is 15 May at 04:00 UTC, which is noon at UTC+8.
 */
const NOON = Date.UTC(YEAR, 4, 15, 4)

/**
 * Signs the member in once and binds the token to the returned calls, so a case switches between
 * members by switching actors.
 */
async function as(memberId: string) {
  const token = await signedIn(memberId)
  async function call(method: string, path: string, body?: object) {
    const answer = await send(method, `/api/${path}`, body, token)
    // A refusal can also come as `{ok: false}` with status 200, so the status alone isn't enough.
    // Throwing here names the step that failed, where the final comparison would just show a
    // missing gain.
    if (answer.status !== 200 || answer.body.ok === false)
      throw new Error(`${path}: ${JSON.stringify(answer.body)}`)
    return answer.body
  }
  return {
    get: (path: string) => call("GET", path),
    post: (path: string, body: object = {}) => call("POST", path, body),
    patch: (path: string, body: object) => call("PATCH", path, body),
  }
}
type Actor = Awaited<ReturnType<typeof as>>

const kindsIn = (items: { kind: string }[]) => items.map(({ kind }) => kind)
/**
 * `{ touches: 0, watches: 2 }` becomes `["watches", "watches"]`; undefined counts become an empty
 * list.
 */
const counted = (counts: Record<string, number> = {}) =>
  Object.entries(counts).flatMap(([name, count]) => Array<string>(count).fill(name))

/** What each gatherer holds, as one name for each thing that it counts or lists. */
async function gathered({ get }: Actor) {
  // `total` is left out, or it would appear as a gain of its own beside the named counts.
  const { total: _, ...moves } = (await get("recap/weekly")).counts
  const { touches, watches } = await get("echo")
  return {
    actions: (await get("me/actions")).actions.map(({ state }: { state: string }) => state),
    echo: counted({ touches: touches.unseen, watches: watches.unseen }),
    badges: kindsIn((await get("badges")).items),
    timeline: kindsIn((await get("me/trajectory")).items),
    report: counted((await get("voyage-report")).report?.metrics),
    recap: counted(moves),
    snapshot: counted((await get(`snapshot?year=${YEAR}`)).counts),
    helped: (await get("profile/me")).helped.byKind.flatMap(({ kind, n }: { kind: string; n: number }) =>
      counted({ [kind]: n }),
    ),
    export: Object.entries(await get("me/export")).flatMap(([field, value]) =>
      Array.isArray(value) && field !== "notices" ? value.map(() => field) : [],
    ),
  }
}
type Gathered = Record<keyof Awaited<ReturnType<typeof gathered>>, string[]>

function gains(before: Gathered, after: Gathered) {
  const gained = Object.entries(after).map(([gatherer, names]) => {
    const rest = [...names]
    // Removes one copy for each earlier one, so repeats count: from `["badge", "match"]` to
    // `["match", "badge", "match"]` the gain is `["match"]`. A name that has since gone is passed
    // over, as this compares gains and not losses.
    for (const name of before[gatherer as keyof Gathered])
      if (rest.includes(name)) rest.splice(rest.indexOf(name), 1)
    return [gatherer, rest.sort()] as const
  })
  // Gatherers without a gain are dropped, so `shows` names just those that gain something.
  return Object.fromEntries(gained.filter(([, names]) => names.length > 0))
}

type Case = {
  does: string
  scenes?: string[]
  act: (lin: Actor, xu: Actor) => Promise<unknown>
  /** All that Lin's gatherers gain, each in alphabetical order. */
  shows: Partial<Gathered>
}

/**
 * Xu asks and Lin answers, so the gains are those of the helper. `kind` serves both as the path
 * and as the end of the badge's name: "bounty" posts to `bounty/…/respond` and expects
 * `deed_bounty`.
 */
const poolCase = (kind: "idea" | "bounty", item: object): Case => ({
  does: `an adopted answer to ${kind === "idea" ? "an idea" : "a bounty"}`,
  async act(lin, xu) {
    const { id } = await xu.post(kind, { ...item, peerIds: [LIN] })
    await lin.post(`${kind}/${id}/respond`)
    await xu.post(`${kind}/${id}/adopt`, { actorId: LIN })
  },
  shows: {
    badges: [`deed_${kind}`],
    timeline: ["answer", "badge", "match"],
    report: ["badges", "convStarted"],
    snapshot: ["badges"],
    helped: ["advice"],
    export: ["badges", "poolAnswers"],
  },
})

const CASES: Case[] = [
  {
    does: "a letter that still drifts",
    act: (lin) => lin.post("bottle/send", { content: "想找一位拍纪录片的同学聊聊" }),
    shows: { timeline: ["bottle"] },
  },
  {
    does: "an adopted reply to a letter",
    async act(lin, xu) {
      await xu.post("bottle/send", { content: "想找一位做机器人的同学聊聊" })
      // Xu's letter has to come first in Lin's inbox, because Xu adopts the reply by this same id
      // below.
      const [{ id: bottleId }] = (await lin.get("bottle/inbox")).received
      await lin.post("bottle/reply", { bottleId, content: "我在做，周末可以聊" })
      await xu.post("bottle/adopt", { bottleId })
    },
    shows: {
      badges: ["deed_bottle"],
      timeline: ["badge", "bottle", "match"],
      report: ["badges", "bottlesAccepted", "convStarted"],
      snapshot: ["badges"],
      helped: ["advice"],
      export: ["badges"],
    },
  },
  {
    does: "a deed's shout, watched and caught",
    async act(lin, xu) {
      const deed = { contextType: "deed", contextId: "both-midnight-walk" }
      const { id } = await lin.post("shouts", { type: "custom", body: "夜里走一圈", ...deed })
      await lin.post("watch", { targetType: "shout", targetId: id })
      // The echo counts responses later than the start of the watch, so the claim needs a later
      // time than the watch got. This path lies outside `/api/`, hence `send` instead of an actor.
      await send("POST", "/__service/clock", { now: NOON + 60_000 })
      await xu.post(`shouts/${id}/claim`)
    },
    shows: {
      actions: ["shout_claimed"],
      echo: ["watches"],
      timeline: ["match", "shout"],
      report: ["convStarted"],
      export: ["shouts", "watches"],
    },
  },
  {
    does: "confirmed help with a shout",
    async act(lin, xu) {
      const { id } = await xu.post("shouts", { type: "coffee", body: "喝一杯吗" })
      await lin.post(`shouts/${id}/claim`)
      // The deed's id comes from Lin's call, but Xu, whose shout it was, confirms it; the help
      // then counts for Lin.
      const { deedId } = await lin.post(`shouts/${id}/deed`)
      await xu.post(`deeds/${deedId}`, { action: "confirm" })
    },
    shows: {
      badges: ["deed_coffee"],
      timeline: ["badge", "match", "shout"],
      report: ["badges", "convStarted"],
      snapshot: ["badges"],
      helped: ["shout"],
      export: ["badges", "caughtShouts", "helpRecords"],
    },
  },
  {
    does: "an idea",
    act: (lin) => lin.post("idea", { text: "一起办个夜校", peerIds: [XU] }),
    shows: { timeline: ["idea"], export: ["ideas"] },
  },
  poolCase("idea", { text: "一起办个夜校" }),
  poolCase("bounty", { question: "胶片哪里洗", reward: 1 }),
  {
    does: "an answer to the daily question",
    scenes: ["daily-questions"],
    // The id is read first, so the case doesn't depend on which question the scene offers.
    act: async (lin) => lin.post("probe", { probeId: (await lin.get("probe")).probe.id, optionIndex: 0 }),
    shows: { timeline: ["probe"], recap: ["probes"], export: ["dailyAnswers"] },
  },
  {
    does: "a stance",
    scenes: ["stances"],
    act: async (lin) =>
      lin.post("opinion/take", { propId: (await lin.get("opinion/today")).prop.id, stance: "accept" }),
    shows: { recap: ["mind"], snapshot: ["mind"], export: ["stances"] },
  },
  {
    does: "a match over a rare tag",
    async act(lin, xu) {
      // The loop awaits Xu's patch before Lin's, so the two share the tag once Lin's is through.
      for (const member of [xu, lin]) await member.patch("me", { tags: ["修钢笔"] })
    },
    shows: { timeline: ["match"], export: ["matches"] },
  },
  {
    does: "a meetup from its invitation to its review",
    async act(lin, xu) {
      const { id } = await lin.post("meetup", { toUserId: XU, kind: "喝咖啡", message: "聊聊" })
      const { convId } = await xu.post(`inbox/${id}/respond`, { action: "accept" })
      // The agreed time lies years before `NOON`, so by the service's clock the meetup is over
      // when Lin reviews it.
      await lin.post(`dm/${convId}/plan`, { agreedAt: "2020-01-01T10:00:00Z", agreedLocation: "东门" })
      await lin.post(`dm/${convId}/review`, { sentiment: "great" })
    },
    shows: {
      actions: ["waiting_outcome"],
      badges: ["deed_meetup"],
      timeline: ["badge", "match", "outbox"],
      report: ["badges", "convStarted", "meetups"],
      recap: ["outbox"],
      snapshot: ["badges", "outboxAccept"],
      export: ["badges", "invitations", "meetups"],
    },
  },
  {
    does: "a forwarded introduction",
    scenes: ["notices"],
    async act(lin) {
      // The scene has to hold such a request: without one `find` gives undefined and reading its
      // payload throws.
      const request = (await lin.get("inbox")).sys.find(
        ({ kind }: { kind: string }) => kind === "intro_request",
      )
      await lin.post(`intros/${request.payload.introId}/respond`, { action: "forward" })
    },
    shows: { helped: ["introduction"] },
  },
  {
    does: "a deed",
    act: (lin) => lin.post("me/deed-checkins", { deedId: "both-midnight-walk", visibility: "private" }),
    shows: { timeline: ["deed"], export: ["deedCheckins"] },
  },
  {
    does: "an expedition that is settled",
    scenes: ["running-expedition"],
    act: (lin) => lin.post(`expedition/${SAMPLE_GAMES.running}/settle`),
    shows: { timeline: ["expedition", "match"], report: ["expeditions"], export: ["matches"] },
  },
  {
    does: "a referral",
    act: (lin) => lin.post("referrals", { kind: "offer", company: "邻里储能", note: "供应链" }),
    shows: { timeline: ["referral"], export: ["referrals"] },
  },
]

test.each(CASES)("$does shows wherever it is counted", async ({ scenes = ["quiet"], act, shows }) => {
  // The cases share one service, so the reset comes before the sign-ins and the first reading;
  // what an earlier case did must not count in this one.
  await send("POST", "/__service/reset", { scene: scenes, now: NOON })
  const lin = await as(LIN)
  const before = await gathered(lin)
  await act(lin, await as(XU))
  expect(gains(before, await gathered(lin))).toEqual(shows)
})
