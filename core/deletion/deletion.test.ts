/*
 * Follows an account deletion through its three stages: the strict reading of the service's
 * answer, the stored list of receipts with their statuses, and the emptying of the device. The
 * tests share the map of cache files and the record in the secure store, which are reset before
 * each test. Whatever else a device test needs, it puts there itself through fillDevice and reads
 * back through leftOnDevice.
 */
import { asyncStore } from "@/platform/asyncStore"
import { secureStore } from "@/platform/secureStore"
import { fakeService, heldAnswer, signInAs, status } from "@/testing/fakeService"
import { chatTranscript } from "../chat/transcript"
import { session } from "../session/session"
import { isOnboarded, markOnboarded } from "../stores/onboarding"
import { storage } from "../stores/storage"
import { type AccountDeletionStatus, acceptedAccountDeletionResponse } from "./accountDeletion"
import { deleteAccount } from "./deleteAccount"
import {
  loadAccountDeletionProgress,
  rememberAcceptedAccountDeletion,
  rememberAccountDeletionStatus,
} from "./progressStore"
import { purgeDeletedAccountLocalData } from "./purgeDeletedAccountLocalData"

/**
 * Each file name maps to a callback that runs when the file is deleted. The name must begin with
 * "mock", as Jest lifts the jest.mock call above the imports and lets its factory refer only to
 * such outer variables.
 */
const mockCacheFiles = new Map<string, () => void>()
jest.mock("expo-file-system", () => ({
  Paths: {
    cache: {
      list: () =>
        [...mockCacheFiles].map(([name, free]) => ({
          exists: true,
          delete() {
            // Runs before the entry is dropped, so a callback that throws leaves its file in the
            // map.
            free()
            mockCacheFiles.delete(name)
          },
        })),
    },
  },
}))

/**
 * Must equal the key that progressStore uses, since one test writes raw records under it.
 */
const PROGRESS_KEY = "kq_account_deletion_progress_v1"
const TIME = "2026-03-01T08:00:00.000Z"

/**
 * The middle part is 32 characters long for a single digit: 31 zeros and the number. A number such
 * as 10 would make it 33.
 */
const receiptOf = (number: number) => `idr1.${"0".repeat(31)}${number}.${"-".repeat(43)}`
const PENDING = {
  deleted: false as const,
  status: "pending" as const,
  localDataDeleted: true as const,
  identityDeletionPending: true,
  mediaDeletionPending: false,
  estimatedCompletionAt: TIME,
  completedAt: null,
}
const COMPLETED: AccountDeletionStatus = {
  deleted: true,
  status: "completed",
  localDataDeleted: true,
  identityDeletionPending: false,
  mediaDeletionPending: false,
  estimatedCompletionAt: TIME,
  completedAt: TIME,
}
const ACCEPTED = { ...PENDING, requested: true as const, receipt: receiptOf(1), tables: 7 }

beforeEach(async () => {
  mockCacheFiles.clear()
  await secureStore.deleteItemAsync(PROGRESS_KEY)
})
afterEach(() => jest.useRealTimers())

// A refused row departs from an accepted body or status code in one respect, so a failing row
// names the broken rule. COMPLETED is spread over ACCEPTED to replace the pending fields while the
// receipt, the promise and the count stay.
test.each<[string, number, object, boolean]>([
  ["pending", 202, ACCEPTED, true],
  ["completed", 202, { ...ACCEPTED, ...COMPLETED }, true],
  ["another status code", 200, ACCEPTED, false],
  ["a key too many", 202, { ...ACCEPTED, more: 1 }, false],
  ["no promise", 202, { ...ACCEPTED, requested: false }, false],
  ["a negative count", 202, { ...ACCEPTED, tables: -1 }, false],
  ["half a row", 202, { ...ACCEPTED, tables: 1.5 }, false],
  ["a short receipt", 202, { ...ACCEPTED, receipt: receiptOf(1).slice(1) }, false],
  ["a time without milliseconds", 202, { ...ACCEPTED, estimatedCompletionAt: "2026-03-01T08:00:00Z" }, false],
  ["pending with nothing to wait for", 202, { ...ACCEPTED, identityDeletionPending: false }, false],
  ["completed at no time", 202, { ...ACCEPTED, ...COMPLETED, completedAt: null }, false],
  ["completed, but not deleted", 202, { ...ACCEPTED, ...COMPLETED, deleted: false }, false],
])("the service's word on a deletion: %s", (_name, statusCode, body, isAccepted) => {
  expect(acceptedAccountDeletionResponse(statusCode, body)).toEqual(isAccepted ? body : null)
})

