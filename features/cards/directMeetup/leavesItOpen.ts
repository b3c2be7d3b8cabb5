import { phrases } from "../intent/intentRules"

const REFUSES = phrases(
  `抱歉 对不起 不好意思 遗憾 不接受 不建议 建议.{0,12}[先再] 先[别不缓等][发约急一等] 勿扰 超出 稍后 [处理做办约]不了
   我.{0,4}(没办?法|无法|不能|不会|不便) (没办?法|无法|不能|不便)(直接)?[帮替代向给发约联]
   (找不|没有?[找看查])到 没有.{0,8}(权限|能力|功能)
   sorry unfortunately \\b(can['’]?t|cannot|unable|won['’]t|not\\s(able|yet)|[a-z]+n['’]t\\s(have|been|sent|taking|find))\\b`,
  "i",
)
const ASKS_BACK =
  /(哪[天里儿家]|几点|时候|时间|地点|[发送约邀]|确认|合适|可以|when|where|which|what (time|day)|send|invite|confirm)[^，。！!\n]{0,20}[?？]|[行好对][吗么不]?[?？]/i

/** There is something else to ask, or for the member to do first. */
const WAITS = phrases(
  `[?？] 草稿 草拟 起草 拟好?了 写好了 确认 点头 告诉我 先说 满意 请[先在到去选点说] 点.{0,6}(按钮|发)
   \\b(draft(ed)?|let\\sme\\sknow|tell\\sme|confirm|before|please|ready)\\b`,
  "i",
)
const HAS_SENT = phrases(
  `已经?((?![等待后再才就])[^，。！!\\n]){0,12}(发[出送给到过]|送[达出到]|约[了好]|[帮替]你约) [发送][出过]去了 在路上
   on\\s(its|the)\\sway \\b(has\\syour|(have|['’]ve|been|is)\\ssent|delivered|done)\\b`,
  "i",
)

/** The captain says no, or has yet to settle something: below that, an invitation waits for the member. */
export const leavesItOpen = (reply = ""): boolean =>
  REFUSES.test(reply) || ASKS_BACK.test(reply) || (WAITS.test(reply) && !HAS_SENT.test(reply))
