/*
 * Runs the store against an in-memory secure store, with a fixed clock passed into each save and
 * load. The tests look both at what a load returns and at which keys are left behind, since a
 * refused conversation must also be removed. Some of them replace a method of the fake store to
 * imitate a write or deletion that fails, hangs or does nothing.
 */
import type { ChatMessage } from "./messages"
import { chunkNativeChatSession } from "./nativeChatSession"
import { createNativeChatSessionStore } from "./nativeChatSessionStore"

const NOW = 1_800_000_000_000
const WEEK_MS = 604_800_000
const MANIFEST = "kq_chat_session_v1_native_meta"
const chunk = (index: number) => `kq_chat_session_v1_native_chunk_${index}`

function openStore() {
  const items = new Map<string, string>()
  // A missing key reads as null, by which the store recognises a lost piece. Tests may swap these
  // methods later, because the store looks them up on this object at each call.
  const secureStore = {
    getItemAsync: async (key: string) => items.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(key, value),
    deleteItemAsync: async (key: string) => void items.delete(key),
  }
  return { items, secureStore, store: createNativeChatSessionStore(secureStore) }
}

const turn = (id: number, content = `turn ${id}`): ChatMessage => ({
  id: String(id),
  role: id % 2 ? "user" : "assistant",
  content,
})
const turns = (count: number, content?: string) =>
  Array.from({ length: count }, (_, index) => turn(index + 1, content))

test("keeps the last 16 turns without those that failed", async () => {
  const { store } = openStore()
  const messages = turns(20).map((message) =>
    message.id === "10" ? { ...message, failed: true as const } : message,
  )
  expect(await store.save("lin", messages, NOW)).toBe(true)
  const kept = await store.load("lin", NOW)
  // The last 16 turns are taken before the failed one is removed, so 10 leaves a gap and turn 4
  // doesn't move up: 15 remain.
  expect(kept?.map(({ id }) => Number(id))).toEqual([5, 6, 7, 8, 9, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20])
})

test("drops the oldest turns of a conversation that is too long, and a turn that is", async () => {
  const { items, store } = openStore()
  await store.save("lin", [turn(1), ...turns(6, "好".repeat(4_000)), turn(8, "x".repeat(4_001))], NOW)
  // The last turn is over 4,000 characters and falls out. Four turns of 4,000 would fill the
  // 16,000 with no room for the JSON around them, so three stay.
  expect((await store.load("lin", NOW))?.map(({ id }) => id)).toEqual(["4", "5", "6"])
  expect(Math.max(...[...items.values()].map(({ length }) => length))).toBe(400)

  // JSON writes each of these characters as two, so either turn takes 8,000 and both together
  // exceed the limit.
  expect(await store.save("lin", [turn(1, "\n".repeat(4_000)), turn(2, '"'.repeat(4_000))], NOW)).toBe(true)
  expect((await store.load("lin", NOW))?.length).toBe(1)
})

// Both time limits are inclusive.
test.each<[string, { owner?: string; now?: number; lose?: number; found: boolean }]>([
  ["a week old", { now: NOW + WEEK_MS, found: true }],
  ["a millisecond older", { now: NOW + WEEK_MS + 1, found: false }],
  ["60 s ahead of the clock", { now: NOW - 60_000, found: true }],
  ["a millisecond further ahead", { now: NOW - 60_001, found: false }],
  ["of another member", { owner: "wang", found: false }],
  ["that lacks a piece", { lose: 2, found: false }],
])("a conversation %s", async (_name, { owner = "lin", now = NOW, lose, found }) => {
  const { items, store } = openStore()
  await store.save("lin", turns(5, "好".repeat(300)), NOW)
  if (lose !== undefined) items.delete(chunk(lose))
  // A refused owner id finds nothing but must also delete nothing, unlike a valid id that doesn't
  // match.
  expect(await store.load("", now)).toBeNull()
  expect(items.size).toBeGreaterThan(4)
  expect((await store.load(owner, now)) !== null).toBe(found)
  // A load that finds nothing usable also wipes every key.
  expect(items.size > 0).toBe(found)
})

test("pieces are never cut inside a character", () => {
  expect(chunkNativeChatSession("🧭".repeat(250)).map(({ length }) => length)).toEqual([400, 100])
  // The first character shifts the pairs: 1 + 199 × 2 = 399, and one more emoji would make 401.
  // The other 51 give 102.
  expect(chunkNativeChatSession(`a${"🧭".repeat(250)}`).map(({ length }) => length)).toEqual([399, 102])
})

test("a shorter conversation leaves nothing of a longer one, and an empty one leaves nothing at all", async () => {
  const { items, store } = openStore()
  await store.save("lin", turns(5, "好".repeat(300)), NOW)
  await store.save("lin", turns(1), NOW)
  // Chunk 0 comes first because the manifest is written after the chunks, and a `Map` keeps a
  // key's place when it is overwritten.
  expect([...items.keys()]).toEqual([chunk(0), MANIFEST])
  expect(await store.save("lin", [], NOW)).toBe(true)
  expect(items.size).toBe(0)
})

test("operations run in the order in which they were asked for", async () => {
  const { store } = openStore()
  // Nothing is awaited here, so only the store's own queue keeps the order.
  void store.save("lin", turns(3), NOW)
  void store.clear()
  const cleared = store.load("lin", NOW)
  void store.clear()
  void store.save("lin", turns(2), NOW)
  expect(await cleared).toBeNull()
  expect(await store.load("lin", NOW)).toEqual(turns(2))
})

test("a save that fails or is cut short shows nobody the words of another member", async () => {
  const { items, secureStore, store } = openStore()
  await store.save("lin", turns(2, "ours"), NOW)
  const write = secureStore.setItemAsync
  // The manifest's write never settles, as if the app had ended between the chunks and the
  // manifest.
  secureStore.setItemAsync = async (key, value) =>
    key === MANIFEST ? new Promise(() => {}) : write(key, value)
  void store.save("wang", turns(2, "mine"), NOW)
  // Lets the pending promise steps run, so that the chunk is written before it is looked at.
  await new Promise(setImmediate)
  expect(items.get(chunk(0))).toContain("mine")
  // A new store is needed, as the queue of the first still waits for the hanging save. Lin's
  // manifest was deleted before the first chunk was overwritten, so nothing passes Wang's words
  // off as Lin's.
  expect(await createNativeChatSessionStore(secureStore).load("lin", NOW)).toBeNull()

  secureStore.setItemAsync = () => Promise.reject(new Error("no space"))
  expect(await createNativeChatSessionStore(secureStore).save("wang", turns(2), NOW)).toBe(false)
  expect(items.size).toBe(0)
})

test("an account's end is reported only when everything is gone", async () => {
  const { secureStore, store } = openStore()
  await store.save("lin", turns(2), NOW)
  const remove = secureStore.deleteItemAsync
  // This deletion reports success but leaves the chunk, which only reading the keys back can
  // reveal.
  secureStore.deleteItemAsync = async (key) => (key === chunk(0) ? undefined : remove(key))
  expect(await store.clearForAccountDeletion()).toBe(false)
  secureStore.deleteItemAsync = remove
  expect(await store.clearForAccountDeletion()).toBe(true)
})
