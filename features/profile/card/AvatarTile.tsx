/*
 * Shows a profile's avatar as a small tile and lets the profile's tone decide what a tap does. The
 * same resolved avatar serves the tile and the enlarged picture, so the two can't differ.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { useResponsiveViewport } from "@/ui/useResponsiveViewport"
import { Viewer } from "./Viewer"

/** The own avatar leads to the editor; another member's opens large. */
export function AvatarTile({ profile: { avatarUrl, name, school, tone } }: { profile: ProfileView }) {
  // Hooks stand above the early returns, so their order holds when the tone changes between
  // renders.
  const [isOpen, setIsOpen] = useState(false)
  const { width, height } = useResponsiveViewport()
  const avatar = resolveAvatar(avatarUrl, name, school)
  const tile = <Avatar avatar={avatar} size={72} style={styles.frame} />

  if (tone === "self") {
    return (
      <Pressable aria-label="换头像" onPress={() => openPage("/card-edit")}>
        {tile}
      </Pressable>
    )
  }
  // Any tone besides self and member gets the bare tile, with nothing to press.
  if (tone !== "member") return tile

  // Measured by the shorter side, so the square fits in landscape too: a 400 by 800 window gives
  // 328, with initials at about 138.
  const side = 0.82 * Math.min(width, height)
  return (
    <>
      <Pressable aria-label={`查看 ${name} 的头像`} onPress={() => setIsOpen(true)}>
        {tile}
      </Pressable>
      <Viewer visible={isOpen} label={`${name} 的头像`} onClose={() => setIsOpen(false)}>
        <Avatar avatar={avatar} size={side} radius={16} emojiSize={0.55 * side} initialSize={0.42 * side} />
      </Viewer>
    </>
  )
}

const styles = StyleSheet.create({ frame: { borderWidth: 1.5, borderColor: MARITIME.brassLight } })
