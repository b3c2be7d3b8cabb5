/*
 * Joins the two pool cards to the write layer and words their toasts. An idea goes through
 * `postOrQueue` and can wait for a connection, while a bounty is posted directly, so its failure
 * reaches the card at once.
 */
import * as v from "valibot"
import { refusalOf } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import type { MemberCard } from "@/core/queries/members"
import { type Bounty, type Idea, ideaRequest, postBounty } from "@/core/writes/poolPosts"
import { postOrQueue } from "@/core/writes/postOrQueue"
import type { WriteCall } from "@/ui/useWrite"

export const sendIdea = (idea: Idea<MemberCard>, call: WriteCall) =>
  postOrQueue({
    ...ideaRequest(idea, call),
    queueKey: "idea",
    label: `想法 · 投给 ${idea.people.length} 人 · ${cutText(idea.text, 20)}`,
  })

/**
 * Any answer without `replayed: true` counts as a fresh post, whatever its shape. A rejected post
 * isn't caught here.
 */
export async function sendBounty(bounty: Bounty<MemberCard>, call: WriteCall) {
  return { replayed: v.is(v.object({ replayed: v.literal(true) }), await postBounty(bounty, call)) }
}

export const poolToast = (text: string) => ({ text, href: "/(tabs)/inbox", ms: 2_600 }) as const

/** A profile that tells too little is refused with 403. Neither signing in again nor waiting helps, so the service's words stand. */
export const gateWordsOr = (error: unknown, otherwise: string): string =>
  refusalOf(error).gated ? failureText(error, otherwise) : otherwise
