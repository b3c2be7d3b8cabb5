/*
 * Prepares the sample pool: it writes test results into members' portraits, switches matching on
 * for some of them, and stores lights towards Lin. The results come in groups of three, which is
 * also the least number of members that a shown result must fit. Changing one member's shared
 * results can therefore change what the signatures of the other two show. The members themselves
 * must exist before this runs.
 */
import type { Community } from "../../community"
import { requireKnownMember } from "../../http/context"
import { LIN } from "../../members/ids"
import { addLight } from "./lights"

type Results = Record<string, string>

/** Members of one school with the results that they share, and what else each has taken: as signatures they look alike. */
const ALIKE: { shared: Results; further: Record<string, Results> }[] = [
  {
    shared: { decide: "果断派", trust: "opentrust", battery: "hybrid", love: "equal" },
    further: { [LIN]: {}, "u-gu-si-yuan": {}, "u-tang-di": {} },
  },
  {
    shared: { decide: "理性派", trust: "verify", battery: "recharge", love: "guard" },
    further: {
      "u-su-wan-qing": {},
      "u-cheng-mu-yuan": { chrono: "owl" },
      "u-luo-jia-he": {},
    },
  },
  {
    shared: { decide: "直觉派", trust: "opentrust", battery: "solar", love: "chaser" },
    further: {
      "u-ye-zhi-qiu": {},
      "u-shen-zhi-xia": { chrono: "owl", travel: "impulsive" },
      "u-mia-chen": { travel: "immersive" },
    },
  },
  {
    shared: { decide: "果断派", trust: "conditional", battery: "lowpower", love: "giver" },
    further: { "u-lu-yi-fan": {}, "u-zhou-yu": { chrono: "ddl" }, "u-leo-wang": { chrono: "ddl" } },
  },
  {
    shared: { decide: "果断派", trust: "opentrust", battery: "hybrid", love: "equal" },
    further: {
      "u-song-zhi-yao": { chrono: "lark", comm: "tactful", travel: "planner" },
      "u-shao-yi-ming": { chrono: "ddl" },
      "u-ding-xu": { chrono: "lark", comm: "direct" },
    },
  },
  {
    shared: { decide: "理性派", trust: "boundary", battery: "recharge", love: "guard" },
    further: {
      "u-jiang-yu-bai": { chrono: "owl", travel: "planner" },
      "u-ruan-qing": {},
      "u-qiao-an-ran": { social: "冷读者", travel: "planner" },
    },
  },
]

/** The others have taken the tests and stay out. */
const IN_POOL = [
  LIN,
  "u-su-wan-qing",
  "u-lu-yi-fan",
  "u-shen-zhi-xia",
  "u-ye-zhi-qiu",
  "u-song-zhi-yao",
  "u-shao-yi-ming",
  "u-ruan-qing",
  "u-jiang-yu-bai",
  "u-qiao-an-ran",
]

/**
 * Each of them must also be in `IN_POOL`, or their light would not show in Lin's inbox.
 */
const HAVE_LIT_LIN = ["u-shao-yi-ming", "u-ye-zhi-qiu", "u-ruan-qing"]

/** Ten members in the pool; three have lit the first one. */
export function samplePool(community: Community) {
  for (const { shared, further } of ALIKE) {
    for (const [id, results] of Object.entries(further)) {
      const member = requireKnownMember(community, id)
      // Later spreads win: results from other tests stay, and a member's further ones are added
      // last. Shen, for example, ends up with the four shared results plus `chrono` and `travel`.
      member.portraitDimKeys = { ...member.portraitDimKeys, ...shared, ...results }
    }
  }
  // The flag alone puts nobody in the pool, as `isInPool` also asks for the baseline results.
  for (const id of IN_POOL) requireKnownMember(community, id).glowMatchingActive = true
  // Lin lights nobody back here, so all three lights wait for an answer.
  for (const id of HAVE_LIT_LIN) addLight(community, id, LIN)
}
