/*
 * Checks how the browser keeps a conversation, through the transcript and the serializer beneath
 * it, with a Map standing in for localStorage. The exported transcript is shared by the tests and
 * remembers the ids it has shown, while the storage is emptied before each test.
 */
import type { ChatMessage } from "./messages"
import { chatTranscript, createWebTranscript } from "./transcript.web"
import { serializeWebChatSession } from "./webChatSession"

const KEY = "kq_chat_session_v1_web"
const items = new Map<string, string>()
const storage = {
  getItem: (key: string) => items.get(key) ?? null,
  setItem: (key: string, value: string) => void items.set(key, value),
  removeItem: (key: string) => void items.delete(key),
}

beforeEach(() => {
  items.clear()
  Object.assign(globalThis, { localStorage: storage })
})

const turns = (count: number, content = "好"): ChatMessage[] =>
  Array.from({ length: count }, (_, index) => ({ id: String(index + 1), role: "user", content }))

test("the browser keeps a member's last turns, without the failed ones, until sign-out", async () => {
  const messages = turns(45)
  // The failed turn is dropped before the limit of 40 applies, so ids 6 to 45 remain.
  const failed: ChatMessage = { id: "46", role: "assistant", content: "服务暂时不可用", failed: true }
  expect(await chatTranscript.save("lin", [...messages, failed])).toBe(true)
  expect(await chatTranscript.load("lin")).toEqual(messages.slice(-40))
  await chatTranscript.clear()
  expect(items.size).toBe(0)
  expect(await chatTranscript.load("lin")).toBeNull()
})

test("two windows of a member keep what both have said, and a new chat ends only its own window's", async () => {
  const said = (...ids: string[]) => ids.map((id): ChatMessage => ({ id, role: "user", content: id }))
  const kept = () => JSON.parse(items.get(KEY) ?? "{}").messages?.map(({ id }: ChatMessage) => id)
  const [here, there] = [createWebTranscript(), createWebTranscript()]
  await here.save("lin", said("1"))
  // Loading marks turn 1 as shown in this window too; otherwise its later saves would treat it as
  // another window's.
  void there.load("lin")
  await there.save("lin", said("1", "2"))
  // Turn 2 was never shown here, so it is kept beside 1 and 3. The next save keeps 3 for the same
  // reason.
  await here.save("lin", said("1", "3"))
  await there.save("lin", said("1", "2", "4"))
  expect(kept()).toEqual(["1", "2", "3", "4"])
  // This window has shown 1 and 3, so an empty save removes just those.
  await here.save("lin", [])
  expect(kept()).toEqual(["2", "4"])
  await there.save("lin", [])
  expect(items.size).toBe(0)
})

test("another member's record and a damaged one are removed", async () => {
  await chatTranscript.save("lin", turns(2))
  expect(await chatTranscript.load("wang")).toBeNull()
  expect(items.size).toBe(0)
  items.set(KEY, "{")
  expect(await chatTranscript.load("lin")).toBeNull()
  expect(items.size).toBe(0)
})

test("a long conversation loses its oldest turns, the last one stays", () => {
  const ids = (text: string | null) => JSON.parse(String(text)).messages.map(({ id }: ChatMessage) => id)
  // Two turns make 100,000 characters and fit into 120,000; three would not. The limit counts
  // characters, not bytes.
  expect(ids(serializeWebChatSession("lin", turns(4, "好".repeat(50_000))))).toEqual(["3", "4"])
  // A single turn over the limit is still kept.
  expect(ids(serializeWebChatSession("lin", turns(2, "好".repeat(130_000))))).toEqual(["2"])
})

test("a browser that refuses to store loses the conversation, not the chat", async () => {
  const refuse = () => {
    throw new Error("QuotaExceededError")
  }
  // Removal throws as well, so even the tidying after a failed load has to swallow its error.
  Object.assign(globalThis, { localStorage: { getItem: refuse, setItem: refuse, removeItem: refuse } })
  expect(await chatTranscript.save("lin", turns(1))).toBe(false)
  expect(await chatTranscript.load("lin")).toBeNull()
})
