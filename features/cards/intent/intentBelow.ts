import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMessage } from "@/core/chat/messages"
import { readPeople } from "@/core/chat/suggestedPeople"
import { calledOff } from "@/core/plan/calledOff"
import { wantsJustOne } from "@/core/plan/forTwo"
import { readMessage } from "@/core/plan/readMessage"
import { readAsking } from "@/core/sentences/asking"
import { heard } from "@/core/sentences/heard"
import type { Person } from "@/core/sentences/names"
import { hasPronoun, meantIn, nameInvited, placeIn } from "@/core/sentences/people"
import type { OwnerUserId } from "@/core/stores/owner"
import { sentNotes } from "@/features/invitations/sentNotes"
import type { AskedBefore } from "../askedBefore"
import { CARD_KINDS } from "../cardKinds"
import { detectIntent, namesItsCard, turnsOnNames, withPlainAsking } from "../detectIntent"
import { setsTable, settledOn, settles, takesBack } from "../directMeetup/agrees"
import { sentFrom } from "../directMeetup/attempts"
import { goneOutBefore } from "../goneOut"
import { changesIn, isAtSent, planBefore, planOfTalk, turnedDownIn, undoes } from "../planOfTalk"

const A_RATING = /信用|靠谱|口碑|评|打分|分数|[几少]分|credit/i

/** "我在做数据分析" tells the captain what he has just asked, though it holds the 我 and the 分 of "我能打几分". */
const answersQuestion = (reply: ChatMessage | undefined, text: string): boolean =>
  /[?？]/.test(reply?.content ?? "") && !A_RATING.test(text)

/** A question with what tells its card: the reply above it, and all who could be named in it by then. */
type Question = {
  text: string
  above: ChatMessage | undefined
  owner: OwnerUserId
  members: readonly Person[] | undefined
  /** The questions above, the last one first. */
  askedBefore?: readonly AskedBefore[]
}

/** What the talk has sent, and still stands. */
const sentBefore = ({ owner, above, askedBefore }: Question) => [
  ...sentFrom(owner, above?.id),
  ...goneOutBefore(sentNotes(owner), above, askedBefore),
]

/**
 * The same as `detectIntent`, but that an answer about the member's own work brings no rating, and "写错了，撤回来改一下" leaves what
 * has gone out to the captain.
 */
function intentOf({ text, above, members, askedBefore }: Question): IntentKind | null {
  const intent = detectIntent(text, members)
  if (intent === "regret" && /改|换|重/.test(text) && askedBefore?.some(({ hasGoneOut }) => hasGoneOut))
    return null
  return intent === "credit" && answersQuestion(above, text) ? "profile_build" : intent
}

type Reply = Pick<ChatMessage, "content" | "matches" | "personId">

const FOR_COMPANY = /搭子|一起|找(个|人|位)|想认识|求|缺/

/**
 * Whether a name may decide on the card of a question, or of the reply that it has by now. A plain "约周屿" is an invitation
 * whoever is aboard, and doesn't wait for a long directory.
 */
export function cardTurnsOnNames(text: string, { content, matches }: Reply): boolean {
  if (turnsOnNames(text)) return true
  const intent = detectIntent(text)
  if (intent !== "direct_meetup") return settles(content) || (intent === "intro" && !!matches)
  const isOpen = !!matches && !readAsking(text, readPeople(matches))?.isForSomebody
  return isOpen && nameInvited(text) !== ""
}

/**
 * The card of a message that changes what stands there, whatever the reply says: a changed draft is drawn anew, and one that was
 * called off isn't. Undefined where nothing stands there, or nothing of it is changed.
 */
function cardOfPlan(
  question: Question,
  { matches, content }: Reply,
  members: readonly Person[],
  intent: IntentKind | null,
): IntentKind | undefined {
  const { text, askedBefore } = question
  const asked = { query: text, askedAt: Date.now(), askedBefore, reply: content, matches }
  const before = planBefore(asked, members)
  const isRecalled = undoes(text) || readMessage(text, asked.askedAt, members).turn === "on"
  if (before.people.length === 0 || before.state === "none") return undefined
  if (before.state === "off" && !isRecalled) return undefined
  const after = planOfTalk(asked, members)
  if (after.isCalledOff) return undefined
  // "就一个人，不要组局" looks for them, and "找个学搭子" begins something else.
  if (after.state === "none") return before.isTable && wantsJustOne(text) ? "match" : undefined
  if (after.state === "off" || after.people.length === 0) return "match"
  const isChanged = after.isTable !== before.isTable || changesIn(before, after).length > 0
  // "这个只跟你说", "刚才那封呢": the drafts stand there still.
  const isOpen = after.state === "open"
  const isRepeated =
    (isOpen && isRecalled) ||
    (((isOpen && !matches) || settles(content)) &&
      after.people.every(([one]) => one && content.includes(`**${one.name}**`)))
  // What has changed since they got theirs can be sent until it is.
  const isAtIt = !intent || intent === "match" || intent === "direct_meetup"
  const isKnown = (id: string) => after.people.flat().some((one) => one.id === id)
  const isUntold =
    after.isUntold && isAtIt && (!matches || readPeople(matches).every(({ id }) => isKnown(id)))
  return isChanged || isRepeated || isUntold ? (after.isTable ? "meetup" : "direct_meetup") : undefined
}

