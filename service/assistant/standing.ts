import { wantsSomebody } from "@/core/plan/howMany"
import { readMessage } from "@/core/plan/readMessage"
import { readAsking } from "@/core/sentences/asking"
import { asksAbout } from "@/core/sentences/asksAbout"
import { hasPronoun } from "@/core/sentences/people"
import { detectIntent } from "@/features/cards/detectIntent"
import { takesBack } from "@/features/cards/directMeetup/agrees"
import type { Member } from "../members/member"
import { opensCard } from "./cards/opensCard"
import { lastShown } from "./cards/shownPeople"
import { asksForCard } from "./profileTalk"
import { sayNext, wayOnAfter } from "./sayings"
import type { Situation } from "./situation"
import { everyNamedIn, othersIn, pointedAt, type Standing, type Turn } from "./talk"
import { topicsIn } from "./topics"
import type { FIRST_WISHES, LATER_WISHES } from "./wants/kinds"
import { firstWishOf, laterWishOf } from "./wants/wants"
import { withCommas } from "./wish"

/** What a member wants with a message, by where the talk stands. */
export type Want = (typeof FIRST_WISHES)[number] | Exclude<(typeof LATER_WISHES)[number], "ask" | "chat">

/** "算了，还是喝咖啡吧": what counts is what follows. */
const TAKEN_BACK = /^(算了|不对|等等|等一下|never ?mind|wait)[\s，,。.…]+(?=.{3})/i

/** "快问ta哪天能来" */
const ASKS_THEM = /(问|约|喊|叫|请|联系)(一?下|问)?\s?(ta|他|她)(?!们)/i

/** It speaks of those who were shown, or of what was asked for. */
const GOES_ON =
  /这个|这方面|这一?[行块]|那我|里[面头]|其中|他们|她们|你(说|觉得|看|挑)|\b(them|these|this)\b/i

/** "第二个", "the second one" */
const A_BARE_PLACE = /^.{0,4}$|^the \w+( one)?$/i

/** "换个北京的", "有没有别人", "who actually knows it" */
const ASKS_FOR_SOMEBODY =
  /^(?!.*(介绍|怎么?样)).*(换|谁|别[人的]|有没?有|还有|\b(who|any(one|body)|some(one|body))\b)/i

/** "Mia lives in Singapore though. Who knows the old streets?", "他在上海吧？换个北京的": at last nobody is named. */
export function asksForSomebodyElse(text: string, people: Pick<Situation, "members" | "asker">): boolean {
  const [last = "", ...before] = withCommas(text)
    .split(/[，,。.！!？?；;\n]+/)
    .filter((part) => part.trim())
    .reverse()
  return (
    before.length > 0 &&
    ASKS_FOR_SOMEBODY.test(last) &&
    !hasPronoun(last) &&
    everyNamedIn(last, people).length === 0
  )
}

/** "顾思源不是读博的吗，约他吧" */
const endsInInvitation = (text: string): boolean =>
  /[吗呢?？][，,。\s]*[那就你先帮我]*(约|问|请|叫)一?下?([他她]|ta)(吧|一?下|[，,。])/i.test(text)

