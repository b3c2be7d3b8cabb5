/*
 * Tests the pending stores from two sides: entries written straight into them under a fixed clock,
 * and links run through `captureNativeDeepLink`. The first tests cover age limits, single use and
 * damaged records; the table of links then checks what each one leaves behind. The entries outlive
 * a single case, so every case has to take out what it put in, or the next would find it.
 */
import { kv } from "@/core/stores/kv"
import { consumePendingConnect, consumePendingInvite, consumePendingTest } from "@/core/stores/pendingInvites"
import { consumePendingNativeAuthReturn } from "./authReturn"
import { brinnRelayIntentFromParams, consumePendingBrinnRelay, storePendingBrinnRelay } from "./brinnRelay"
import { captureNativeDeepLink } from "./captureDeepLink"
import { consumePendingRelay, storePendingRelay } from "./contextRelay"
import { consumePendingCourseTask, courseTaskSafeId, savePendingCourseTask } from "./courseTask"
import { consumePendingGroupHandoff, storePendingGroupHandoff } from "./groupHandoff"
import { consumePendingPartnerInvite, storePendingPartnerInvite } from "./partnerInvite"

const SERVICE = "https://siltpath.example"
const UUID = "0b9f3c1e-7a41-4d7e-9c55-1f2a3b4c5d6e"
const COMMUNITY = "brinn:community:0123456789abcdef01234567"
const GROUP_PAGE = `https://rureza-zevuver.example/space/?handoff=${UUID}`
const PLANNER = "https://vexo.example/schedules/"

/**
 * The fixtures are in the form that the schemas give out, so storing and taking one must return it
 * unchanged.
 */
const BRINN = {
  source: "brinn",
  itemId: COMMUNITY,
  goal: "contact_community",
  label: "桥牌社",
  returnPath: "/clubs.html",
} as const
const GROUP = {
  source: "rureza-zevuver",
  handoffId: UUID,
  query: "谁懂 ASR",
  returnUrl: GROUP_PAGE,
} as const
const COURSE_TASK = {
  task: "alumni",
  courseId: "CS101",
  courseName: "数据结构",
  courseData: '{"id":7}',
  courseOrigin: "schedule",
  requestId: "r1",
  relayFrom: "",
  relayItem: "",
  relayC: "",
} as const
const COURSE_RELAY = { source: "vexo", itemId: "vexo:course:ABC-1", goal: "study_together" } as const
const PARTNER = { scene: "food", campus: "ZUR", place: "紫荆园" } as const

/**
 * Has to be the text behind `KEYS.pendingAuthReturn`. Writing to it directly lets the tests store
 * records that `storeAuthReturn` would refuse or never write.
 */
const AUTH_RETURN_KEY = "kq_pending_native_auth_return_v1"
const storeAuthReturn = (target: string, storedAt: number) =>
  kv.set(AUTH_RETURN_KEY, JSON.stringify({ target, storedAt }))

const SECOND = 1_000
const MINUTE = 60 * SECOND
const DAY = 24 * 60 * MINUTE
/**
 * Any fixed moment would do: writing and taking both accept the time as an argument, so these
 * tests don't depend on the real clock.
 */
const NOW = 1_800_000_000_000

/** What is taken of an entry written at NOW, by the time that has passed since. */
const taken = (store: (at: number) => void, take: (at: number) => unknown, ages: readonly number[]) =>
  ages.map((age) => {
    store(NOW)
    const entry = take(NOW + age)
    // Taking again at the same moment shows that the first call removed the entry, even when it
    // gave null because of the age.
    expect(take(NOW + age)).toBeNull()
    return entry
  })

test("a hand-off is taken once, and not when it is too old or from a clock far ahead", () => {
  // Exactly half an hour still counts, and one millisecond more doesn't. A negative age means an
  // entry dated ahead of the clock: 59 seconds lie within the minute allowed, 61 don't.
  const ages = [30 * MINUTE, 30 * MINUTE + 1, -59 * SECOND, -61 * SECOND]
  const cases = [
    [BRINN, taken((at) => storePendingBrinnRelay(BRINN, at), consumePendingBrinnRelay, ages)],
    [GROUP, taken((at) => storePendingGroupHandoff(GROUP, at), consumePendingGroupHandoff, ages)],
    [COURSE_TASK, taken((at) => savePendingCourseTask(COURSE_TASK, at), consumePendingCourseTask, ages)],
  ]
  for (const [entry, entries] of cases) expect(entries).toEqual([entry, null, entry, null])
})