/** "脚崴了，不去了", once invitations have gone out: whatever is replied, it leads to taking them back. */
function callsOffSent(question: Question): boolean {
  const { text, above, askedBefore, members = [] } = question
  const sent = sentBefore(question)
  const message = readMessage(text, Date.now(), members)
  // "取消", below what is to be taken back already
  if (above?.intent === "regret" && message.turn === "off") return true
  if (sent.length === 0) return false
  const before = planBefore({ query: text, askedAt: Date.now(), askedBefore }, members)
  const shown = above?.matches ? readPeople(above.matches) : []
  return calledOff(message, sent, !isAtSent(before, sent, shown)).length > 0
}

/** "苏晚晴给我发了邀请" asks for nothing. */
const INVITED_ME = /给我发[了来过]?[^，,。]{0,3}邀请|(?:邀请|约)[了过]我|\binvited me\b/i

/** The card that a reply gets, also anew once it has brought people or said yes to somebody. */
export function intentBelow(asked: Question, { matches, personId, content }: Reply): IntentKind | undefined {
  if (takesBack(content) || callsOffSent(asked)) return "regret"
  if (personId) return intentOf(asked) ?? (matches && "match")
  // The service shows whom the question names, and its directory may still be on its way.
  const shown = matches ? readPeople(matches) : []
  const known = asked.members ?? []
  const members = [...known, ...shown.filter(({ id }) => !known.some((one) => one.id === id))]
  const question = { ...asked, text: withPlainAsking(heard(asked.text, members), members) }
  const { text } = question
  if (INVITED_ME.test(text) && settledOn(content, members).length === 0) return matches && "match"
  const intent = intentOf({ ...question, members })
  // "撤回来改成周日" has changed the draft.
  const kind = intent && intent !== "regret" ? CARD_KINDS[intent] : {}
  const isNamed = meantIn(text, members).length > 0
  // "看看我收到的想法", below a table
  const isOther = !!intent && !["match", "direct_meetup", "meetup", "regret"].includes(intent)
  if (isOther && !matches && !isNamed && !setsTable(content) && settledOn(content, members).length === 0)
    return intent
  if (!isNamed || !kind.isOfItsOwn) {
    const planned = namesItsCard(text)
      ? undefined
      : cardOfPlan(question, { matches, content }, members, intent)
    if (planned) return planned
    if (settledOn(content, members).length > 0) return "direct_meetup"
    if (setsTable(content)) return "meetup"
  }
  if (!matches) return intent ?? undefined
  const asking = readAsking(text, members)
  // "约个会弹吉他的人", "想找人教我弹吉他": whoever that is, the reply shows them.
  const isDescribed = asking?.invited.length === 0 && shown.length > 0 && !hasPronoun(text)
  // "约第三个", of two: the reply has agreed to nobody.
  const refused = turnedDownIn(text, members)
  const isRefusal = refused.length > 0 && !!asking?.invited.flat().every((one) => refused.includes(one))
  // "周屿我认识，换一个": the reply names others, and so does its card.
  const isPassedOver =
    shown.length > 0 &&
    !!asking?.invited.length &&
    asking.invited
      .flat()
      .every(({ id, name }) => !content.includes(name) && !shown.some((one) => one.id === id))
  const isForNobody =
    kind.isForSomebody &&
    (!asking?.isForSomebody ||
      isDescribed ||
      isRefusal ||
      isPassedOver ||
      (!isNamed && placeIn(text) !== undefined)) &&
    (intent === "direct_meetup" || !isNamed)
  const isByChance =
    kind.isCalledByChance && (FOR_COMPANY.test(text) || !!question.above?.matches?.items.length)
  const card = isForNobody || (isByChance && !isNamed) ? "match" : (intent ?? "match")
  // "他一般多久回": who has an invitation of this talk needs no card that offers one.
  const sent = sentBefore(question)
  const haveAll = shown.length > 0 && shown.every(({ name }) => sent.some(({ toName }) => toName === name))
  return card === "match" && haveAll && (isNamed || hasPronoun(text)) ? undefined : card
}
