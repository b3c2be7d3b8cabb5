/*
 * Stores one unsent form per member on the device, and reads, replaces or removes it. Loading,
 * saving and clearing all pass through one queue, so they take effect in the order they were
 * called. What is read is checked against the same picture schema as what is written, so a save
 * refuses pictures that a later load would reject.
 */
import * as v from "valibot"
import { cutText } from "@/core/cutText"
import { parseJson, readRecord } from "@/core/json"
import { createSerialQueue } from "@/core/serialQueue"
import { ASYNC_KEYS } from "@/core/stores/keys"
import { asyncStore } from "@/platform/asyncStore"
import { REFERRAL_KINDS, REFERRAL_LIMITS } from "../record/referral"
import { MAX_REFERRAL_IMAGE_BASE64_LENGTH, MAX_REFERRAL_IMAGES } from "../rules/imageUrls"

const VERSION = 1
const SHORTEST_IMAGE = 100

/**
 * Base64 comes in groups of four characters, so a text cut off in the middle usually fails the
 * length check: 100 passes, 101 does not. The pattern allows at most two `=` and only at the end.
 */
const DraftImageSchema = v.object({
  base64: v.pipe(
    v.string(),
    v.minLength(SHORTEST_IMAGE),
    v.maxLength(MAX_REFERRAL_IMAGE_BASE64_LENGTH),
    v.check((text) => text.length % 4 === 0),
    v.regex(/^[A-Za-z0-9+/]+={0,2}$/),
  ),
  mime: v.picklist(["image/jpeg", "image/png", "image/webp"]),
})

/**
 * The version, owner and time are stored beside these fields but are not listed, so the parsed
 * draft comes without them.
 */
const DraftSchema = v.object({
  kind: v.picklist(REFERRAL_KINDS),
  company: v.pipe(v.string(), v.maxLength(REFERRAL_LIMITS.company)),
  note: v.pipe(v.string(), v.maxLength(REFERRAL_LIMITS.note)),
  images: v.pipe(v.array(DraftImageSchema), v.maxLength(MAX_REFERRAL_IMAGES)),
})

/** The composer's unsent form. */
export type ReferralDraft = v.InferOutput<typeof DraftSchema>

/**
 * Encoding turns a colon within an id into `%3A`, so it can't be mistaken for the separator.
 */
const keyOf = (userId: string) => `${ASYNC_KEYS.referralDraft}:${encodeURIComponent(userId)}`

/** A slow save would otherwise end after the removal that followed it, and bring a posted draft back. */
const inOrder = createSerialQueue()

/** A draft is taken whole or not at all, and only by the member who wrote it. */
export function parseReferralDraft(text: string | null, userId: string): ReferralDraft | null {
  const stored = parseJson(text)
  // The owner is checked within the record as well as through its key, and a record with another
  // version is ignored instead of converted.
  const isOwn = v.is(v.object({ version: v.literal(VERSION), userId: v.literal(userId) }), stored)
  return (userId && isOwn && readRecord(DraftSchema, stored)) || null
}

export async function loadReferralDraft(userId: string): Promise<ReferralDraft | null> {
  if (!userId) return null
  return parseReferralDraft(await inOrder(() => asyncStore.getItem(keyOf(userId))), userId)
}

export async function saveReferralDraft(userId: string, draft: ReferralDraft): Promise<void> {
  // Without a member there is nowhere to keep the draft, so the call ends quietly and counts as a
  // success.
  if (!userId) return
  // Pictures are checked before the queue is entered, so a refused save leaves the earlier draft
  // in place.
  if (draft.images.length > MAX_REFERRAL_IMAGES) throw new Error("too many referral draft images")
  const images = readRecord(v.array(DraftImageSchema), draft.images)
  if (!images) throw new Error("invalid referral draft images")
  // Overlong words are shortened, whereas bad pictures make the save fail. The text is built
  // before waiting in the queue, so it holds the draft as it was at the call.
  const text = JSON.stringify({
    version: VERSION,
    userId,
    kind: draft.kind,
    company: cutText(draft.company, REFERRAL_LIMITS.company),
    note: cutText(draft.note, REFERRAL_LIMITS.note),
    images,
    updatedAt: Date.now(),
  })
  await inOrder(() => asyncStore.setItem(keyOf(userId), text))
}

export async function clearReferralDraft(userId: string): Promise<void> {
  if (userId) await inOrder(() => asyncStore.removeItem(keyOf(userId)))
}
