import type { PeerSummary } from "@/core/queries/dmList"
import { type ResolvedAvatar, resolveAvatar } from "@/ui/avatarValue"
import { initialOf, maskPeerName } from "@/ui/person"

/** The other member's picture, or the first character of the name on a colour. */
export function peerAvatar({ avatarUrl, name }: PeerSummary, bg: string): ResolvedAvatar {
  const standIn = { glyph: initialOf(maskPeerName(name)), bg }
  if (!avatarUrl) return { ...standIn, isEmoji: false }
  return { ...resolveAvatar(avatarUrl, name, null), standIn }
}