test("the last four deletions are kept, each with its latest status", async () => {
  jest.useFakeTimers()
  for (const number of [1, 2, 3, 4, 5]) {
    // savedAt comes from Date.now(), so the receipts get 1 to 5. Storing the fifth pushes out the
    // one saved at 1.
    jest.setSystemTime(number)
    await rememberAcceptedAccountDeletion({ ...ACCEPTED, receipt: receiptOf(number) })
  }
  // All three start at once, but the store's queue runs them in this order. Without it each would
  // read the same list and the last write would undo the others. Receipt 3 completes first, so its
  // later "pending" must be ignored.
  await Promise.all([
    rememberAccountDeletionStatus(receiptOf(3), COMPLETED),
    rememberAccountDeletionStatus(receiptOf(2), { ...PENDING, status: "delayed" }),
    rememberAccountDeletionStatus(receiptOf(3), PENDING),
  ])
  const kept = await loadAccountDeletionProgress()
  // The clock still stands at 5, yet 3 and 2 remain: a new status keeps the savedAt of its record,
  // and with it the place in the list.
  expect(kept.map(({ savedAt, status }) => [savedAt, status])).toEqual([
    [5, "pending"],
    [4, "pending"],
    [3, "completed"],
    [2, "delayed"],
  ])
  await expect(rememberAccountDeletionStatus("idr1", PENDING)).rejects.toThrow(
    "invalid_account_deletion_receipt",
  )
})

test("of earlier records only the receipt is trusted, and damaged ones are dropped", async () => {
  const earlier = { v: 1, receipt: receiptOf(1), savedAt: 1, status: "completed", deleted: true }
  // Only the first may survive. The others have an unreadable receipt, an unknown version, no
  // receipt at all, or are no record.
  const records = [earlier, { ...earlier, receipt: "?" }, { ...earlier, v: 3 }, { v: 2, ...PENDING }, null]
  await secureStore.setItemAsync(PROGRESS_KEY, JSON.stringify(records))
  expect(await loadAccountDeletionProgress()).toMatchObject([
    { v: 2, receipt: receiptOf(1), savedAt: 1, status: "unverified", deleted: false },
  ])
  // Broken JSON must end as an empty list and not as a rejection, because remember also loads the
  // list before it writes.
  await secureStore.setItemAsync(PROGRESS_KEY, "{")
  expect(await loadAccountDeletionProgress()).toEqual([])
})

describe("the device of a deleted member", () => {
  const fillDevice = async () => {
    storage.set("draft", "hello")
    markOnboarded()
    await asyncStore.setItem("kq_pending_invite", "CODE")
    await chatTranscript.save("lin", [{ id: "1", role: "user", content: "hello" }])
    mockCacheFiles.set("picture.jpg", () => {})
  }
  // The order is that of NOTHING, with the number of cache files last.
  const leftOnDevice = async () => [
    storage.get("draft", null),
    isOnboarded(),
    await asyncStore.getItem("kq_pending_invite"),
    await chatTranscript.load("lin"),
    mockCacheFiles.size,
  ]
  const NOTHING = [null, false, null, null, 0]

  test("is emptied as a whole, and a file that stays is told of", async () => {
    await fillDevice()
    const scope = "exclusive-installation"
    expect(await purgeDeletedAccountLocalData("lin", scope)).toEqual({ scope, complete: true })
    expect(await leftOnDevice()).toEqual(NOTHING)

    await fillDevice()
    // Added after picture.jpg, so a remaining count of 1 means that the first file went and this
    // one stayed.
    mockCacheFiles.set("held.jpg", () => {
      throw new Error("busy")
    })
    // The purge rejects only after all its steps have settled, which is why everything else is
    // gone by the next line.
    await expect(purgeDeletedAccountLocalData("lin", scope)).rejects.toThrow("account_local_purge_incomplete")
    expect(await leftOnDevice()).toEqual([...NOTHING.slice(0, -1), 1])
    // A blank owner is refused before anything is removed.
    await expect(purgeDeletedAccountLocalData(" ", scope)).rejects.toThrow(
      "account_local_purge_requires_owner",
    )
  })

  test("keeps what the next member has, when they sign in while it is being emptied", async () => {
    await fillDevice()
    // The first removal during the purge is replaced by another member's sign-in. The identity
    // held by the purge is then no longer current, so the steps that would clear the rest are
    // skipped.
    jest.spyOn(asyncStore, "removeItem").mockImplementationOnce(async () => {
      await signInAs("mei")
      await fillDevice()
    })
    // Skipped steps count as incomplete, even where no step has failed.
    await expect(purgeDeletedAccountLocalData("lin", "exclusive-installation")).rejects.toThrow(
      "account_local_purge_incomplete",
    )
    // Both fillings use the same file name, so the map holds one entry. The transcript only has to
    // be something other than null or undefined.
    expect(await leftOnDevice()).toEqual(["hello", true, "CODE", expect.anything(), 1])
  })

  test("keeps what the next member has, when the service's word comes late", async () => {
    const answer = heldAnswer()
    fakeService.answer({ "DELETE *": answer })
    await signInAs("lin")
    const lin = session.captureAccountDeletionIdentity()!
    // Not awaited here: the request has to be under way while the next member signs in and fills
    // the device.
    const deletion = deleteAccount(lin, new AbortController().signal)
    await signInAs("mei")
    await fillDevice()
    answer.release(status(202, ACCEPTED))
    expect(await deletion).toMatchObject({ outcome: "accepted", identityMatched: false, isClean: false })
    expect(await leftOnDevice()).toEqual(["hello", true, "CODE", expect.anything(), 1])
    // The receipt is kept although somebody else is signed in by now, as the list isn't tied to a
    // member.
    expect(await loadAccountDeletionProgress()).toMatchObject([{ receipt: ACCEPTED.receipt }])
    expect(session.getSnapshot().identity?.user.id).toBe("mei")
  })
})
