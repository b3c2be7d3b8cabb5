/*
 * Plays one shout through to recorded but unanswered help, using the same functions as the
 * endpoints, and dates the steps back so that they read as a day's course.
 */
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { HOUR_MS, MINUTE_MS } from "../../time"
import { addMessage } from "../messages/conversations"
import { noticesOf } from "../notices/notices"
import { catchShout } from "./catchShout"
import { recordHelp } from "./helpRecords"
import { addShout } from "./shouts"
import { threadOf } from "./shoutViews"

const HELPER = "u-tang-di"

/** Lin's shout was caught yesterday, and the help waits for a word of confirmation. */
export function sampleHelp(community: Community) {
  const now = community.clock.now()
  const shout = addShout(community, LIN, {
    type: "find",
    body: "一米六的船壳要从实验楼抬到荷塘试水，不重，就是一个人过不了那道旋转门。",
    whenText: "明天一早，半小时",
    targetCampus: "zur",
  })
  catchShout(community, shout, HELPER)
  shout.createdAt = now - 22 * HOUR_MS
  shout.claimedAt = now - 21 * HOUR_MS

  const thread = threadOf(community, shout)
  if (thread) {
    // An older thread between the two keeps its own opening time; a new one is moved back before
    // its messages.
    thread.openedAt = Math.min(thread.openedAt, shout.claimedAt)
    addMessage(
      thread,
      HELPER,
      "我早上正好路过。旋转门旁边有扇消防门，跟门卫说一声就能开。",
      now - 20 * HOUR_MS,
    )
    addMessage(thread, LIN, "在这栋楼待了三年，头一回听说。七点半楼下见！", now - 19 * HOUR_MS)
    addMessage(thread, HELPER, "船没沉，鞋湿了一只，值了。", now - 200 * MINUTE_MS)
    for (const id of thread.memberIds) thread.readUntil.set(id, now)
    // Must run before recordHelp, whose notice carries the same dmId. The catch is then old and
    // read, and the request to confirm is what is left.
    const caught = noticesOf(community, LIN).find(({ payload }) => payload.dmId === thread.id)
    if (caught) Object.assign(caught, { createdAt: shout.claimedAt, read: true })
  }
  // Ten minutes after the last message, and recent enough to be still pending.
  recordHelp(community, shout, HELPER, now - 190 * MINUTE_MS)
}