/** "投资那位什么来头" */
const ASKS_WHO = /(什么|啥|哪里?)(来头|背景|人|来路)|what['’]s (his|her|their) story/i

/** Cards by the names that the app gives them. */
const NAMES_CARD =
  /悬赏|想法池|漂流瓶|擦肩|缘分|摆渡者|徽章|胶囊|快照|周报|简报|主理人|彩排|秘书|悄悄话|口味题|反对意见|装睡|晚宴/

export function wantOf(text: string, standing: Standing, people: Pick<Situation, "members" | "asker">): Want {
  const { below, person } = standing
  const said = text.replace(TAKEN_BACK, "")
  const card = detectIntent(said)
  // Their first line has a card of its own, too.
  if (card === "opener" || (card && NAMES_CARD.test(said))) return "none"
  if (!below || below === "card") {
    // "就跟第一个聊聊" goes back to who was shown, and "第二个" alone is on the card.
    const speaksOfThem =
      (person && hasPronoun(said)) || (!A_BARE_PLACE.test(said) && pointedAt(said, standing))
    const isForHer = speaksOfThem && laterWishOf(said, "people") === "settle"
    if (isForHer) return "settle"
    if (card === "meetup") return wantsSomebody(said) ? "company" : "table"
    const wish = firstWishOf(said)
    // "有没有人想一起吃火锅啊馋死了"
    if (wish === "none" && card === "idea" && /有没有人/.test(said)) return "company"
    if (wish === "table" && wantsSomebody(said)) return "company"
    // "Invite 周屿 for dinner" is for two.
    return wish === "table" && detectIntent(said, othersIn(people)) === "direct_meetup" ? "none" : wish
  }
  const speaksOfSomebody = hasPronoun(said) || pointedAt(said, standing)
  const isAbout =
    asksAbout(said, othersIn(people)) || (below === "people" && ASKS_WHO.test(said) && speaksOfSomebody)
  if (below === "people" && (speaksOfSomebody || isAbout) && asksForSomebodyElse(said, people)) return "other"
  if (isAbout) return below === "people" && endsInInvitation(said) ? "settle" : "about"
  const later = laterWishOf(said, below)
  if (later === "about" && below === "people" && asksForSomebodyElse(said, people)) return "other"
  const want =
    later === "off" && readMessage(text, 0, othersIn(people)).turn !== "off"
      ? below === "people"
        ? "ask"
        : "chat"
      : later
  if (want === "narrow" && below === "people" && card === "meetup")
    return wantsSomebody(said) ? "company" : "table"
  // "那就喊 TA 去吃粉" asks somebody out, whatever else it says.
  const asksSomebody = () =>
    below !== "table" && (ASKS_THEM.test(said) || !!readAsking(said, othersIn(people))?.isForSomebody)
  // "Ask 阮青", of whom he has shown her alone
  if (want === "other" && everyNamedIn(said, people).some((one) => one === person) && asksSomebody())
    return asksForSomebodyElse(said, people) ? want : "settle"
  if (want === "settle" || want === "about" || want === "narrow" || want === "other") return want
  if (asksSomebody()) return "settle"
  if (want === "chat") return pointedAt(said, standing) ? "about" : "none"
  if (want !== "ask") return want
  const wish = firstWishOf(said)
  // "no thanks"
  if (wish === "none" && later === "off" && topicsIn(said).length === 0) return "none"
  // "有做这个的校友吗", "那我该找谁"
  if (wish === "none" || GOES_ON.test(said)) return "narrow"
  return wish === "table" && wantsSomebody(said) ? "company" : wish
}

const NOWHERE: Standing = { wished: [], shown: [], list: [] }

/** The card that a question has raised, where it is one that picks its people by itself. */
function pickingCardOf(text: string): "fate" | "near_miss" | undefined {
  // The button of another card, which hands on the one with the switch.
  if (text.startsWith("帮我开启位置漂流")) return "near_miss"
  const intent = detectIntent(text)
  return intent === "fate" || intent === "near_miss" ? intent : undefined
}

/** After a message of the member's. */
function afterQuestion(before: Standing, text: string, situation: Situation): Standing {
  const { community, asker, members } = situation
  const picking = pickingCardOf(text)
  if (picking) {
    const personId = lastShown(community, asker.id, picking)
    const person = members.find(({ id }) => id === personId)
    return { ...NOWHERE, below: "card", wished: [text], person, isCardEmpty: !person }
  }
  const want = wantOf(text, before, situation)
  const wished = [...before.wished, text]
  if (want === "table") return { ...NOWHERE, below: "table", wished: [text] }
  if (want === "people" || want === "company") return { ...NOWHERE, below: "people", wished: [text] }
  if (want === "narrow" || want === "plan") return { ...before, wished }
  // Who asks for another kind of people goes on from whom they have seen.
  if (want === "other")
    return { ...before, wished: topicsIn(text).length ? [text] : wished, person: undefined }
  const [named] = everyNamedIn(text, situation)
  const person = named ?? pointedAt(text, before) ?? before.person
  const isCard = want === "none" && opensCard(text, asker)
  return { ...before, person, ...(isCard && { below: "card", wished: [text], isCardEmpty: false }) }
}

/** How he begins where a table lies below, and where somebody's invitation does. */
const A_TABLE = /^(好的，)?这一桌|^(sure, )?this table/i
const AN_INVITATION = /^好的，(约|写给)\*\*|^sure, i'll (invite|write to) \*\*/i
/** People who have a line of their own. */
const IN_LINES = /(^|\n)\*\*/

/** Whom a reply names; of those who share a name the one whom it describes, or who was shown before. */
function peopleIn(text: string, before: Standing, situation: Situation): Member[] {
  const named = everyNamedIn(text, situation)
  const isMeant = (one: Member) =>
    text.includes(one.portrait.zh) || text.includes(one.portrait.en) || before.shown.includes(one)
  return named.filter((one) => {
    const sharing = named.filter(({ name }) => name === one.name)
    return one === (sharing.find(isMeant) ?? sharing[0])
  })
}

/** What the member says next answers this. */
const isOpenQuestion = (reply: string): boolean =>
  asksForCard(reply) || !!(sayNext(reply) ?? wayOnAfter(reply))

/** After a reply of the captain's. */
function afterReply(before: Standing, text: string, situation: Situation): Standing {
  if (isOpenQuestion(text) || takesBack(text)) return { ...before, below: undefined }
  const people = peopleIn(text, before, situation)
  const [person, another] = people
  if (!person) return before
  const isShown = IN_LINES.test(text) ? "people" : before.below
  const below = A_TABLE.test(text) ? "table" : AN_INVITATION.test(text) ? "draft" : isShown
  const shown = [...new Set([...before.shown, ...people])]
  if (another) return { ...before, below, shown, list: people, person: undefined }
  return { ...before, below, shown, list: before.list.includes(person) ? before.list : people, person }
}

/** Where a talk stands after its turns. */
export const standingAfter = (turns: readonly Turn[], situation: Situation): Standing =>
  turns.reduce(
    (standing, { role, content }) =>
      (role === "user" ? afterQuestion : afterReply)(standing, content, situation),
    NOWHERE,
  )
