import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { refusalOf } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import type { MemberCard } from "@/core/queries/members"
import { postOrQueue } from "@/core/writes/postOrQueue"
import type { WriteCall } from "@/ui/useWrite"

export const POOL_TEXT_LIMIT = 2_000

export type Idea = { text: string; people: readonly MemberCard[] }
export type Bounty = Idea & { reward: number }

export function sendIdea({ text, people }: Idea, { requestId }: WriteCall) {
  const peerIds = people.map(({ id }) => id)
  return postOrQueue({
    queueKey: "idea",
    label: `想法 · 投给 ${peerIds.length} 人 · ${cutText(text, 20)}`,
    path: "/api/idea",
    body: { text, peerIds, clientRequestId: requestId(["idea", text, ...peerIds]) },
  })
}

export async function sendBounty({ text: question, people, reward }: Bounty, { requestId }: WriteCall) {
  const peerIds = people.map(({ id }) => id)
  const clientRequestId = requestId(["bounty", question, String(reward), ...peerIds])
  const answer = await postAction("/api/bounty", { question, peerIds, reward, clientRequestId })
  return { replayed: v.is(v.object({ replayed: v.literal(true) }), answer) }
}

export const poolToast = (text: string) => ({ text, href: "/(tabs)/inbox", ms: 2_600 }) as const

/** A profile that tells too little is refused with 403. Neither signing in again nor waiting helps, so the service's words stand. */
export const gateWordsOr = (error: unknown, otherwise: string): string =>
  refusalOf(error).gated ? failureText(error, otherwise) : otherwise
