/*
 * Checks how the stores share a device that is full: a write through `kv` may push out the
 * persisted query cache, but never another text.
 */
import { queryCachePersister } from "../queryCache/queryCacheStore"
import { kv } from "./kv"

/** All stores together have room for ten characters, as those of a browser have for some millions. */
jest.mock("react-native-mmkv", () => {
  const items = new Map<string, string>()
  return {
    createMMKV: ({ id }: { id: string }) => ({
      getString: (key: string) => items.get(id + key),
      set(key: string, value: string) {
        // The key's own old value doesn't count, as it is about to be replaced.
        const others = [...items].filter(([kept]) => kept !== id + key)
        if (others.reduce((sum, [, { length }]) => sum + length, value.length) > 10) throw new Error("full")
        items.set(id + key, value)
      },
      remove: (key: string) => items.delete(id + key),
    }),
  }
})

test("what a member writes takes the room of the server-state copy, and of nothing else", () => {
  kv.set("draft", "12345")
  queryCachePersister.persistClient(123)
  kv.set("invitation", "12345")
  expect(queryCachePersister.restoreClient()).toBeUndefined()
  // Five and five characters fill the ten, so one more makes 11: `set` drops it silently,
  // `setOrThrow` passes the error on.
  kv.set("more", "1")
  expect(kv.getString("more")).toBeUndefined()
  expect(() => kv.setOrThrow("more", "1")).toThrow("full")
  expect([kv.getString("draft"), kv.getString("invitation")]).toEqual(["12345", "12345"])
})
