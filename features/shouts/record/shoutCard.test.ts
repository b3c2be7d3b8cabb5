/*
 * Checks what a shout card shows and offers: its head line, its controls on each tab, its age and
 * its reward. Shouts are built through the real schema, so fields that a case leaves out get the
 * schema's defaults.
 */
import * as v from "valibot"
import { bountyReward } from "@/core/queries/poolItems"
import { ShoutSchema } from "@/core/queries/shouts"
import { agoOf } from "@/ui/agoOf"
import type { ShoutTab } from "../channel/segments"
import { canBoost, shoutControls } from "../channel/shoutControls"
import { shoutCardEmoji, shoutCardLabel, shoutCardStatus } from "./shoutCard"

/**
 * The default expiry below reads as midnight UTC, twelve hours after this, so a shout is unexpired
 * unless a case says otherwise.
 */
const NOW = Date.parse("2027-03-01T12:00:00Z")
const GROUP = { groupMode: true, podId: "p" }
const OF_A_DEED = { contextType: "deed", contextId: "both-midnight-walk" }

const shoutWith = (fields: object) =>
  v.parse(ShoutSchema, {
    id: "s",
    type: "coffee",
    status: "open",
    body: "",
    expiresAt: "2027-03-02",
    ...fields,
  })

// A plain open shout stays "等接" past its expiry, since the clock counts for groups alone. "soon"
// parses to NaN, which is not later than now, so that group has run out. "constructor" exists on
// every plain object's prototype and must still find neither emoji nor label.
test.each<[fields: object, head: string]>([
  [{ expiresAt: "2027-02-01" }, "☕️ 约咖啡 等接"],
  [{ type: "constructor", status: "paused" }, ""],
  [GROUP, "🎲 搭子私聊群 招募中 · 1/5 人"],
  [{ ...GROUP, sceneKey: "music", expiresAt: "soon" }, "🎵 音乐搭子 已到期 · 1/5 人"],
  [{ ...GROUP, sceneKey: "boardgame", status: "claimed", memberCount: 5 }, "🎲 棋牌桌游搭子 已满员 · 5/5 人"],
  [{ ...GROUP, status: "claimed", memberCount: 3 }, "🎲 搭子私聊群 已结束 · 3/5 人"],
  [{ ...GROUP, status: "done" }, "🎲 搭子私聊群 已完成"],
])("the head line of %j", (fields, head) => {
  const shout = shoutWith(fields)
  const parts = [shoutCardEmoji(shout), shoutCardLabel(shout, "zh"), shoutCardStatus(shout, "zh", NOW)]
  expect(parts.join(" ").trim()).toBe(head)
})

// One more member turns a group's "withdraw" into "close", and a finished thread stays open to the
// catcher but not to the author.
test.each<[tab: ShoutTab, fields: object, controls: string]>([
  ["open", {}, "boost catch"],
  ["open", { authorId: "me" }, "boost"],
  ["open", { type: "campus" }, "catch"],
  ["open", GROUP, "boost join"],
  ["mine", {}, "boost withdraw"],
  ["mine", GROUP, "boost withdraw group"],
  ["mine", { ...GROUP, memberCount: 2 }, "boost close group"],
  ["mine", { ...GROUP, status: "cancelled" }, ""],
  ["mine", { status: "claimed", dmId: "d" }, "thread"],
  ["mine", { status: "done", dmId: "d" }, ""],
  ["mine", { status: "claimed" }, ""],
  ["mine", { status: "claimed", ...OF_A_DEED }, "restore"],
  ["claimed-by-me", { status: "done", dmId: "d" }, "thread"],
  ["claimed-by-me", { ...GROUP, memberCount: 2 }, "group"],
])("in %s, %j offers: %s", (tab, fields, controls) => {
  const shout = shoutWith(fields)
  const isOwn = shout.authorId === "me"
  // Boosting is decided apart from the other controls, so it is put in front by hand.
  expect([...(canBoost(shout, tab) ? ["boost"] : []), ...shoutControls(shout, tab, isOwn)].join(" ")).toBe(
    controls,
  )
})

test("an age turns at the whole minute, hour and day, and an unreadable time has none", () => {
  // The first time lies five seconds ahead of now, as with a fast clock, and still reads as just
  // now.
  const ages = [-5_000, 59_999, 60_000, 3_599_999, 3_600_000, 86_400_000].map((ms) =>
    agoOf(new Date(NOW - ms).toISOString(), "zh", NOW),
  )
  expect(ages).toEqual(["刚刚", "刚刚", "1 分钟前", "59 分钟前", "1 小时前", "1 天前"])
  expect(agoOf("", "zh", NOW)).toBe("")
})

test("a reward is one to three whole coffees, and the payload's only stands in for a missing one", () => {
  // 0.5 and 3.4 would round into the range but give null, so the raw amount is what has to lie in
  // it. A present 0 does not fall back to the payload's 2.
  const rewards = [undefined, 0, 0.5, 1.2, 2.5, 3.4].map((reward) =>
    bountyReward({ reward, payload: { reward: 2 } }),
  )
  expect(rewards).toEqual([2, null, null, 1, 3, null])
})
