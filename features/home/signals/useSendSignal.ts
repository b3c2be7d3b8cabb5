/*
 * Sends a signal and reports how it went. A run is first checked against the form's gate; then a
 * bottle is cast directly, while an idea or a bounty is matched to members and posted to them. The
 * answer becomes a SentSignal, which feeds either the open sheet's receipt or a toast. Failures
 * are turned into words in one place, with the service's own text kept for Chinese.
 */
import * as v from "valibot"
import { ApiError } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { counted } from "@/core/numbers"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import { matchMembers } from "@/core/queries/chartMatch"
import { allPoolItems } from "@/core/queries/poolItems"
import { looseText, optionalNumber } from "@/core/queries/recordFields"
import { postBounty, postIdea } from "@/core/writes/poolPosts"
import { bottleInboxQuery, castBottle } from "@/features/letters/bottleLetters"
import { getLocale, useOwnTexts } from "@/ui/texts/locale"
import { type SentForm, useWrite, type WriteCall } from "@/ui/useWrite"
import { SIGNAL_FORMS, type SignalForm } from "./signalForms"

const MOST_PEERS = 5
const TOAST_MS = 2_400

/**
 * The bottle's hint comes from the service and is shown in Chinese, with a fallback when it is
 * empty; the English text leaves it out.
 */
const TEXTS = {
  gated: {
    idea: [
      (gate: number, pct: number) => `画像 ≥ ${gate}% 才能投想法池（当前 ${pct}%）· 让接收方知道你是真人`,
      (gate: number, pct: number) =>
        `Profile ≥ ${gate}% required for the idea pool (currently ${pct}%) · recipients need to know you are real`,
    ],
    bounty: [
      (gate: number, pct: number) => `画像 ≥ ${gate}% 才能发悬赏（当前 ${pct}%）`,
      (gate: number, pct: number) => `Profile ≥ ${gate}% required for a bounty (currently ${pct}%)`,
    ],
  },
  bottle: [(hint: string) => hint || "投出了 · 等回应", (_hint: string) => "Sent · waiting for a reply"],
  idea: [
    (count: number) => `想法已撒给 ${count} 位船员`,
    (count: number) => `Idea sent to ${counted(count, "person", "people")}`,
  ],
  bounty: [
    (count: number) => `悬赏已发 · ${count} 人收到`,
    (count: number) => `Bounty sent · ${count} recipients`,
  ],
  nobody: ["暂时没找到合适的船员 · 试着换句话", "No suitable people found yet · try rephrasing"],
  refused: ["投不出去 · 再试一次", "Could not send · try again"],
  failed: ["发出失败 · 再试一次", "Could not send · try again"],
} as const

export type Signal = { form: SignalForm; text: string; reward: number }

/**
 * The form tells the two shapes apart: a bottle has a hint and no peers, the others a count and
 * initials.
 */
export type SentSignal =
  { form: "bottle"; hint: string } | { form: "idea" | "bounty"; count: number; initials: string[] }

const ReceiptSchema = v.object({ hint: looseText, delivered: optionalNumber })

/**
 * A class of its own, so that failed can tell an empty match from a failed request.
 */
class NobodyMatched extends Error {}

/** The service finds a bottle's reader itself; the others are matched first, anew for each attempt. */
async function sendSignal({ form, text, reward }: Signal, call: WriteCall): Promise<SentSignal> {
  if (form === "bottle") return { form, hint: v.parse(ReceiptSchema, await castBottle(text, call)).hint }

  // The first five are kept in the order the matching gave them; seven matches lose the last two.
  const peers = (await matchMembers(text)).slice(0, MOST_PEERS)
  // Thrown before anything is posted, so an empty match leaves nothing behind.
  if (peers.length === 0) throw new NobodyMatched()
  const post = form === "idea" ? postIdea : postBounty
  const cast = { text, people: peers, reward }
  const answer = await post(cast, call)
  // Only a missing count falls back to the number of peers. With five peers, an answer without
  // delivered gives 5, and one with 0 stays 0.
  const count = v.parse(ReceiptSchema, answer).delivered ?? peers.length
  return { form, count, initials: peers.map(({ initials }) => initials) }
}

type SignalOptions = {
  pct: number | undefined
  unsent: SentForm
  onSent: (sent: SentSignal) => void
}

/** `onSent` runs only while the sheet that asked is open; after that, any result is a toast. */
export function useSendSignal({ pct, unsent, onSent }: SignalOptions) {
  const t = useOwnTexts(TEXTS)
  return useWrite({
    form: unsent,
    send: sendSignal,
    // A bottle shows up among the bottle letters, the others in the pool of their own form, so
    // that is the list to refresh.
    refreshes: ({ form }) => [form === "bottle" ? bottleInboxQuery() : allPoolItems(form)],
    onDone: ({ form }) => armWebPushNudge(form),
    done: (sent) =>
      sent.form === "bottle"
        ? { text: t.bottle(sent.hint), ms: TOAST_MS, href: "/bottle" }
        : { text: t[sent.form](sent.count), ms: TOAST_MS, href: "/(tabs)/inbox" },
    onDoneHere: onSent,
    // Returning a text stops the send, returning undefined lets it go. An idea at 29 with a gate
    // of 30 is stopped and at 30 it passes; an unknown percentage passes too.
    check({ form }) {
      const { gatePct } = SIGNAL_FORMS[form]
      return form !== "bottle" && pct !== undefined && pct < gatePct ? t.gated[form](gatePct, pct) : undefined
    },
    failed(error, { form }) {
      // Comes first, since rewording helps here, whereas the general texts just ask to try again.
      if (error instanceof NobodyMatched) return t.nobody
      // A bottle can be turned down in an answer whose HTTP status is 200. Such a refusal has its
      // own Chinese wording, while a 429 and the like use the general one.
      const isRefusedBottle = form === "bottle" && error instanceof ApiError && error.statusCode === 200
      const usual = isRefusedBottle ? t.refused : t.failed
      // The service's own words are Chinese.
      return getLocale() === "zh" ? failureText(error, usual) : usual
    },
    showsFailure: "inline",
  })
}
