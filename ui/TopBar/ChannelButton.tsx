/*
 * Compares the time of the newest broadcast with the time this device last opened the channel, and
 * marks the button while the broadcast is newer. The first comes from a query, the second from
 * storage, copied into state on mount. A press moves the second up to now, which clears the mark,
 * and then opens the channel.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { channelPulseQuery } from "@/core/queries/channel"
import { useUser } from "@/core/session/InviteAuthProvider"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { openPage } from "../navigation"
import { useOwnTexts } from "../texts/locale"
import { HdrIcon } from "./HdrIcon"
import { HeaderGlyph } from "./HeaderGlyph"
import type { BarSizes } from "./sizeClass"

/** When a top bar on this device last opened the crew channel; it belongs to the device, not to a member. */
const SEEN_AT_KEY = KEYS.channelSeenAt
const PULSE_FRESH_MS = 30_000

/**
 * Storage may hold something other than a number; that counts as never seen, so whatever broadcast
 * there is gets marked.
 */
function readSeenAt(): number {
  const stored = storage.get(SEEN_AT_KEY, 0)
  return typeof stored === "number" ? stored : 0
}

type ChannelButtonProps = { sizes: BarSizes; narrow: boolean; onChannel?: () => void }

/** Opens the crew channel, and is marked while a broadcast waits there that wasn't seen yet. */
export function ChannelButton({ sizes, narrow, onChannel }: ChannelButtonProps) {
  const t = useOwnTexts({
    channel: ["同船频道", "Crew channel"],
    newBroadcast: ["有新广播", "New broadcast"],
  })
  const queryClient = useQueryClient()
  const isSignedIn = useUser().user !== null
  const pulse = useQuery({ ...channelPulseQuery(), staleTime: PULSE_FRESH_MS, enabled: isSignedIn })
  const [seenAt, setSeenAt] = useState(readSeenAt)
  // A missing time counts as 0 and is never newer, and an equal time counts as seen. The check for
  // a signed-in user is needed here too, since a disabled query can still return cached data.
  const hasNewBroadcast = isSignedIn && (pulse.data?.latestAt ?? 0) > seenAt

  const openChannel = () => {
    const now = Date.now()
    // Storage keeps the time for the next mount, while the state redraws this button at once.
    storage.set(SEEN_AT_KEY, now)
    setSeenAt(now)
    void queryClient.invalidateQueries({ queryKey: channelPulseQuery().queryKey })
    if (onChannel) onChannel()
    else openPage("/channel")
  }

  return (
    <HdrIcon
      label={t.channel}
      hint={hasNewBroadcast ? t.newBroadcast : undefined}
      accent={hasNewBroadcast}
      narrow={narrow}
      onPress={openChannel}
    >
      <HeaderGlyph name="channel" size={sizes.glyphs.channel} active={hasNewBroadcast} />
    </HdrIcon>
  )
}
