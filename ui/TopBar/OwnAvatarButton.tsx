import { useQuery } from "@tanstack/react-query"
import { useRouter } from "expo-router"
import { Pressable, StyleSheet } from "react-native"
import { meQuery } from "@/core/queries/me"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Avatar } from "../Avatar"
import { resolveAvatar } from "../avatarValue"
import { MARITIME } from "../palette"
import { useOwnTexts } from "../texts/locale"
import { useTapGuard } from "../useTapGuard"
import type { BarSizes } from "./sizeClass"

const ME_FRESH_MS = 30_000

export function OwnAvatarButton({ sizes, onAvatar }: { sizes: BarSizes; onAvatar?: () => void }) {
  const t = useOwnTexts({ profile: ["我的档案", "My profile"] })
  const router = useRouter()
  const { user } = useUser()
  const { data: me } = useQuery({ ...meQuery(), staleTime: ME_FRESH_MS })
  const press = useTapGuard(onAvatar ?? (() => router.push("/profile/me")))
  return (
    <Pressable
      role="button"
      aria-label={t.profile}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={press}
      style={({ pressed }) => [styles.button, { width: sizes.hit }, pressed && styles.pressed]}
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

const styles = StyleSheet.create({
  button: { minHeight: 40, alignItems: "center", justifyContent: "center" },
  pressed: { opacity: 0.6 },
  border: { borderWidth: 2, borderColor: MARITIME.brass },
})
