import type { Person } from "@/core/sentences/names"
import { namedIn } from "@/core/sentences/people"
import { phrases } from "../intent/intentRules"

/** Words that would else be taken for a doubt. */
const MANNERS = /没问题|没事|不客气|不错|不见不散|别客气|no problem|not at all/gi

const YES =
  "好[的嘞呀啊哒咧吧]?|行[吧啊]?|当然(?:可以)?|可以(?![约发帮替给])|没问题|没事|ok|okay|sure|yes|yep|certainly|absolutely|of course|all right|no problem"
const PAUSE = "(?:$|[\\s，,。.！!~～…])"
const BEGINNING = `^[^\\p{L}\\p{N}]*(?:(?:${YES}|收到|明白|嗯+|got it)${PAUSE}*)`
/** "约周屿喝咖啡", but not "约周屿的邀请写好了" or "约周屿更合适". */
const INVITING = `(?:约|发|邀请)[^，,。.！!?？\\n的是很挺更需]{0,20}${PAUSE}`
const I_DO = "(?:我[来去]?|(?:这就|马上|现在就)[来去]?|[帮替给为]你)+"
const I_INVITE = "(?:i['’]ll|i will|let me|i['’]m)(?: now)? invit"

/** A yes whose sentence ends there, or goes on with the inviting. */
const SAYS_YES = new RegExp(
  [
    `^[^\\p{L}\\p{N}]*(?:${YES})(?:$|[。.！!~～…\\n])`,
    `${BEGINNING}+(?=[约发])${INVITING}`,
    `${BEGINNING}*${I_DO}${INVITING}`,
    `${BEGINNING}*${I_INVITE}`,
  ].join("|"),
  "iu",
)

const DOUBTS = phrases(
  `[?？] [不没别勿无] [还尚]未 未[必能] 但 可是 只是 除非 如果 要是 的话 抱歉 遗憾 先 等 暂 缓 哪 [吗嘛呢] 还是 改 再[说约想看发] 可以[帮替把发] 能[帮替把发]
   [约发见]过 昨天 上次 上周 之前 以前 请[你问先在到去选点说确] 草稿 草拟 起草 拟 确认 点头 告诉 建议 满意 按钮 稍后 写 卡片 [点按](一?下|击)?(发送|发出) 由你 出差 休假 请假 [很太正]忙
   需要 准备 生成 整理 检查 核对 过目 看一?[看眼遍下] 下面 下方 以下 如下 右下 内容 文案 版本 [挑选填点]一 就行 即可 就好 一旦 发我 给我 提醒 (^|[^帮替给为])你[来定选挑发约自]
   \\b(not?|never|cannot|[a-z]+n['’]t|but|however|though|although|unless|if|once|before|first|until|would|could|can|may|might)\\b
   \\b(sorry|unfortunately|unable|away|busy|already|yesterday|which|when|what|draft(ed)?|confirm|ready|below|press|tap|please|tell\\sme|let\\sme\\sknow)\\b
   \\b(here|card|review|check|look|edit|send|need|needs)\\b`,
  "i",
)
/** Behind a yes this is the text of one, which somebody is to read. */
const AN_INVITATION = /邀请|邀约|invitation/i

/** The beginning of a reply that ends in telling that the invitation is on its way; more may follow. */
const HAS_SENT = phrases(
  `^[^]*?(邀请|邀约)[^，,。.！!?？\\n]{0,8}(已经?(发[出送]|送[出达])|发[出送]?(出?去|过去)?了(?![吗么没])|送[出达]了(?![吗么没])|在路上)
   ^[^]*?已经?[帮替给向][^，,。.！!?？\\n]{0,12}(发[出送](?!前|后)|发给[^，,。.！!?？\\n的]{1,8}了|送[达出]|约[了好])
   ^[^]*?\\b(has\\syour|on\\s(its|the)\\sway|(have|['’]ve|been|is)\\s(sent|invited))\\b`,
  "i",
)
/** "再约一次": whoever says so may invite somebody who has an invitation already. */
export const AGAIN = /[再又重]\s*(约|发|邀)|again/i

/**
 * The captain says yes to an invitation, in words and without a condition, question or doubt. Below any other reply it
 * waits for the member.
 */
export function agrees(reply = ""): boolean {
  const words = reply.replaceAll("*", "")
  const sent = AGAIN.test(words) ? undefined : HAS_SENT.exec(words)?.[0]
  if (sent) return !DOUBTS.test(sent.replace(MANNERS, ""))
  const yes = SAYS_YES.exec(words)?.[0]
  if (yes === undefined || DOUBTS.test(words.replace(MANNERS, ""))) return false
  return !AN_INVITATION.test(words.slice(yes.length))
}

/** "好的，约…", "好，那我帮你约…", "Sure, I'll invite…": what follows in the same clause. */
const SETTLES = new RegExp(
  `(?:${BEGINNING}+(?:那|就)*(?:${I_DO})?|${BEGINNING}*${I_DO})(?:约|邀请|写给)([^，,。！!？?\\n]*)|${BEGINNING}*(?:${I_INVITE}(?:e|ing)|i['’]ll write to)([^,.!?\\n]*)`,
  "iu",
)
const inviting = (reply = "") => SETTLES.exec(reply.replaceAll("*", ""))

/** Whether a reply may say yes to somebody, once it is known who that is. */
export const settles = (reply?: string): boolean => inviting(reply) !== null

/**
 * The one to whom a reply says yes, whatever the question's words were, with whoever shares the name. Their invitation is
 * drafted, and never sent by it.
 */
export function settledOn<P extends Person>(reply: string | undefined, members: readonly P[]): P[] {
  const [, inChinese, inEnglish] = inviting(reply) ?? []
  const named = namedIn(inChinese ?? inEnglish, members)
  return named.every(({ name }) => name === named[0]?.name) ? named : []
}

/** "好，我写给周屿": what the member wants said is their whole letter. */
export const writesTo = (reply?: string): boolean => /写给|write to/i.test(inviting(reply)?.[0] ?? "")

/** How a reply speaks of a table that it sets. */
const SETS_TABLE =
  /^[^\p{L}\p{N}]*((好[的嘞呀啊]?|行|可以|没问题|sure|ok(ay)?|all right)[\s，,。.！!～~]*)?(就?这一?桌|this table)/iu
export const setsTable = (reply: string): boolean => SETS_TABLE.test(reply)

/** How a reply speaks of what is to be taken back, or of which they are to be told that it is off. */
const TAKES_BACK = /发出去的在下面|按「告诉 TA」|What has gone out is below|press "Tell them"/
/** How it speaks of a change that the member gives up: what has gone out holds. */
const STAYS_AS_SENT = /手里还是原来那份|\bnothing changes for\b/
export const dropsChange = (reply = ""): boolean => STAYS_AS_SENT.test(reply)
/** How it speaks of an invitation that was called off and is to stand after all. */
const STANDS_AGAIN = /的照旧，不撤|\bkeeps it as it is\b/
export const standsAgain = (reply = ""): boolean => STANDS_AGAIN.test(reply)
export const takesBack = (reply = ""): boolean => TAKES_BACK.test(reply)
