import type { Community } from "../../community"
import { requireKnownMember } from "../../http/context"
import { LIN } from "../../members/ids"
import { addLight } from "./lights"

/** Who is in the pool, with the tests that each has taken to get there. */
const FURTHER_RESULTS: Record<string, Record<string, string>> = {
  [LIN]: {},
  "u-su-wan-qing": {},
  "u-lu-yi-fan": {},
  "u-shen-zhi-xia": {},
  "u-ye-zhi-qiu": {
    decide: "直觉派",
    trust: "opentrust",
    battery: "hybrid",
    love: "equal",
    travel: "impulsive",
  },
  "u-song-zhi-yao": { decide: "请教派", love: "giver", chrono: "lark", comm: "tactful" },
  "u-shao-yi-ming": { decide: "果断派", trust: "opentrust", battery: "hybrid", love: "equal", chrono: "ddl" },
  "u-ruan-qing": { decide: "直觉派", trust: "boundary", battery: "recharge", love: "equal" },
  "u-jiang-yu-bai": { trust: "verify", battery: "lowpower", love: "guard", chrono: "owl" },
  "u-qiao-an-ran": { social: "冷读者", love: "equal", chrono: "lark", travel: "planner" },
}

const HAVE_LIT_LIN = ["u-shao-yi-ming", "u-ye-zhi-qiu", "u-ruan-qing"]

/** Ten members in the pool; three have lit the first one. */
export function samplePool(community: Community) {
  for (const [id, results] of Object.entries(FURTHER_RESULTS)) {
    const member = requireKnownMember(community, id)
    member.portraitDimKeys = { ...member.portraitDimKeys, ...results }
    member.glowMatchingActive = true
  }
  for (const id of HAVE_LIT_LIN) addLight(community, id, LIN)
}
