/*
 * Checks what members send out of the app: links, the words around them, a poster's invite code
 * and the invitation through a relay, and last the way back to the planner. Expected values are
 * mostly written out in full, so a changed address or wording shows up here. The shared links are
 * also held against the intent filters of the app's config, so a new kind of link may need a new
 * filter.
 */
import appConfig from "@/app.config"
import { returnUrlWithReceipt } from "@/core/vexoReturn"
import { deedSceneLink } from "./deedSceneLinks"
import { resolvePosterInviteCode } from "./posterInviteCode"
import { relayMeetupPresentation } from "./relayMeetup"
import { CAMPAIGN_CODE, inviteLink, shareRelayLink } from "./shareLinks"
import { activityShareHeadline, probeShareText, shoutShareText } from "./shareTexts"

const SERVICE = "https://siltpath.example"
const PLANNER = "https://vexo.example/schedules/"

test("a shared link names its sender as far as it may", () => {
  // A card without a code is linked with the owner alone; no campaign code is filled in. An id
  // with a blank or of 65 characters gives a plain invitation instead, and there the campaign's
  // code does stand in for a missing one.
  expect([
    inviteLink("A&B", "u1", { path: "//probe-answer" }),
    inviteLink("AB12"),
    shareRelayLink("card", "c1", { ownerId: "u1" }),
    shareRelayLink("referral", "r1"),
    shareRelayLink("activity", "a b", { code: "X" }),
    shareRelayLink("activity", "a".repeat(65), { ownerId: "u1" }),
  ]).toEqual([
    `${SERVICE}/web/probe-answer?invite=A%26B&u=u1`,
    `${SERVICE}/web/?invite=AB12`,
    `${SERVICE}/api/s/card/c1?u=u1`,
    `${SERVICE}/api/s/referral/r1`,
    `${SERVICE}/web/?invite=X`,
    `${SERVICE}/web/?invite=PLOVER&u=u1`,
  ])
})

/** Whether a phone with the app opens the app, and not its browser. */
function isTakenByTheApp(link: string): boolean {
  const { protocol, host, pathname } = new URL(link)
  // Without any filters the list is empty and no link counts as taken, so the test below fails
  // instead of passing unnoticed.
  const taken = appConfig.android?.intentFilters?.flatMap(({ data = [] }) => data) ?? []
  // `pathPrefix` falls back to `path`, so it is undefined only where a filter names neither, and
  // such a filter takes nothing here. A `path` must equal the whole path, a prefix only its
  // beginning.
  return taken.some(
    ({ scheme, host: takenHost, path, pathPrefix = path }) =>
      `${scheme}:` === protocol &&
      takenHost === host &&
      pathPrefix !== undefined &&
      (path === undefined ? pathname.startsWith(pathPrefix) : pathname === path),
  )
}

test("every link that members share opens the app", () => {
  const sender = { code: "AB12", ownerId: "u1" }
  const links = [
    inviteLink("AB12", "u1"),
    deedSceneLink({ deedId: "both-zine-print", chainId: "eight-page-zine" }),
    ...(["card", "activity", "referral", "shout"] as const).map((kind) => shareRelayLink(kind, "x1", sender)),
    ...["probe-answer", "profile-burst", "expedition/e1", "undertow/p1", "dm/c1", "gala"].map((path) =>
      inviteLink("AB12", "u1", { path }),
    ),
  ]
  // Compared with an empty list and not counted, so that a failure prints the links that would
  // open in the browser.
  expect(links.filter((link) => !isTakenByTheApp(link))).toEqual([])
})

test("a shared text tells what the link shows, and only that of things that can be linked to", () => {
  const activity = { id: "a1", title: " 夜跑 ", school: "", when: "周五 19:00", location: "操场" }
  const closing = "在 SilTPath.|漾 看谁也去、顺路一起"
  expect(activityShareHeadline(activity)).toBe(`夜跑\n周五 19:00 · 操场\n${closing}`)
  // An id with a slash can't be linked to, so title, time and place go as well and only the
  // closing line is left.
  expect(activityShareHeadline({ ...activity, id: "a/1" })).toBe(closing)
  expect(shoutShareText({ id: "s1", typeLabel: "Lost", body: "a key" }, { code: "AB", locale: "en" })).toBe(
    `Shout · Lost\na key\nHelp if you can, or pass this to the right person — SilTPath.|漾: ${SERVICE}/api/s/shout/s1?invite=AB`,
  )
  // The pattern is tied to the end of the text: no `&u=u1` may follow the code, although the owner
  // is given.
  expect(probeShareText(7, 40, undefined, "u1")).toMatch(/\?invite=PLOVER$/)
})

