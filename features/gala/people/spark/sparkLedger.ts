import { isRecord } from "@/core/json"
import { createListeners } from "@/core/listeners"
import { ownValue } from "@/core/ownValue"
import { holdIdentity } from "@/core/session/session"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"

const GALA_SPARK_STORAGE_KEY = KEYS.galaSparks
/** Whom a member has lit is a secret: for anybody but the one named here, the ledger is empty. */
const OWNER_KEY = KEYS.galaSparksOwner

export type GalaSparkEntry = {
  /** When it was first lit from this device. */
  at: number
  mutual?: true
  convId?: string
}

const { subscribe, tell } = createListeners()

/** One person can have a lamp in several sections at once. */
export const watchSparkLedger = subscribe

const entryOf = (at: number, mutual: unknown, convId: unknown): GalaSparkEntry => ({
  at,
  ...(mutual === true && { mutual }),
  ...(typeof convId === "string" && convId !== "" && { convId }),
})

const isOwnedBy = (memberId: string | null) => !!memberId && storage.get(OWNER_KEY, null) === memberId

function readLedger(): Record<string, GalaSparkEntry> {
  const stored = isOwnedBy(holdIdentity().userId) ? storage.get(GALA_SPARK_STORAGE_KEY, {}) : {}
  return Object.fromEntries(
    Object.entries(isRecord(stored) ? stored : {}).flatMap(([userId, entry]) =>
      isRecord(entry) && typeof entry.at === "number" && Number.isFinite(entry.at)
        ? [[userId, entryOf(entry.at, entry.mutual, entry.convId)]]
        : [],
    ),
  )
}

export const galaSparkLitEntry = (userId: string): GalaSparkEntry | null =>
  (userId && ownValue(readLedger(), userId)) || null

export function galaSparkMarkLit(
  userId: string,
  extra: { mutual?: boolean; convId?: string | null } = {},
): void {
  const memberId = holdIdentity().userId
  if (!userId || !memberId) return
  const ledger = readLedger()
  const before = ownValue(ledger, userId)
  const entry = entryOf(
    before?.at ?? Date.now(),
    before?.mutual ?? extra.mutual,
    extra.convId || before?.convId,
  )
  if (!isOwnedBy(memberId)) {
    // In this order, a write that fails halfway hands the former member's lamps to nobody.
    storage.remove(GALA_SPARK_STORAGE_KEY)
    storage.setOrThrow(OWNER_KEY, memberId)
  }
  storage.setOrThrow(GALA_SPARK_STORAGE_KEY, { ...ledger, [userId]: entry })
  tell()
}
