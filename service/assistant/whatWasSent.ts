/*
 * Answers questions about invitations that have already gone out: whether somebody has replied,
 * what the letter said, whether a later change was sent, and how to tell people of one. Each
 * exported function takes the talk, tests the question against its patterns and returns undefined
 * when it has nothing to say. They all pick the invitations in question through sentBy, which
 * looks at the names in the question first and at the plan second. The wording stands in tables by
 * language, and a draft is compared with what was sent by writing it again from the earlier
 * exchanges.
 */
import { calledName } from "@/core/calledName"
import { readMessage } from "@/core/plan/readMessage"
import { HOUR_MS } from "@/core/shanghaiTime"
import { tellsItIsOff } from "@/features/cards/guidance/calledOffText"
import { type Exchange, planBefore } from "@/features/cards/planOfTalk"
import type { Texts } from "../members/member"
import { factAbout, IN_GENERAL } from "./aboutOne"
import { invitationsWith, namesOf, unansweredOf } from "./cards/logbook"
import { withAll } from "./findPeople"
import { exchangeOf, isChangedSince, peopleOf, sentFor } from "./followPlan"
import { portraitOf } from "./introducePeople"
import type { Language } from "./matchPeople"
import { namesInBold } from "./stillThere"
import { everyNamedIn, othersIn, type Reply, type Talk } from "./talk"
import { writtenTo } from "./whatIsWritten"

/**
 * Derived from what invitationsWith returns, so a change to its entries shows up here as a type
 * error.
 */
type Sent = ReturnType<typeof invitationsWith>[number]

const peopleSent = (talk: Talk) => new Set(unansweredOf(talk).map(({ person }) => person))

/** The last invitation to each of those whom a question names, or else the talk has invited. */
function sentBy(talk: Talk, asked: Exchange): Sent[] {
  // The plan counts only when the question names nobody; names in the question win over it.
  const plan = planBefore(asked, othersIn(talk))
  const all = everyNamedIn(talk.question, talk)
  // "既明那份"
  const named =
    all.length > 0
      ? all
      : othersIn(talk).filter(
          (one) => peopleSent(talk).has(one) && talk.question.includes(calledName(one.name)),
        )
  // "都撤干净了吧": who was called off is in no plan any more.
  const lately = invitationsWith(talk).filter(
    ({ fromUserId, createdAt }) => fromUserId === talk.asker.id && talk.now - createdAt < HOUR_MS,
  )
  // Keeps the first entry for each person: invitations to A, B and A within the hour give one for
  // A and one for B.
  if (named.length === 0 && /撤/.test(talk.question))
    return lately.filter((one, at) => lately.findIndex(({ person }) => person === one.person) === at)
  const meant = named.length > 0 ? named : peopleOf(plan)
  // Named people are looked up among everything the asker has sent, planned or not. Without names,
  // only what sentFor finds for the plan counts.
  const sent =
    named.length > 0
      ? invitationsWith(talk).filter(({ fromUserId }) => fromUserId === talk.asker.id)
      : sentFor(plan, talk)
  // Follows the order of the people meant and takes the first match for each. Somebody without an
  // invitation drops out, so the result can be shorter than the list of people, or empty.
  return meant.flatMap((one) => sent.find(({ person }) => person === one) ?? [])
}

/**
 * The lookbehind keeps out the member's own replies: "我回了吗" doesn't match, while "我问他回了没" does,
 * since a 他 or 她 stands between 我 and the verb.
 */
const ASKS_FOR_ANSWER =
  /((?<!我[^他她，,。]{0,4})(回|答应|同意|接受|看到|看见)|收到|理我|说(?=了)|知道(?:了|改|换|取消|时间|地点)[^，,。]*|消息|动静|回音|信儿?|回复|撤回|撤|发(?:[出过]?去)?)(我|的|消息|邀请|干净|好|完|[复信话音])*[了过]?([了没吗]|没有|了吧)[？?！!]*$|(?<!我[^他她，,。]{0,4})(还|怎么|一直|是不是)(都|还|又)?[没不](回|理|答|看|吭|有?动静)|(来不来|(?<!会)来吗|怎么说|什么情况|啥情况)[？?！!]*$|谁(答应|回|接受)|有没有(回|答应|消息|看)|还?算数|[没无](消息|信儿?(?!心)|动静)|\b(any (reply|answer|news)|did (?:(?:it|that) go|(?:he|she|they) (?:get|see))|has (?:it|that) (?:gone|been sent)|(he|she|they) (answer|reply|replied|seen)|still (on|happening|valid))/i
