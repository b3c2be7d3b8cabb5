/*
 * Shows the member's own avatar as a button that opens their profile, or calls `onAvatar` instead
 * where a page passes it. The picture, name and school come from the `me` query, and the session's
 * user fills in the name until that has answered.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { meQuery } from "@/core/queries/me"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Avatar } from "../Avatar"
import { resolveAvatar } from "../avatarValue"
import { openProfile } from "../navigation"
import { Pressable } from "../Pressable"
import { MARITIME } from "../palette"
import { useOwnTexts } from "../texts/locale"
import type { BarSizes } from "./sizeClass"

/**
 * For this long, a bar that mounts on another page uses the cached answer without asking again.
 */
const ME_FRESH_MS = 30_000

export function OwnAvatarButton({ sizes, onAvatar }: { sizes: BarSizes; onAvatar?: () => void }) {
  const t = useOwnTexts({ profile: ["我的档案", "My profile"] })
  const { user } = useUser()
  // The name falls back with `||`, so an empty one gives way to the session's name as well.
  const { data: me } = useQuery({ ...meQuery(), staleTime: ME_FRESH_MS })
  return (
    <Pressable
      aria-label={t.profile}
      onPress={onAvatar ?? (() => openProfile("me"))}
      style={[styles.button, { width: sizes.hit }]}
    >
      <Avatar
        avatar={resolveAvatar(me?.avatarUrl, me?.name || user?.name, me?.school)}
        size={sizes.circle}
        radius={sizes.circle / 2}
        initialSize={sizes.avatar.initial}
        emojiSize={sizes.avatar.emoji}
        style={styles.border}
      />
    </Pressable>
  )
}

/**
 * The button is as wide as `hit`, while the avatar takes `circle` and half of it as radius: 36
 * would give 18, a full circle.
 */
const styles = StyleSheet.create({
  // A narrow bar has no room for the least width.
  button: { minWidth: 0, alignItems: "center", justifyContent: "center" },
  border: { borderWidth: 2, borderColor: MARITIME.brass },
})
