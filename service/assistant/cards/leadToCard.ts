import { readAsking } from "@/core/sentences/asking"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { callsOff, detectIntent } from "@/features/cards/detectIntent"
import { isMeantFor, lockOn } from "@/features/cards/locks/locks"
import { type Member, portraitPct, type Texts } from "../../members/member"
import { withOne } from "../findPeople"
import { FOR_A_BIO, FOR_ANYBODY, FOR_COMPANY, FOR_CREDIT } from "../questions"
import { othersIn, personMeant, type Reply, type Talk, type Turn } from "../talk"
import { isEmptyWish, readWish } from "../wish"
import { LEADS } from "./leads"

const FOR_A_PARTNER = /[跟和]\s*\S|\bwith\b/i

/** "Somebody who does this", as against a named person or nobody at all. */
const isSearch = (talk: Talk) =>
  FOR_COMPANY.test(talk.question) &&
  !personMeant(talk) &&
  (!isEmptyWish(readWish(talk.question, talk.asker, talk.members)) || FOR_ANYBODY.test(talk.question))

/** Whether the app answers a question with a card of its own that this member gets open. */
export function opensCard(question: string, asker: Member): boolean {
  const intent = detectIntent(question)
  if (intent === null || intent === "match" || intent === "profile_build") return false
  return isMeantFor(intent, asker.kind) && !lockOn(intent, asker.kind, portraitPct(asker))
}

/** He can't see whether the card has sent the invitation already. */
const CALLED_OFF: Texts = {
  zh: `好，停在这儿。邀请要是已经发出，${RETRACT_SECONDS} 秒内可以在收件箱撤回。`,
  en: `All right. If the invitation has gone out already, your inbox can take it back for ${RETRACT_SECONDS} seconds.`,
}

/** Whether the talk ends in an invitation, or in one that was called off already. */
function isAboutInvitation(turns: Turn[]): boolean {
  const at = turns.findLastIndex(({ role }) => role === "user")
  const asked = turns[at]?.content ?? ""
  return detectIntent(asked) === "direct_meetup" || (callsOff(asked) && isAboutInvitation(turns.slice(0, at)))
}

/** "约周屿吃饭会不会太唐突" names somebody, but the app has no invitation for it that he could agree to. */
const isInvitation = (talk: Talk): boolean =>
  !personMeant(talk) || !!readAsking(talk.question, othersIn(talk))

/** The captain's words above the card that the app draws for this question; undefined where he has others. */
export function leadToCard(talk: Talk): Reply | undefined {
  const { question, asker, language, turns } = talk
  if (callsOff(question) && isAboutInvitation(turns)) return { text: CALLED_OFF[language] }
  const intent = detectIntent(question, othersIn(talk))
  if (intent === null || intent === "match" || intent === "profile_build") return undefined
  // With somebody to play the captain begins at once.
  if (intent === "rehearsal" && FOR_A_PARTNER.test(question)) return undefined
  // The app's rule also holds for "我在做数据分析".
  if (intent === "credit" && !FOR_CREDIT.test(question)) return undefined
  // The app keeps the reply to this as the member's bio.
  if (FOR_A_BIO.test(question)) return undefined
  if (intent !== "meetup" && isSearch(talk)) return undefined
  if (intent === "direct_meetup" && !isInvitation(talk)) return undefined

  const { says, toCard = "", en } = LEADS[intent]
  if (language === "en") return en ? { text: typeof en === "string" ? en : en(talk) } : undefined
  const said = typeof says === "string" ? says : says(talk)
  if (typeof said !== "string") return said
  // The app may learn only from the people of the reply that the question names somebody.
  const invitee = detectIntent(question) === "match" ? personMeant(talk) : undefined
  if (invitee) return withOne(invitee, said, talk)
  const gap = said.includes("\n") ? "\n\n" : ""
  return { text: toCard && opensCard(question, asker) ? said + gap + toCard : said }
}