test("a day's hand-off lasts to the millisecond", () => {
  // The last age dates the entry one millisecond ahead. The relay and the return page allow
  // nothing ahead and give null, while the partner invitation has no such limit and is given out.
  const ages = [DAY, DAY + 1, -1]
  expect(taken((at) => storePendingRelay(COURSE_RELAY, at), consumePendingRelay, ages)).toEqual([
    COURSE_RELAY,
    null,
    null,
  ])
  expect(taken((at) => storeAuthReturn("/dm/abc", at), consumePendingNativeAuthReturn, ages)).toEqual([
    "/dm/abc",
    null,
    null,
  ])
  expect(taken((at) => storePendingPartnerInvite(PARTNER, at), consumePendingPartnerInvite, ages)).toEqual([
    PARTNER,
    null,
    PARTNER,
  ])
})

test("a damaged record gives nothing and goes", () => {
  // These fail at different steps: no JSON, JSON without fields, no time, a time as text, a time
  // that isn't finite, and a target that isn't a page of the app. `1e999` is valid JSON, but
  // parses to Infinity.
  const records = [
    "",
    "{",
    "null",
    "[]",
    '{"target":"/dm/abc"}',
    `{"target":"/dm/abc","storedAt":"${NOW}"}`,
    `{"target":"/dm/abc","storedAt":1e999}`,
    `{"target":"//evil.example/dm/abc","storedAt":${NOW}}`,
  ]
  for (const record of records) {
    kv.set(AUTH_RETURN_KEY, record)
    // The record stands on both sides of the comparison so that a failure shows which one it was.
    expect([record, consumePendingNativeAuthReturn(NOW)]).toEqual([record, null])
    expect(kv.getString(AUTH_RETURN_KEY)).toBeUndefined()
  }
})

/**
 * Empties the stores while reading them, which keeps one link's finds out of the next. It uses the
 * real clock, as capturing does. Partner invitations are absent because capturing a link doesn't
 * store them.
 */
const takeAll = async () => ({
  authReturn: consumePendingNativeAuthReturn(),
  relay: consumePendingRelay(),
  courseTask: consumePendingCourseTask(),
  group: consumePendingGroupHandoff(),
  brinn: consumePendingBrinnRelay(),
  invite: await consumePendingInvite(),
  connect: await consumePendingConnect(),
  test: await consumePendingTest(),
})

/**
 * Sends "need_community_intro" where `BRINN` has "contact_community", so a match also proves that
 * the goals are folded into one.
 */
const brinnLink = (path: string, changes = {}) => {
  const parameters = {
    relaySource: "brinn",
    relayItem: COMMUNITY,
    relayGoal: "need_community_intro",
    ...changes,
  }
  return `${SERVICE}${path}?${new URLSearchParams(parameters)}`
}
/**
 * The seed is in full-width letters while `GROUP` expects "ASR". It comes before the spread, so a
 * case can replace it.
 */
const groupLink = (changes = {}) => {
  const parameters = {
    matrixSource: "rureza-zevuver",
    matrixHandoff: UUID,
    matrixReturn: GROUP_PAGE,
    ...changes,
  }
  return `siltpath://chat?${new URLSearchParams({ seed: "谁懂 ＡＳＲ", ...parameters })}`
}
/**
 * `courseData` and `courseOrigin` come after the spread, so `changes` can't replace them. The
 * relay fields are missing from the link and are expected as empty strings.
 */
const courseTaskLink = (changes = {}) => {
  const parameters = {
    courseTask: "alumni",
    courseId: "CS101",
    courseName: "数据结构",
    requestId: "r1",
    ...changes,
  }
  return `siltpath://chat?${new URLSearchParams({ ...parameters, courseData: '{"id":7}', courseOrigin: "schedule" })}`
}
/**
 * The values are untidy on purpose: the id comes back in lower case, the return address without
 * "#top", and the term with its line break turned into one space.
 */
const courseRelayLink = (changes = {}) => {
  const handoff = {
    handoff: UUID.toUpperCase(),
    entity: COURSE_RELAY.itemId,
    intent: "study_together",
    sourceProduct: "vexo",
    returnUrl: `${PLANNER}?q=a#top`,
    term: " 秋季\n学期 ",
    ...changes,
  }
  // No goal is named here, so the expected "study_together" comes from `c=relay`.
  return `${SERVICE}/web/courses/?from=vexo&item=vexo:course:ABC-1&c=relay&${new URLSearchParams(handoff)}`
}
/**
 * Ends at the name of the goal, so that each case adds its own value after an equals sign.
 */
const TOLVA = "relaySource=tolva&relayItem=tolva:activity:a/1&relayGoal"

/**
 * A row names only the stores that its link fills; the others must stay empty. In the first row
 * `u` and `invite` are kept for themselves and are gone from the page to return to. In the second,
 * an invite of dashes counts as none, and a `u` of 70 characters is cut to 64.
 */