test("a poster carries the member's own code once it is known to be theirs", () => {
  const own = {
    isSignedIn: true,
    settled: true,
    ownedCode: " AB-1 ",
    ownedOwnerId: "u1",
    expectedOwnerId: "u1",
  }
  // `settled` matters only while the code isn't proven to be the member's: with the owner "u2" the
  // choice is the campaign's code once settled, and pending before. Two empty owners are equal but
  // prove nothing. Blanks around a code are trimmed, one inside it rules the code out.
  const choices = [
    own,
    { ...own, authLoaded: false },
    { ...own, isSignedIn: false },
    { ...own, ownedOwnerId: "u2" },
    { ...own, ownedOwnerId: "u2", settled: false },
    { ...own, ownedCode: "A B" },
    { ...own, ownedOwnerId: "", expectedOwnerId: "" },
  ].map((known) => resolvePosterInviteCode({ ...known, campaignCode: CAMPAIGN_CODE }))
  expect(choices.map(({ kind, code }) => [kind, code])).toEqual([
    ["owned", "AB-1"],
    ["pending", undefined],
    ["campaign-anonymous", "PLOVER"],
    ["campaign-fallback", "PLOVER"],
    ["pending", undefined],
    ["campaign-fallback", "PLOVER"],
    ["campaign-fallback", "PLOVER"],
  ])
})

test("an invitation through a relay is worded by what the two have in common", () => {
  const relayIntentId = "0b9f3c1e-7a41-4d7e-9c55-1f2a3b4c5d6e"
  const activity = { relayIntentId, itemId: "tolva:activity:a1" }
  const course = { relayIntentId, itemId: "vexo:course:ABC-1" }
  // The cases without a title fall back to "这场活动" and "这门课", and the one without a start has no
  // brackets. The time carries no zone and is printed with the same day and hour.
  const presentations = [
    { attribution: activity },
    { attribution: activity, itemTitle: "夜跑", itemStartsAt: "2026-03-01T00:05:00" },
    { attribution: course, itemTitle: "线性代数", relayGoal: "ask_course_experience" },
    { attribution: course },
    { attribution: course, relayGoal: "go_together" },
    { attribution: { itemId: "vexo:course:ABC-1" } },
    { attribution: { ...course, itemId: "brinn:community:1" } },
    { attribution: {}, opener: "你好呀！" },
    { attribution: {}, opener: "你好，喝咖啡吗" },
  ].map((meetup) => relayMeetupPresentation({ name: "林舟", ...meetup }))
  expect(presentations.map(({ kind, message }) => [kind, message])).toEqual([
    ["活动同行", "林舟你好，我也计划参加这场活动，想邀请你一起去。"],
    ["活动同行", "林舟你好，我也计划参加「夜跑」（3/1 00:05），想邀请你一起去。"],
    ["课程互助", "林舟你好，我正在了解《线性代数》，想请教一次真实修课经验。"],
    ["课程互助", "林舟你好，我也在关注这门课，想邀请你一起学习、上课或做学习搭子。"],
    ["接力已失效", undefined],
    ["接力已失效", undefined],
    ["接力已失效", undefined],
    ["喝咖啡", "林舟你好，想约你喝杯咖啡聊聊。"],
    ["喝咖啡", "你好，喝咖啡吗"],
  ])
})

test("there is always a way back to the planner", () => {
  // Other parameters than `q` are dropped here. A receipt with two parts instead of three is left
  // off, and a foreign address is replaced by the planner's own, so the caller gets an address in
  // all three cases.
  expect([
    returnUrlWithReceipt(`${PLANNER}?q=a&x=1`, "mr1.a.b"),
    returnUrlWithReceipt(PLANNER, "mr1.abc"),
    returnUrlWithReceipt("https://evil.example/schedules/", "mr1.a.b"),
  ]).toEqual([`${PLANNER}?q=a#relayReceipt=mr1.a.b`, PLANNER, PLANNER])
})
