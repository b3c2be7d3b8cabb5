import type { IntentKind } from "@/core/chat/intentKinds"
import { readAsking } from "@/core/sentences/asking"
import { CARD_KINDS } from "@/features/cards/cardKinds"
import { detectIntent } from "@/features/cards/detectIntent"
import { withOne } from "../findPeople"
import { FOR_A_BIO, FOR_CREDIT } from "../questions"
import type { Want } from "../standing"
import { othersIn, personMeant, type Reply, type Talk } from "../talk"
import { isEmptyWish, readWish } from "../wish"
import { aTable } from "./company"
import { LEADS } from "./leads"
import { opensCard } from "./opensCard"

const FOR_A_PARTNER = /[跟和]\s*\S|\bwith\b/i

/** "有没有好久没联系的人": they are the member's own. */
const LOST_TOUCH = /没(?:怎么)?(?:联系|见|聊|说话)|out of touch|lost touch/i

/** Whether the message asks for people whom he can look for, though its words call a card. */
function isSearch(intent: IntentKind, want: Want, talk: Talk): boolean {
  if (want === "none" || personMeant(talk) || (intent === "fate" && LOST_TOUCH.test(talk.question)))
    return false
  return !CARD_KINDS[intent].leadsToAnybody || !isEmptyWish(readWish(talk.question, talk.asker, talk.members))
}

/** "约周屿吃饭会不会太唐突" names somebody, but the app has no invitation for it that he could agree to. */
const isInvitation = (talk: Talk): boolean =>
  !personMeant(talk) || !!readAsking(talk.question, othersIn(talk))

/** The captain's words above the card that the app draws for this question; undefined where he has others. */
export function leadToCard(want: Want, talk: Talk): Reply | undefined {
  const { question, asker, language } = talk
  const intent = detectIntent(question, othersIn(talk))
  if (intent === "meetup") return aTable(talk)
  if (intent === null || intent === "match" || intent === "profile_build") return undefined
  // With somebody to play the captain begins at once.
  if (intent === "rehearsal" && FOR_A_PARTNER.test(question)) return undefined
  // The app's rule also holds for "我在做数据分析".
  if (intent === "credit" && !FOR_CREDIT.test(question)) return undefined
  // The app keeps the reply to this as the member's bio.
  if (FOR_A_BIO.test(question)) return undefined
  if (isSearch(intent, want, talk)) return undefined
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
