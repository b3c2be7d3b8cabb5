/*
 * Follows one id through the store: a kept id ends when the store is emptied, while a refused one
 * can still be read.
 */
import { kv } from "../stores/kv"
import { getRecipientAnonId, peekRecipientAnonId } from "./recipientAnonId"

test("the id lasts as long as the store keeps it, and lives in memory only where the store refuses it", () => {
  expect(peekRecipientAnonId()).toBeNull()
  const first = getRecipientAnonId()
  expect(first).toMatch(/^n_[0-9a-z]+_[0-9a-z]+$/)
  expect([getRecipientAnonId(), peekRecipientAnonId()]).toEqual([first, first])
  kv.clearAll()
  expect(peekRecipientAnonId()).toBeNull()

  // Refuses one write, so the second id can only come back from memory.
  jest.spyOn(kv, "setOrThrow").mockImplementationOnce(() => {
    throw new Error("quota exceeded")
  })
  const second = getRecipientAnonId()
  expect(second).not.toBe(first)
  expect(peekRecipientAnonId()).toBe(second)
})
