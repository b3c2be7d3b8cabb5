/*
 * Reads unchecked values into turns, people blocks and single people, and bounds the length of
 * their texts and lists. The schemas are nested: a turn holds matches, these hold people, and
 * people hold reasons. Fields with a fallback absorb their own damage, while damage in a required
 * field makes its whole record undefined.
 */
import * as v from "valibot"
import { isRecord, readRecord } from "../json"
import { clampPercent } from "../numbers"
import { orNull, orUndefined } from "../queries/recordFields"
import { INTENT_KINDS } from "./intentKinds"
import type { ChatMatches, ChatMessage, MatchItem } from "./messages"

// What of a turn is fit to be kept on the device.

export const NATIVE_CHAT_SESSION_MAX_MESSAGE_CHARS = 4_000

/**
 * Refuses a longer text rather than cutting it; the length counts UTF-16 units.
 */
const text = (maxLength: number) => v.pipe(v.string(), v.maxLength(maxLength))
/**
 * A text of 321 units becomes empty, not shortened.
 */
const textOrEmpty = v.fallback(text(320), "")

/** The first entries that fit the schema; the others fall out one by one. */
const firstFitting = <Entry>(schema: v.GenericSchema<unknown, Entry>, atMost: number) =>
  v.pipe(
    v.array(v.unknown()),
    v.transform((entries) =>
      entries
        .map((entry) => readRecord(schema, entry))
        .filter((entry) => entry !== undefined)
        .slice(0, atMost),
    ),
  )

const reasonSchema = v.object({
  kind: v.picklist(["hit", "complement", "behavior", "context"]),
  text: text(320),
})

/**
 * Without a valid id, name and initials a person is dropped; the other fields fall back.
 */
const matchItemSchema = v.object({
  id: text(256),
  name: text(160),
  initials: text(16),
  avatarUrl: orNull(text(2_048)),
  school: textOrEmpty,
  grade: textOrEmpty,
  company: textOrEmpty,
  role: textOrEmpty,
  tags: v.fallback(firstFitting(text(120), 12), []),
  score: v.fallback(
    v.pipe(
      v.number(),
      v.finite(),
      v.transform((score) => clampPercent(score)),
    ),
    0,
  ),
  reasons: v.fallback(firstFitting(reasonSchema, 8), []),
})

const matchesSchema = v.object({
  demandLabel: v.nullable(text(320)),
  weak: v.boolean(),
  items: firstFitting(matchItemSchema, 10),
})

/**
 * Only id, role and content can sink a turn.
 */
const messageSchema = v.object({
  id: v.pipe(text(256), v.nonEmpty()),
  role: v.picklist(["user", "assistant"]),
  content: v.pipe(text(NATIVE_CHAT_SESSION_MAX_MESSAGE_CHARS), v.nonEmpty()),
  intent: orUndefined(v.picklist(INTENT_KINDS)),
  query: orUndefined(text(2_000)),
  matches: orUndefined(matchesSchema),
  personId: orUndefined(text(256)),
  interrupted: orUndefined(v.literal(true)),
})

export const sanitizeMatchItem = (value: unknown): MatchItem | undefined => readRecord(matchItemSchema, value)

export const sanitizeMatches = (value: unknown): ChatMatches | undefined => readRecord(matchesSchema, value)

export function sanitizeNativeMessage(value: unknown): ChatMessage | undefined {
  // Must be asked before the schema runs: `v.object` strips the unknown key `failed`, and the
  // error text would then be kept as an ordinary answer.
  const isFailed = isRecord(value) && Boolean(value.failed)
  return isFailed ? undefined : readRecord(messageSchema, value)
}
