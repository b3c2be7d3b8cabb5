import { useSyncExternalStore } from "react"
import * as v from "valibot"
import { createListeners } from "@/core/listeners"
import { useUser } from "@/core/session/InviteAuthProvider"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"

const changes = createListeners()

/** Records that never reached the service and stay on this device, each for the member who made it. */
type DeviceList<Row> = { key: string; schema: v.GenericSchema<unknown, Row> }

const MemoRow = v.object({ mid: v.string(), text: v.string(), tags: v.array(v.string()), t: v.number() })
const StanceRow = v.object({ topic: v.string(), stance: v.string(), t: v.number() })

export const DEVICE_MEMOS = { key: KEYS.memos, schema: MemoRow }
export const DEVICE_STANCES = { key: KEYS.mind, schema: StanceRow }

export type DeviceMemo = v.InferOutput<typeof MemoRow>

export function keepOnDevice<Row extends object>(
  { key }: DeviceList<Row>,
  ownerUserId: string,
  row: Row,
): void {
  storage.appendOwned(key, ownerUserId, row)
  changes.tell()
}

/** The signed-in member's rows, the oldest first, also those that another card adds later. */
export function useDeviceList<Row>({ key, schema }: DeviceList<Row>): Row[] {
  const ownerUserId = useUser().user?.id
  // As a text, since a snapshot must be the same value for as long as nothing has changed.
  const stored = useSyncExternalStore(changes.subscribe, () =>
    JSON.stringify(storage.getOwnedList(key, ownerUserId)),
  )
  const rows: unknown[] = JSON.parse(stored)
  return rows.filter((row): row is Row => v.is(schema, row))
}
