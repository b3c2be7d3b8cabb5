/*
 * Pins the marks at which tiers, ranks and stages change, and the step recommended from them. Each
 * table sends one row of figures through several functions, so that statuses, progress and
 * completion must agree with each other. An undefined progress in the stage tables stands for a
 * member with no current stage left.
 */
import { inviteBadgeTier } from "./inviteLadder"
import { portraitMeritFor } from "./merit"
import {
  bestNextAction,
  currentPortraitStage,
  currentSocialStage,
  featAvail,
  PORTRAIT_STAGES,
  portraitAllDone,
  portraitProgress,
  portraitStatus,
  SOCIAL_STAGES,
  socialAllDone,
  socialProgress,
  socialStatus,
} from "./stages"

// The rows sit close to the marks, where rounding and the second minimum show: 75 percent with 11
// tests stays at "honor", one more test makes it "exemplar".
test.each([
  [0, 0, "seed", { pct: 0, stars: 0, pctGap: 12.5, starGap: 0 }],
  [12.4, 2, "seed", { pct: 12, stars: 1, pctGap: 0.5 }],
  [12.5, 3, "ready", { pct: 13, stars: 2, pctGap: 12 }],
  [24.5, 7.9, "bronze", { pct: 25, completed: 7, stars: 3 }],
  [75, 11, "honor", { stars: 4, pctGap: 0, starGap: 1 }],
  [75, 12, "exemplar", { stars: 5, pctGap: 12.5, starGap: 2 }],
  [100, -3, "honor", { completed: 0, starGap: 5 }],
  [150, 27, "legacy", { pct: 100, stars: 7, nextTier: undefined, pctGap: 0, starGap: 0 }],
  [-5, 99, "seed", { pct: 0, completed: 44 }],
  [Number.NaN, Number.NaN, "seed", { pct: 0, completed: 0 }],
  [undefined, undefined, "seed", { pct: 0, completed: 0 }],
])("%s percent and %s tests hold the tier %s", (pct, completed, id, figures) => {
  // Compares just the figures that a row names.
  expect(portraitMeritFor(pct, completed)).toMatchObject({ tier: { id }, ...figures })
})

// Progress runs from the mark before: 1 of 40 percent is 2.5, rounded to 3, and 75 lies 15 of 20
// on the way from 60 to 80. The first stage has no percentage and stays at 0.
test.each([
  [false, 0, "current locked locked locked", 0],
  [true, 1, "done current locked locked", 3],
  [true, 40, "done done current locked", 0],
  [true, 75, "done done done current", 75],
  [false, 50, "current done current locked", 0],
  [false, 80, "current done done done", 0],
  [true, 80, "done done done done", undefined],
])("discoverable %s at %s percent: %s", (discoverable, pct, statuses, progress) => {
  expect(PORTRAIT_STAGES.map((stage) => portraitStatus(stage, discoverable, pct)).join(" ")).toBe(statuses)
  const current = currentPortraitStage(discoverable, pct)
  expect(current && portraitProgress(current, pct)).toBe(progress)
  expect(portraitAllDone(discoverable, pct)).toBe(progress === undefined)
})

// 9 invited are 1 of the 6 between 8 and 14, hence 17 percent. Rank and stage move apart: 13 have
// a new rank, but still the last stage ahead.
test.each([
  [0, "候补水手", "current locked locked locked", 0],
  [1, "候补水手", "done current locked locked", 0],
  [5, "三副", "done done current locked", 25],
  [9, "大副", "done done done current", 17],
  [13, "轮机长", "done done done current", 83],
  [14, "船务长", "done done done done", undefined],
  [31, "舰长", "done done done done", undefined],
])("%s invited: %s, %s", (invited, rank, statuses, progress) => {
  expect(inviteBadgeTier(invited).rank).toBe(rank)
  expect(SOCIAL_STAGES.map((stage) => socialStatus(stage, invited)).join(" ")).toBe(statuses)
  const current = currentSocialStage(invited)
  expect(current && socialProgress(current, invited)).toBe(progress)
  expect(socialAllDone(invited)).toBe(progress === undefined)
})

// The first member has percentage enough but can't be found, which alone puts the portrait first.
// The third has finished both ladders and gets the closing label.
test("the portrait is recommended before inviting", () => {
  expect([bestNextAction(false, 90, 3), bestNextAction(true, 85, 3), bestNextAction(true, 85, 14)]).toEqual([
    { label: "一分钟填好名片", seed: expect.stringContaining("进入圈子视野"), isInvite: false },
    { label: "再邀几位", seed: "", isInvite: true },
    { label: "带更多同学进来", seed: "", isInvite: true },
  ])
})

test("only a soft feat works before its stage is done", () => {
  const feats = (["floor", "soft", "hard"] as const).map((kind) => ({ label: "", kind, backendReady: true }))
  expect(feats.map((feat) => featAvail(feat, false))).toEqual(["off", "partial", "off"])
  expect(feats.map((feat) => featAvail(feat, true))).toEqual(["on", "on", "on"])
})