const CAPTURED: Array<[link: string, found: Partial<Awaited<ReturnType<typeof takeAll>>>]> = [
  [`${SERVICE}/dm/abc?u=m9&invite=ab-12%20cd`, { authReturn: "/dm/abc", connect: "m9", invite: "AB12CD" }],
  [`siltpath://?invite=--&test=mbti.1&u=${"m".repeat(70)}`, { test: "mbti1", connect: "m".repeat(64) }],
  [`${SERVICE}/sign-in?returnTo=%2Fgala%3Ffocus%3Dwall`, { authReturn: "/gala?focus=wall" }],
  [`${SERVICE}/sign-in?returnTo=%2F%2Fevil.example`, {}],
  [`${SERVICE}/api/s/card/c1?invite=AB&u=m9`, { invite: "AB", connect: "m9" }],
  [
    `${SERVICE}/api/s/activity/a1?invite=AB&u=m9`,
    { invite: "AB", authReturn: "/activities?activity=tolva:activity:a1" },
  ],
  [`${SERVICE}/api/s/referral/r1?u=m9`, { connect: "m9", authReturn: "/referrals/r1" }],
  [`${SERVICE}/api/s/shout/s1?u=m9`, {}],
  ["https://evil.example/dm/abc?u=m9", {}],
  ["siltpath://web//evil.example/x?u=m9", {}],

  [brinnLink("/web/chat"), { brinn: { ...BRINN, label: "这个社群", returnPath: "/communities.html" } }],
  [brinnLink("/chat", { relayLabel: " 桥\u202e牌社 ", relayPath: "/clubs.html" }), { brinn: BRINN }],
  [brinnLink("/(tabs)/chat"), {}],
  [brinnLink("/chat", { relayItem: COMMUNITY.toUpperCase() }), {}],

  [groupLink(), { group: GROUP }],
  [groupLink({ matrixReturn: `${GROUP_PAGE}&token=1#x` }), { group: GROUP }],
  [groupLink({ matrixReturn: GROUP_PAGE.toUpperCase() }), {}],
  [groupLink({ matrixReturn: GROUP_PAGE.replace("rureza-zevuver.example", "evil.example") }), {}],
  [groupLink({ seed: " a " }), {}],

  [courseTaskLink(), { courseTask: COURSE_TASK }],
  [courseTaskLink({ courseId: "CS 101" }), {}],
  [courseTaskLink({ requestId: "" }), {}],

  [
    courseRelayLink(),
    {
      relay: {
        ...COURSE_RELAY,
        handoff: {
          id: UUID,
          entity: COURSE_RELAY.itemId,
          term: "秋季 学期",
          intent: "study_together",
          sourceProduct: "vexo",
          sourcePath: "/schedules/",
          returnUrl: `${PLANNER}?q=a`,
        },
      },
    },
  ],
  [courseRelayLink({ entity: "vexo:course:other" }), { relay: COURSE_RELAY }],
  [courseRelayLink({ returnUrl: "https://evil.example/schedules/" }), { relay: COURSE_RELAY }],
  [
    `${SERVICE}/activities?${TOLVA}=go_together&journeyHandoff=lh1.x`,
    { relay: { source: "tolva", itemId: "tolva:activity:a/1", goal: "go_together" } },
  ],
  [`${SERVICE}/activities?${TOLVA}=study_together`, {}],
]

test("a link hands over what it may and nothing else", async () => {
  // Clears what earlier tests may have left and gives the result of empty stores, which each row
  // then overrides with its own finds.
  const nothing = await takeAll()
  // The links run one after another, since they share the same stores. The returned flag has to
  // agree with the finds: true exactly when the row names at least one.
  for (const [link, found] of CAPTURED) {
    const hasCaptured = await captureNativeDeepLink(link)
    expect([link, hasCaptured, await takeAll()]).toEqual([
      link,
      Object.keys(found).length > 0,
      { ...nothing, ...found },
    ])
  }
})

test("a parameter counts by its first value", () => {
  const parameters = { relaySource: ["brinn", "x"], relayItem: [COMMUNITY], relayGoal: "contact_community" }
  expect(brinnRelayIntentFromParams(parameters)).toMatchObject({ itemId: COMMUNITY })
  // The first value here is itself an array and not a text, so the item is refused.
  expect(brinnRelayIntentFromParams({ ...parameters, relayItem: [[COMMUNITY]] })).toBeNull()
})

test("a course whose id can't stand in a task gets a stand-in", () => {
  expect(["CS101.a-b", "a b", ""].map(courseTaskSafeId)).toEqual([
    "CS101.a-b",
    "course-4m7u2a",
    "course-ztntfp",
  ])
})
