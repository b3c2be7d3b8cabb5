/*
 * Saves a note through the service and falls back to this device when the connection is the
 * trouble. The sending function returns whether the note was degraded and whether it earned a
 * badge, and these two flags decide the refreshes, the telemetry and the toast. Any other failure
 * goes through as an error, and the caller's callback doesn't run.
 */
import { tagsOfMemo } from "@/core/memoTags"
import { badgesQuery } from "@/core/queries/badges"
import type { MemberCard } from "@/core/queries/members"
import { ALL_MEMOS, saveMemo } from "@/core/queries/memos"
import { profilesOf } from "@/core/queries/ownProfile"
import { events, track } from "@/core/telemetry/track"
import { offlineQueueCanCarry, offlineQueueDeadReason } from "@/core/writes/writeFailures"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { refreshAll, type WriteCall } from "@/ui/useWrite"
import { useCardWrite } from "../kit/cardState"
import { DEVICE_MEMOS, keepOnDevice } from "../kit/deviceList"
import { ALL_SNAPSHOTS } from "../snapshot/snapshotQuery"

const TEXTS = {
  onDevice: ["网络不通 · 这条只存在这台设备上", "No connection · kept on this device only"],
  saved: ["已存 · 看 TA", "Saved · see profile"],
  badge: [" · 徽章 +1", " · badge +1"],
  failed: [(reason: string) => `没存上 · ${reason}`, (reason: string) => `Not saved · ${reason}`],
} as const

type Draft = { person: MemberCard; text: string }

/** A degraded one is kept on this device alone, and is never sent later. */
export type SavedMemo = { person: MemberCard; degraded: boolean }

async function saveOrKeep({ person, text }: Draft, { identity }: WriteCall) {
  // Tags are read from the text once, so both places store the same ones.
  const note = { text, tags: tagsOfMemo(text) }
  try {
    const { badgeCreated } = await saveMemo({ aboutUserId: person.id, ...note })
    return { degraded: false, badge: badgeCreated }
  } catch (error) {
    // The device copy needs a failure the offline queue could carry, a known member, and that
    // member still being current; otherwise the note could land in somebody else's list.
    if (!offlineQueueCanCarry(error) || !identity.userId || !identity.isCurrent()) throw error
    keepOnDevice(DEVICE_MEMOS, identity.userId, { mid: person.id, ...note, t: Date.now() })
    return { degraded: true, badge: false }
  }
}

export function useSaveMemo(onSaved: (saved: SavedMemo) => void) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  return useCardWrite("save", {
    send: saveOrKeep,
    onDone({ degraded, badge }, { person }, cache) {
      onSaved({ person, degraded })
      track(events.memoSave, { degraded, badge })
      // A note kept on the device changed nothing at the service, so memos, snapshots and the
      // profile needn't be read again.
      if (!degraded) refreshAll(cache, [ALL_MEMOS, ALL_SNAPSHOTS, profilesOf(person.id)])
      if (badge) refreshAll(cache, [badgesQuery()])
    },
    // The badge suffix and the link to the profile belong to a note the service has; a degraded
    // one gets a plain warning, shown a little longer.
    done: ({ degraded, badge }, { person: { id } }) =>
      degraded
        ? { text: t.onDevice, ms: 3_000 }
        : {
            text: t.saved + (badge ? t.badge : ""),
            href: { pathname: "/profile/[id]", params: { id } },
            ms: 2_600,
          },
    failed: (error) => void show(t.failed(offlineQueueDeadReason(error)), { ms: 3_000 }),
  })
}
