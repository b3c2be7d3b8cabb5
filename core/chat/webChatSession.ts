/*
 * Turns a member's conversation into one JSON record in a browser store and back. Saving trims to
 * the newest turns and writes; loading checks version, owner and shape, and deletes a record that
 * fails. Storage errors come back as false or null and are never thrown.
 */
import { isRecord, parseJson } from "../json"
import { validOwnerUserId } from "../stores/owner"
import type { ChatMessage } from "./messages"
import { writeNewestThatFit } from "./newestThatFit"

const WEB_CHAT_SESSION_MAX_MSGS = 40
const WEB_CHAT_SESSION_MAX_CHARS = 120_000

type BrowserStore = Pick<Storage, "getItem" | "setItem" | "removeItem">

const isMessage = (value: unknown): value is ChatMessage =>
  isRecord(value) &&
  typeof value.id === "string" &&
  typeof value.content === "string" &&
  (value.role === "user" || value.role === "assistant")

/**
 * Null means that there is nothing to keep, which saveText carries out as a removal.
 */
export function serializeWebChatSession(
  ownerUserId: string,
  messages: readonly ChatMessage[],
): string | null {
  if (!validOwnerUserId(ownerUserId) || messages.length === 0) return null
  // The count limit applies first, then the character limit, which covers the newest turns that
  // remain.
  return writeNewestThatFit(
    messages.slice(-WEB_CHAT_SESSION_MAX_MSGS),
    WEB_CHAT_SESSION_MAX_CHARS,
    (newest) => JSON.stringify({ v: 1, ownerUserId, messages: newest }),
  )
}

function parseWebChatSession(text: string | null, ownerUserId: string): ChatMessage[] | null {
  const record = parseJson(text)
  if (!validOwnerUserId(ownerUserId) || !isRecord(record)) return null
  if (record.v !== 1 || record.ownerUserId !== ownerUserId || !Array.isArray(record.messages)) return null
  // A malformed message is dropped by itself; the record counts as unusable only when none is
  // left.
  const messages = record.messages.filter(isMessage)
  return messages.length > 0 ? messages : null
}

export function loadWebChatSession(
  storage: BrowserStore,
  key: string,
  ownerUserId: string,
): ChatMessage[] | null {
  try {
    const text = storage.getItem(key)
    const messages = parseWebChatSession(text, ownerUserId)
    // Loading for one member therefore deletes another's record under the same key. An absent
    // record needs no removal.
    if (text !== null && !messages) storage.removeItem(key)
    return messages
  } catch {
    // The removal may fail too; saveText catches that, and its result is ignored.
    saveText(storage, key, null)
    return null
  }
}

/** False when the browser refuses to store anything. */
export function saveWebChatSession(
  storage: BrowserStore,
  key: string,
  ownerUserId: string,
  messages: readonly ChatMessage[],
): boolean {
  return saveText(storage, key, serializeWebChatSession(ownerUserId, messages))
}

function saveText(storage: BrowserStore, key: string, text: string | null): boolean {
  try {
    if (text === null) storage.removeItem(key)
    else storage.setItem(key, text)
    return true
  } catch {
    return false
  }
}
