/*
 * Finds the snapshot for a year, from the service or, after a failure, from lists kept on the
 * device. The read is returned in each case, so the card can tell loading from failure when there
 * is no snapshot.
 */
import { useQuery } from "@tanstack/react-query"
import { useUser } from "@/core/session/InviteAuthProvider"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import type { Read } from "@/ui/Loaded"
import { useOwnTexts } from "@/ui/texts/locale"
import { DEVICE_STANCES, useDeviceList } from "../kit/deviceList"
import { type Snapshot, snapshotQuery } from "./snapshotQuery"
import { SNAPSHOT_TEXTS } from "./snapshotTexts"

/**
 * Anything stored that isn't a list counts as 0.
 */
function countStored(key: string): number {
  const list = storage.get(key, [])
  return Array.isArray(list) ? list.length : 0
}

/** The service's snapshot; once that has failed, a small one from what the device holds, if anything. */
export function useSnapshot(year: number): { snapshot: Snapshot | undefined; read: Read<Snapshot> } {
  const t = useOwnTexts(SNAPSHOT_TEXTS)
  const read = useQuery(snapshotQuery(useUser().user?.id, year))
  const { data, errorUpdateCount } = read
  const mind = useDeviceList(DEVICE_STANCES).length
  // Not `isError`, which is false again during every further try.
  if (data || errorUpdateCount === 0) return { snapshot: data, read }

  const [badges, capsules] = [countStored(KEYS.badges), countStored(KEYS.capsules)]
  // With nothing on the device either, the card should tell of the failure and not show a year of
  // zeros.
  if (badges + mind + capsules === 0) return { snapshot: undefined, read }
  // Takes the service's shape; what isn't counted here is 0 or empty, and the remark says that the
  // records are local.
  const snapshot = {
    year,
    counts: { badges, mind, capsules, memos: 0, outboxAccept: 0, introsSent: 0 },
    topTags: [],
    topPeers: [],
    observation: t.onDevice(badges, mind, capsules),
  }
  return { snapshot, read }
}
