import * as v from "valibot"
import { patchAction, postAction } from "@/core/api/actions"
import { ApiError } from "@/core/api/errors"
import { readRecord } from "@/core/json"
import { filledText, looseNumber, orUndefined } from "@/core/queries/recordFields"
import type { HeldIdentity } from "@/core/session/session"
import { REFERRALS_PATH } from "../record/queries"
import { REFERRAL_STATUSES, type Referral, type ReferralKind, type ReferralStatus } from "../record/referral"

/** An answer that doesn't say `ok`, or lacks what was asked for, is thrown as the refusal that it is. */
function taken<Entries extends v.ObjectEntries>(answer: unknown, entries: Entries) {
  const record = v.is(v.object({ ok: v.literal(true) }), answer) && readRecord(v.object(entries), answer)
  if (!record) throw new ApiError("", 200, false, JSON.stringify(answer))
  return record
}

/** False for a company outside the directory: the post is saved, but only its owner sees it. */
const publiclyListed = v.fallback(v.boolean(), true)

type NewReferral = { kind: ReferralKind; company: string; note: string; clientRequestId: string }

export const postReferral = async (referral: NewReferral, identity: HeldIdentity) =>
  taken(await postAction(REFERRALS_PATH, referral, identity), { notified: looseNumber, publiclyListed })

export type PostedReferral = Awaited<ReturnType<typeof postReferral>>

/** While new pictures are paused, an edit can only take them all away. */
type ReferralEdit = { id: string; company: string; note: string; images?: [] }

export const editReferral = async (edit: ReferralEdit, identity: HeldIdentity) =>
  taken(await patchAction(REFERRALS_PATH, edit, identity), {
    publiclyListed,
    ownerOnly: orUndefined(v.boolean()),
  })

export type EditedReferral = Awaited<ReturnType<typeof editReferral>>

export type StatusChange = { id: string; status: ReferralStatus }

/** Answers with the status that the post has now. */
export async function changeReferralStatus(change: StatusChange): Promise<ReferralStatus> {
  const answer = await postAction("/api/referrals/status", change)
  return taken(answer, { status: v.fallback(v.picklist(REFERRAL_STATUSES), change.status) }).status
}

/** Answers with the id of the conversation. */
export async function reachPublisher({ id, userId }: Referral): Promise<string> {
  const answer = await postAction("/api/referrals/reach", { toUserId: userId, referralId: id })
  return taken(answer, { conversationId: filledText }).conversationId
}
