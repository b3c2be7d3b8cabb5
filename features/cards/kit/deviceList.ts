import * as v from "valibot"
import { useUser } from "@/core/session/InviteAuthProvider"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { tellOfStored, useStored } from "@/core/stores/useStored"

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
  tellOfStored()
}

/** The signed-in member's rows, the oldest first, also those that another card adds later. */
export function useDeviceList<Row>({ key, schema }: DeviceList<Row>): Row[] {
  const ownerUserId = useUser().user?.id
  const rows: unknown[] = useStored(() => storage.getOwnedList(key, ownerUserId))
  return rows.filter((row): row is Row => v.is(schema, row))
}
