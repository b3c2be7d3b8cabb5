import { calledName } from "@/core/calledName"
import type { IntentKind } from "@/core/chat/intentKinds"
import { asksForOthers } from "@/core/plan/howMany"
import { readAsking } from "@/core/sentences/asking"
import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { meantIn } from "@/core/sentences/people"
import { is, isDoing, isTime } from "@/core/sentences/wordKinds"
import { CARD_KINDS } from "./cardKinds"
import { INTENT_RULES, SMALL_TALK } from "./intent/intentRules"

const CALLED_OFF =
  /^(那|还是|先|就|等等|等一下|我|[\s,，])*((算了|取消|不[用要]|[不别]要?想?再?[约发叫喊请]|never ?mind|cancel|stop|don['’]?t (send|invite))(给?([她他]|ta)|him|her|了|吧|啦|啊|谢谢|it|that|please|[\s,，。.!！~～])*)+$/i

/** "算了", "先别发", "别约周屿了": said below an invitation to those `invited`, it is to be taken back. */
export function callsOff(text: string, invited: readonly string[] = []): boolean {
  const names = invited.flatMap((name) => [name, calledName(name)]).filter((name) => name.length > 1)
  return CALLED_OFF.test(names.reduce((said, name) => said.replaceAll(name, "ta"), text))
}

/** "不是复盘", "不拼桌了", "别给我写悄悄话"; but not "是不是该复盘了", "特别想看徽章", "不用报名的讲座". */
const REFUSED =
  /((?<![是要想用该])不(是|要|想|打算|(用|必|需要?)(?!.{1,4}(?<![我你他她])的))|(?<![特级分性告区])别(?!人|的)|甭|没(说|想(?!到)|打算)|无需|\b(not|no need|don['’]?t|without|never)\b)[^，,。.！!？?；;：:\s]{0,6}$|(?<![是要想用该])不$/i

/** "漂流瓶就算了吧", "悬赏不用了" */
const REFUSED_BEHIND = /^就?(算了|不用|不要|不必|免了)[了吧啦]*(?:$|[，,。.！!？?；;\s])/

/** Whether the text says what calls a card, and doesn't refuse it. */
const calls = (says: RegExp, text: string): boolean =>
  [...text.matchAll(new RegExp(says, `${says.flags}g`))].some(
    ({ 0: said, index }) =>
      !REFUSED.test(text.slice(0, index)) && !REFUSED_BEHIND.test(text.slice(index + said.length)),
  )

const ruleFor = (text: string) =>
  INTENT_RULES.find(({ says, unless }) => calls(says, text) && !unless?.test(text))

const keepsItsWords = (rule: ReturnType<typeof ruleFor>): boolean =>
  !!rule && !rule.yieldsToNames && !!CARD_KINDS[rule.kind].keepsItsWords

/** Whether a name may decide on the card: "帮我约周屿周五打球" invites, "帮我约个时间" is the secretary's. */
export const turnsOnNames = (text: string): boolean => {
  return !keepsItsWords(ruleFor(text)) && cut(text, []).some((word) => is(word, "ask", "with", "question"))
}

/** An invitation in place of the card that the words call by themselves waits for a press. */
export const callsAnotherCard = (text: string): boolean =>
  ![undefined, "direct_meetup"].includes(ruleFor(text)?.kind)

/** "悬赏：…", "投进想法池：…": a matter of its own, wherever the talk stands. */
export const namesItsCard = (text: string): boolean =>
  callsAnotherCard(/^[^，。！？\n]{1,12}(?=[:：])/.exec(text)?.[0] ?? "")

/**
 * What a member is after with a message; null for small talk. Asking one of `members` for a meetup goes before the single
 * words that call a card: "约陈一听讲座" is no question about lectures. Only where no time is named, it is the secretary's.
 */
export function detectIntent(text: string, members: readonly Person[] = []): IntentKind | null {
  if (text === "" || SMALL_TALK.test(text.trim())) return null
  const rule = ruleFor(text)
  const called = rule?.kind
  if (members.length === 0 || keepsItsWords(rule)) return called ?? "match"
  const asking = readAsking(text, members)
  const isInvitation =
    asking?.isForSomebody &&
    (!called ||
      rule?.yieldsToNames ||
      asking.ownWords.some((word) => isTime(word) || (called !== "secretary" && isDoing(word))))
  if (!isInvitation) return called ?? "match"
  const names = asking.invited.flatMap(([one]) => (one ? calledName(one.name) : []))
  // "组个火锅局，叫上周屿和许念安", "周日爬山，周屿去，再找两个人"
  const isTable =
    (called === "meetup" && names.length > 1) || (names.length > 0 && asksForOthers(text, names))
  return isTable ? "meetup" : "direct_meetup"
}

/** "周屿可以，帮我约他": who has somebody in mind gets a letter to them, and not the secretary's three times. */
export const withPlainAsking = (text: string, members: readonly Person[]): string =>
  detectIntent(text, members) === "secretary" && meantIn(text, members).length > 0
    ? text.replace(/[帮替]我(?=约)/, "")
    : text
