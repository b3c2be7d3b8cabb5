import * as v from "valibot"
import { parseJson } from "@/core/json"
import { createSerialQueue } from "@/core/serialQueue"
import { shanghaiDayNumber } from "@/core/shanghaiTime"
import { ASYNC_KEYS } from "@/core/stores/keys"
import { validOwnerUserId } from "@/core/stores/owner"
import { asyncStore } from "@/platform/asyncStore"

const HISTORY_KEY = ASYNC_KEYS.questionsOfToday
const MOST_PER_OWNER = 50

const HistoryItemSchema = v.object({
  ownerUserId: v.custom<string>(validOwnerUserId),
  q: v.string(),
  t: v.number(),
})

/** One question that a member has asked. */
export type HistoryItem = v.InferOutput<typeof HistoryItemSchema>

const isOwnedHistoryItem = (value: unknown): value is HistoryItem => v.is(HistoryItemSchema, value)

/** By Shanghai's day, like the service's earlier periods. */
const isOfToday = ({ t }: HistoryItem) => shanghaiDayNumber(t) >= shanghaiDayNumber(Date.now())

/** Appending and pruning each store the whole list: side by side, one would undo the other. */
const inTurn = createSerialQueue()

/**
 * Notes a question for the member's history, where only today's are ever shown: anybody's earlier ones leave the device.
 * Never fails: a lost note must not disturb the answer.
 */
export async function pushHist(ownerUserId: string, q: string): Promise<void> {
  if (!validOwnerUserId(ownerUserId)) return
  await inTurn(async () => {
    const stored = parseJson(await asyncStore.getItem(HISTORY_KEY))
    const items = Array.isArray(stored) ? stored.filter(isOwnedHistoryItem).filter(isOfToday) : []
    const others = items.filter((item) => item.ownerUserId !== ownerUserId)
    const own = items.filter((item) => item.ownerUserId === ownerUserId)
    const kept = [...own, { ownerUserId, q, t: Date.now() }].slice(-MOST_PER_OWNER)
    await asyncStore.setItem(HISTORY_KEY, JSON.stringify([...others, ...kept]))
  }).catch(() => {}) // The store is full or closed.
}

/** What the member asked today, newest first. Takes damaged records out of the store; never fails. */
export async function loadTodaysQuestions(ownerUserId: string | undefined): Promise<HistoryItem[]> {
  if (!ownerUserId) return []
  return inTurn(async () => {
    const stored: unknown = JSON.parse((await asyncStore.getItem(HISTORY_KEY)) || "[]")
    const items = Array.isArray(stored) ? stored.filter(isOwnedHistoryItem) : []
    const isIntact = Array.isArray(stored) && stored.length === items.length
    const todays = items.filter(isOfToday)
    if (!isIntact) await asyncStore.setItem(HISTORY_KEY, JSON.stringify(todays))
    return todays.filter((item) => item.ownerUserId === ownerUserId).reverse()
  }).catch(() => [])
}
