import { phrases } from "../intent/intentRules"

/** Words that would else be taken for a doubt. */
const MANNERS = /没问题|没事|不客气|不错|不见不散|别客气|no problem|not at all/gi

const SAYS_YES = phrases(
  `(^|[\\s，,。.！!、~～…])(好[的嘞呀啊哒咧吧]?|行[吧啊]?|可以|当然|没问题|没事|收到|明白|嗯+|ok|okay|sure|yes|yep|certainly|absolutely|of\\scourse|all\\sright|got\\sit|no\\sproblem|great)($|[\\s，,。.！!、~～…]|当然|没问题|的)
   (这就|马上|[帮替给]你|我[来去帮替这])[^，,。.！!\\n]{0,12}(约|邀请|发)
   \\b(i['’]ll|i\\swill|let\\sme|i['’]m)\\s(now\\s)?(invit|ask|send)`,
  "i",
)

const DOUBTS = phrases(
  `[?？] [不没别勿无] [还尚]未 未[必能] 但 可是 只是 除非 如果 要是 的话 抱歉 遗憾 先 等 暂 缓 哪 [吗嘛呢] 还是 改[天约日] 再[说约想看发] 可以[帮替把] 能[帮替把]
   [约发见]过 昨天 上次 上周 之前 以前 请[你问先在到去选点说确] 草稿 草拟 起草 拟 确认 点头 告诉 建议 满意 按钮 稍后 写好 卡片 [点按](一?下|击)?(发送|发出) 由你 出差 休假 请假 [很太正]忙
   \\b(not?|never|cannot|[a-z]+n['’]t|but|however|though|although|unless|if|once|before|first|until|would|could|can|may|might)\\b
   \\b(sorry|unfortunately|unable|away|busy|already|yesterday|which|when|what|draft(ed)?|confirm|ready|below|press|tap|please|tell\\sme|let\\sme\\sknow)\\b`,
  "i",
)

/** The beginning of a reply that ends in telling that the invitation is on its way; more may follow. */
const HAS_SENT = phrases(
  `^[^]*?(邀请|邀约)[^，,。.！!?？\\n]{0,8}(发出|发送|送出|送到|送达|在路上)
   ^[^]*?已经?[帮替给向][^，,。.！!?？\\n]{0,12}(发[出送给到]|送[达出到]|约[了好])
   ^[^]*?\\b(has\\syour|on\\s(its|the)\\sway|(have|['’]ve|been|is)\\s(sent|invited))\\b`,
  "i",
)
const AGAIN = /[再又重]\s*(约|发|邀)|again/i

/**
 * The captain says yes to an invitation, in words and without a condition, question or doubt. Below any other reply it
 * waits for the member.
 */
export function agrees(reply = ""): boolean {
  const words = reply.replaceAll("*", "")
  const sent = AGAIN.test(words) ? undefined : HAS_SENT.exec(words)?.[0]
  const told = sent ?? words
  return (sent !== undefined || SAYS_YES.test(told)) && !DOUBTS.test(told.replace(MANNERS, ""))
}