/** "要是他不来呢" */
const FEARS_A_NO =
  /[他她们](说|可能)*(也|都|又)?(不|没法)(能|想)?[来去]了?(怎么办)?|来不了|(要是|如果|万一|\bif\b).*([没不][^，,。]{0,3}[来去回空理]|拒|取消|\bno\b|declin|can['’]?t)/i
const SUPPOSES = /要是|如果|万一|会不会|\bif\b/i

/**
 * The order here is the order of the sentences in a reply, whatever the order of the invitations.
 * A status that isn't listed is passed over in silence.
 */
const ANSWERS: [status: string, Record<keyof Texts, (names: string) => string>][] = [
  ["accept", { zh: (names) => `${names}答应了。`, en: (names) => `${names} said yes. ` }],
  ["decline", { zh: (names) => `${names}这次婉拒了。`, en: (names) => `${names} declined this time. ` }],
  [
    "recalled",
    { zh: (names) => `给${names}的撤回了。`, en: (names) => `The one to ${names} is taken back. ` },
  ],
  [
    "pending",
    {
      zh: (names) => `${names}还没有回。有了回音，收件箱里看得到。`,
      en: (names) => `No answer from ${names} yet. Your inbox will show it.`,
    },
  ],
]

const ASKS_WHAT =
  /约(的|了|在)[^，,。]{0,8}(几点|哪天|周几|几号|什么时候|啥时候|哪儿|哪里)|(邀请|发的)[^，,。]{0,4}(几点|哪天|几号|什么时候)|[那这]一?[份封条][^，,。]{0,12}看|[写发][的了成](什么|啥)|\bshow me\b.*\b(draft|letter|text|it)\b|\bwhen did i (ask|invite)/i

/** "阮青那份改了没有" */
const ASKS_IF_CHANGED = /改(?:好|过来?)?了(?:没有?|[吗么])|\b(?:has|have|did) .{1,30}\bchanged?\b.*\?/i

/** "他回了没", "约的是几点来着": of invitations that have gone out. */
export function tellOfSent(talk: Talk): Reply | undefined {
  const { question, language } = talk
  const asksForAnswer = ASKS_FOR_ANSWER.test(question) && !SUPPOSES.test(question)
  // A supposition isn't a question about an answer: "要是他还没回呢" matches ASKS_FOR_ANSWER through
  // "还没回", but 要是 cancels it, and with no other pattern matching the question is left alone.
  if (!asksForAnswer && !ASKS_WHAT.test(question) && !ASKS_IF_CHANGED.test(question)) return undefined
  const sent = sentBy(talk, exchangeOf(talk))
  if (sent.length === 0) return undefined
  const [first] = sent
  // If the card holds no change, this falls through, and the sent words are quoted as they stand.
  if (!asksForAnswer && ASKS_IF_CHANGED.test(question) && first && cardHoldsChange(talk, first))
    return { text: STILL_THE_LAST[language](first.person.name, first.message) }
  if (!asksForAnswer)
    return { text: sent.map(({ person, message }) => `给${person.name}的：「${message}」`).join("\n\n") }
  // Asked about taking back when nothing was taken back, there is no answer to give from here. The
  // list isn't empty at this point, so `every` can't pass for want of entries.
  if (/撤/.test(question) && sent.every(({ status }) => status !== "recalled")) return undefined
  const [last] = sent
  if (last && tellsItIsOff(last.message))
    return { text: HAS_BEEN_TOLD[language](last.person.name, last.message) }
  // Must come before the line below, which would say that it has gone out while the changed words
  // still wait on the card.
  if (last && HAVE_IT.test(question) && cardHoldsChange(talk, last))
    return { text: STILL_THE_LAST[language](last.person.name, last.message) }
  // "发过去了吗" gets the confirmation and then the state of the answers; "他回了没" gets the answers
  // alone.
  return { text: (HAVE_IT.test(question) ? GONE_OUT[language] : "") + tellAnswers(sent, language) }
}

/** "现在发过去了吗", "那她知道改到周五了吗" */
const HAVE_IT =
  /发(?:[出过送]|了)|收到|看[到见]|知道|说了|\b(?:sent|gone out|go out|g[eo]t (?:it|that)|know|seen?)\b/i
/**
 * This and the wording below are read only when tellOfSent runs, after the module has loaded, so
 * they may stand beneath it.
 */
const HAS_BEEN_TOLD = {
  zh: (name: string, message: string) => `说了，${name}收到的是「${message}」`,
  en: (name: string, message: string) => `Yes, ${name} has read "${message}"`,
}
const GONE_OUT: Texts = { zh: "发过去了。", en: "It has gone out. " }
const STILL_THE_LAST = {
  zh: (name: string, message: string) =>
    `改过的还没有发，${name}手里还是「${message}」。改好的在下面，你按了才发。`,
  en: (name: string, message: string) =>
    `The change hasn't gone out: ${name} still has "${message}". It is below, and goes out once you press send.`,
}

/** Whether something has been changed since they got that. */
function cardHoldsChange(talk: Talk, { person }: Sent): boolean {
  // Takes the first earlier exchange as the latest and the rest as its history. The present
  // question stays out, so that asking about a change isn't itself read as one.
  const [last, ...askedBefore] = exchangeOf(talk).askedBefore ?? []
  // Without an earlier exchange there is no draft that could differ.
  if (!last) return false
  return isChangedSince(writtenTo(person, { ...last, askedBefore }, othersIn(talk), talk.now), [person], talk)
}

const tellAnswers = (sent: readonly Sent[], language: Language): string =>
  ANSWERS.flatMap(([status, says]) => {
    // Names are gathered per status, so two who accepted share one sentence. A status that nobody
    // has gives an empty text and adds nothing.
    const names = namesOf(sent.filter((one) => one.status === status))
    return names ? says[language](names) : []
  })
    .join("")
    .trim()

/** "他不来怎么办" */
const IF_NOT: Texts = {
  zh: "真不来，就换个日子，或者换一位，到时候说一声，我来写。",
  en: "Then it is another day, or somebody else: tell me, and I write it.",
}
const CANT_TELL: Texts = { zh: "这个我答不准。", en: "That I can't tell. " }

/** Who has an invitation already isn't introduced anew: what is asked gets a line. */
export function tellAboutInvited({ text, people }: Reply, talk: Talk): Reply | undefined {
  // Works on a reply that is already made, and returns undefined when that reply should stand.
  const { question, language, members } = talk
  const shown = members.filter(({ id }) => people?.items.some((one) => one.id === id))
  const [person] = shown
  const sent = sentBy(talk, exchangeOf(talk)).filter((one) => shown.includes(one.person))
  const isIntroduction = !!person && text.startsWith(portraitOf(person, language))
  // Everybody shown must have an invitation: with three shown and two invited, the introduction
  // stays. Questions in general terms keep it too.
  if (!isIntroduction || sent.length < shown.length || IN_GENERAL.test(question)) return undefined
  // Comes before the facts, because a worry about a refusal needs a way out and not a detail about
  // the person.
  if (FEARS_A_NO.test(question)) return { text: IF_NOT[language] }
  // The fact is about the first person shown only, while the answers cover all of them.
  return { text: (factAbout(person, question) ?? CANT_TELL)[language] + tellAnswers(sent, language) }
}

const ASKS_HOW =
  /(怎么|咋|如何|要不要|该不该)[^，,。]{0,3}(告诉|通知|[跟和对][^，,。]{1,4}(说|讲|解释|开口))|\bhow (do|should) i tell/i
const IT_IS_BELOW: Record<keyof Texts, (names: string) => string> = {
  zh: (names) => `好的，约${names}。话写在下面了，按下发送才算数。`,
  en: (names) => `Sure, I'll invite ${names}. The words are below, and go out once you press send.`,
}
const WHAT_TO_TELL: Texts = {
  zh: "是改时间，还是不约了？说一声，我把给 TA 的话写好。",
  en: "Is it another time, or shall we call it off? Tell me, and I will write it for them.",
}

/** "票没了，跟晚晴说声抱歉吧": for what, the member doesn't say. */
const APOLOGY = /抱歉|对不起|不好意思|道个?歉|\bsorry\b|\bapologi[sz]e/i
export function asksWhatFor(talk: Talk): Reply | undefined {
  const { question, now, language } = talk
  const { pieces } = readMessage(question, now, othersIn(talk))
  // More than a bare apology is any piece with another label, or a sentence with over four
  // characters left once the apology is cut. "跟他道个歉" leaves "跟他", two characters, and so still
  // needs the reason.
  const saysMore = pieces.some(
    ({ label, text }) => label !== "sentence" || text.replace(APOLOGY, "").length > 4,
  )
  if (!APOLOGY.test(question) || saysMore || sentBy(talk, exchangeOf(talk)).length === 0) return undefined
  return { text: WHAT_TO_TELL[language] }
}

/** "那怎么跟他说", once something has gone out: what was changed since stands on the card. */
export function tellHowToTellThem(talk: Talk): Reply | undefined {
  if (!ASKS_HOW.test(talk.question)) return undefined
  const asked = exchangeOf(talk)
  // Those who declined or whose invitation was taken back have nothing to be told of a change.
  const sent = sentBy(talk, asked).filter(({ status }) => status === "pending" || status === "accept")
  const [last, ...askedBefore] = asked.askedBefore ?? []
  const [first] = sent
  if (!first || !last) return undefined
  const people = sent.map(({ person }) => person)
  // Writes the first person's letter again from the exchanges before this question. If it equals
  // the sent one word for word, nothing was changed, and the member is asked what to tell.
  const written = writtenTo(first.person, { ...last, askedBefore }, othersIn(talk), talk.now)
  if (written === first.message) return { text: WHAT_TO_TELL[talk.language] }
  // Everybody with an open or accepted invitation goes along, though only the first letter was
  // compared.
  return withAll(people, IT_IS_BELOW[talk.language](namesInBold(people, talk.language)), talk)
}
