import * as v from "valibot"
import { parseJson, readRecord } from "../json"
import { DAY_MS } from "../shanghaiTime"
import { sanitizeNativeMessage } from "./keptMessage"
import type { ChatMessage } from "./messages"
import { writeNewestThatFit } from "./newestThatFit"

const NATIVE_CHAT_SESSION_MAX_MSGS = 16
const NATIVE_CHAT_SESSION_MAX_CHARS = 16_000
const NATIVE_CHAT_SESSION_TTL_MS = 7 * DAY_MS
const NATIVE_CHAT_SESSION_CHUNK_CODE_UNITS = 400

/** The phone's clock may have been set back a little since the save. */
const CLOCK_TOLERANCE_MS = 60_000

const payloadSchema = v.object({ v: v.literal(1), savedAt: v.number(), messages: v.array(v.unknown()) })

export function isWithinKeepingTime(savedAt: number, now: number): boolean {
  const age = now - savedAt
  return age >= -CLOCK_TOLERANCE_MS && age <= NATIVE_CHAT_SESSION_TTL_MS
}

const keepNewest = (messages: readonly unknown[]): ChatMessage[] =>
  messages
    .slice(-NATIVE_CHAT_SESSION_MAX_MSGS)
    .map(sanitizeNativeMessage)
    .filter((message) => message !== undefined)

/** The conversation as a text, or null when nothing of it can be kept. */
export function serializeNativeChatSession(messages: readonly ChatMessage[], savedAt: number): string | null {
  const kept = keepNewest(messages)
  if (!Number.isFinite(savedAt) || savedAt <= 0 || kept.length === 0) return null
  const text = writeNewestThatFit(kept, NATIVE_CHAT_SESSION_MAX_CHARS, (newest) =>
    JSON.stringify({ v: 1, savedAt, messages: newest }),
  )
  return text.length <= NATIVE_CHAT_SESSION_MAX_CHARS ? text : null
}

export function parseNativeChatSession(text: string, now: number): ChatMessage[] | null {
  if (text.length > NATIVE_CHAT_SESSION_MAX_CHARS) return null
  const payload = readRecord(payloadSchema, parseJson(text))
  if (!payload || !isWithinKeepingTime(payload.savedAt, now)) return null
  const messages = keepNewest(payload.messages)
  return messages.length > 0 ? messages : null
}

/** Cuts a text into pieces that the secure store takes, never in the middle of a character. */
export function chunkNativeChatSession(text: string): string[] {
  const pieces: string[] = []
  let piece = ""
  for (const character of text) {
    if (piece.length + character.length > NATIVE_CHAT_SESSION_CHUNK_CODE_UNITS) {
      pieces.push(piece)
      piece = ""
    }
    piece += character
  }
  if (piece) pieces.push(piece)
  return pieces
}
