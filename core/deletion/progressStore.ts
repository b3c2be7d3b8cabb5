import { secureStore } from "@/platform/secureStore"
import { parseJson } from "../json"
import { createListeners } from "../listeners"
import { createSerialQueue } from "../serialQueue"
import { SECURE_KEYS } from "../stores/keys"
import {
  type AcceptedAccountDeletion,
  type AccountDeletionProgress,
  type AccountDeletionStatus,
  readStoredProgress,
  storedAccountDeletionProgress,
  validAccountDeletionReceipt,
} from "./accountDeletion"

const PROGRESS_KEY = SECURE_KEYS.deletions
const MAX_RECORDS = 4

const inTurn = createSerialQueue()

const newestFirst = (records: readonly AccountDeletionProgress[]) =>
  [...records].sort((one, other) => other.savedAt - one.savedAt).slice(0, MAX_RECORDS)

async function read(): Promise<AccountDeletionProgress[]> {
  const stored = parseJson(await secureStore.getItemAsync(PROGRESS_KEY))
  return Array.isArray(stored) ? newestFirst(stored.flatMap((item) => readStoredProgress(item) ?? [])) : []
}

/** The last deletions that this device has seen, newest first, whoever's accounts they were. */
export const loadAccountDeletionProgress = (): Promise<AccountDeletionProgress[]> => read().catch(() => [])

/** Keeps a status under its receipt; a known completion is never taken back. */
function remember(receipt: string, status: AccountDeletionStatus): Promise<void> {
  return inTurn(async () => {
    const records = await loadAccountDeletionProgress()
    const known = records.find((record) => record.receipt === receipt)
    const isOutdated = known?.status === "completed" && status.status !== "completed"
    const record = isOutdated
      ? known
      : storedAccountDeletionProgress(receipt, status, known?.savedAt ?? Date.now())
    const others = records.filter((other) => other !== known)
    await secureStore.setItemAsync(PROGRESS_KEY, JSON.stringify(newestFirst([record, ...others])))
  })
}

const acceptances = createListeners()

/** Calls back after every deletion that the service accepts: a screen may be open by then that tells of the last one. */
export const onDeletionAccepted = acceptances.subscribe

export async function rememberAcceptedAccountDeletion(accepted: AcceptedAccountDeletion): Promise<void> {
  const { requested: _requested, tables: _tables, receipt, ...status } = accepted
  await remember(receipt, status)
  acceptances.tell()
}

export async function rememberAccountDeletionStatus(
  receipt: string,
  status: AccountDeletionStatus,
): Promise<void> {
  if (!validAccountDeletionReceipt(receipt)) throw new Error("invalid_account_deletion_receipt")
  await remember(receipt, status)
}
