import * as v from "valibot"
import { secureStore } from "@/platform/secureStore"
import type { SecureStore } from "@/platform/types"
import { parseJson, readRecord } from "../json"
import { finiteFigure } from "../queries/recordFields"
import { createSerialQueue } from "../serialQueue"
import { SECURE_KEYS } from "../stores/keys"
import { validOwnerUserId } from "../stores/owner"
import type { ChatMessage } from "./messages"
import {
  chunkNativeChatSession,
  isWithinKeepingTime,
  parseNativeChatSession,
  serializeNativeChatSession,
} from "./nativeChatSession"

/** Says whose conversation the chunks hold, and how many count. */
const MANIFEST_KEY = `${SECURE_KEYS.transcript}_meta`
const chunkKey = (index: number) => `${SECURE_KEYS.transcript}_chunk_${index}`
const CHUNK_KEYS = Array.from({ length: 43 }, (_, index) => chunkKey(index))
const ALL_KEYS = [MANIFEST_KEY, ...CHUNK_KEYS]

const manifestSchema = v.object({
  v: v.literal(1),
  ownerUserId: v.custom<string>(validOwnerUserId),
  savedAt: finiteFigure,
  chunks: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(CHUNK_KEYS.length)),
})

/** Keeps the phone's conversation in the secure store, whose values must be short. Operations run one by one. */
export function createNativeChatSessionStore(store: SecureStore) {
  const inTurn = createSerialQueue()

  /** True when every key was deleted; one that fails does not spare the others. */
  async function deleteKeys(keys: readonly string[]): Promise<boolean> {
    const outcomes = await Promise.allSettled(keys.map(async (key) => store.deleteItemAsync(key)))
    return outcomes.every(({ status }) => status === "fulfilled")
  }

  const readAll = (keys: readonly string[]) => Promise.all(keys.map((key) => store.getItemAsync(key)))

  const readManifest = async () =>
    readRecord(manifestSchema, parseJson(await store.getItemAsync(MANIFEST_KEY)))

  async function readConversation(ownerUserId: string, now: number): Promise<ChatMessage[] | null> {
    const manifest = await readManifest()
    if (manifest?.ownerUserId !== ownerUserId || !isWithinKeepingTime(manifest.savedAt, now)) return null
    const pieces = await readAll(CHUNK_KEYS.slice(0, manifest.chunks))
    return pieces.includes(null) ? null : parseNativeChatSession(pieces.join(""), now)
  }

  async function writeConversation(ownerUserId: string, text: string, savedAt: number): Promise<void> {
    const previous = await readManifest()
    // Another member's manifest goes first: a save that is cut short would leave these words under that name.
    if (previous?.ownerUserId !== ownerUserId) await store.deleteItemAsync(MANIFEST_KEY)
    const pieces = chunkNativeChatSession(text)
    for (const [index, piece] of pieces.entries()) await store.setItemAsync(chunkKey(index), piece)
    const manifest = { v: 1, ownerUserId, savedAt, chunks: pieces.length }
    await store.setItemAsync(MANIFEST_KEY, JSON.stringify(manifest))
    await deleteKeys(CHUNK_KEYS.slice(pieces.length, previous?.chunks ?? 0))
  }

  return {
    /** Whatever can't be trusted, or belongs to somebody else, is removed. */
    load: (ownerUserId: string, now = Date.now()): Promise<ChatMessage[] | null> =>
      inTurn(async () => {
        if (!validOwnerUserId(ownerUserId)) return null
        try {
          const messages = await readConversation(ownerUserId, now)
          if (!messages) await deleteKeys(ALL_KEYS)
          return messages
        } catch {
          return null
        }
      }),

    /** True when the store now holds the conversation or, where nothing of it can be kept, nothing. */
    save: (ownerUserId: string, messages: readonly ChatMessage[], savedAt = Date.now()): Promise<boolean> =>
      inTurn(async () => {
        if (!validOwnerUserId(ownerUserId)) return false
        try {
          const text = serializeNativeChatSession(messages, savedAt)
          if (text === null) await deleteKeys(ALL_KEYS)
          else await writeConversation(ownerUserId, text, savedAt)
          return true
        } catch {
          await deleteKeys(ALL_KEYS)
          return false
        }
      }),

    clear: (): Promise<void> =>
      inTurn(async () => {
        await deleteKeys(ALL_KEYS)
      }),

    clearForAccountDeletion: (): Promise<boolean> =>
      inTurn(async () => {
        if (!(await deleteKeys(ALL_KEYS))) return false
        const left = await readAll(ALL_KEYS).catch(() => [undefined])
        return left.every((value) => value === null)
      }),
  }
}

export const nativeChatSessionStore = createNativeChatSessionStore(secureStore)
