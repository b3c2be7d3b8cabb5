/*
 * Fills the touch log with five touches by name and sends a notice for each, as a live touch
 * would. Times are counted back from the community's clock, so the ages hold whatever that clock
 * says.
 */
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../time"
import { announceTouch } from "./announceTouch"
import { touchKey, touchLog } from "./touches"

/**
 * The flare is 16 minutes old, so it still counts against its sender's weekly three.
 */
const TOUCHES = [
  { fromId: "u-shen-zhi-xia", toId: LIN, kind: "flare", anchor: "AI Agent", ago: 16 * MINUTE_MS },
  { fromId: "u-han-mu-yang", toId: LIN, kind: "poke", anchor: "", ago: 3 * HOUR_MS },
  { fromId: "u-zhuoma-yangjin", toId: LIN, kind: "echo", anchor: "帆船", ago: 2 * DAY_MS },
  { fromId: "u-leo-wang", toId: LIN, kind: "poke", anchor: "", ago: 41 * DAY_MS },
  { fromId: "u-ye-zhi-qiu", toId: XU, kind: "echo", anchor: "城市行走", ago: 5 * HOUR_MS },
] as const

/** None is answered yet, so that a touch in return opens a thread. Today's are new. */
export function sampleTouches(community: Community) {
  for (const { ago, ...touch } of TOUCHES) {
    const at = community.clock.now() - ago
    // 5 hours gives an unseen touch, 2 days a seen one.
    touchLog(community).set(touchKey(touch), { ...touch, at, isMasked: false, isSeen: ago > DAY_MS })
    announceTouch(community, { ...touch, at, isMasked: false })
  }
}
