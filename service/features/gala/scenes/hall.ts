/*
 * Fills the gala's hall with sample wall messages and two draws, all written through the stores
 * that the hall uses. Writers are looked up by ticket name and have to be lit already, so the step
 * that lights them must run before this one.
 */
import { GALA_EVENT_AT } from "@/core/gala/clock"
import type { Community } from "../../../community"
import { MINUTE_MS } from "../../../time"
import { addDraw } from "../hall/draws"
import { addWallMessage, type WallMessage } from "../hall/wallMessages"
import { isLit } from "../tickets"
import { ticketNamed } from "./admit"

/** In the order in which they were written. */
const MESSAGES: [writer: string, status: WallMessage["status"], content: string][] = [
  ["田守拙", "approved", "毕业十八年，头一回被人叫师兄还脸红。你们慢慢来，路比想的长。"],
  ["俞静姝", "approved", "我们班只来了六个人，花瓣很抢手，想换的请排队"],
  ["Mia Chen", "approved", "Came for the dumplings, leaving with two co-founders"],
  ["邢若楠", "rejected", "谁的白色电动车挡在东门口了？保安在找"],
  ["闻笛", "approved", "出门前女儿问我，四十岁上学会不会没人跟你玩。回去可以告诉她了，有的。"],
  ["蓝心屏", "approved", "群里聊了两个月的人，刚才就坐在我旁边，我们还客气了十分钟"],
  ["连映雪", "approved", "厂里今晚三班倒，我第一次没守着。原来天不会塌。"],
  ["邵一鸣", "pending", "谢谢三号桌那位把最后一块鱼让给我的同学，我记住你的花瓣颜色了"],
]

/** Messages for the wall from the evening's first forty minutes, and two drawn rounds. */
export function fillTheHall(community: Community) {
  for (const [index, [name, status, content]] of MESSAGES.entries()) {
    const writer = ticketNamed(community, name)
    if (!isLit(writer)) throw new Error(`"${name}" has not lit their name.`)
    // Messages stand five minutes apart: index 0 falls on minute 5 of the evening, index 7 on
    // minute 40.
    const at = GALA_EVENT_AT + (index + 1) * 5 * MINUTE_MS
    // The call takes no status, so it is set on the message that it returns.
    addWallMessage(community, writer, content, at).status = status
  }
  addDraw(community, 1, ticketNamed(community, "纪南星"))
  addDraw(community, 2, ticketNamed(community, "上官晴"))
}
