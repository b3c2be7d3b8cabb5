import { useState } from "react"
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { avatarImageUri, type ResolvedAvatar } from "./avatarValue"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"
import { Text } from "./Text"

type AvatarProps = {
  avatar: ResolvedAvatar
  size: number
  radius?: number
  initialSize?: number
  emojiSize?: number
  /** For a border and the like. */
  style?: StyleProp<ViewStyle>
}

/** The corners of an avatar, the same share of it at every size. */
export const avatarRadius = (size: number) => Math.round(size * 0.26)

/** A member's avatar. Screen readers pass it by: the name or the button beside it says who it is. */
export function Avatar({ avatar, size, style, ...looks }: AvatarProps) {
  const { radius = avatarRadius(size), initialSize = Math.round(size * 0.39) } = looks
  const { emojiSize = Math.round(size * 0.52) } = looks
  const [brokenUri, setBrokenUri] = useState<string>()
  const uri = avatarImageUri(avatar, size)
  const isBroken = uri !== undefined && uri === brokenUri
  const { glyph, bg } = (isBroken && avatar.standIn) || avatar
  const frame = { width: size, height: size, borderRadius: radius, backgroundColor: bg }

  return (
    <View aria-hidden style={[styles.frame, frame, style]}>
      {uri && !isBroken ? (
        <Image source={{ uri }} style={styles.picture} onError={() => setBrokenUri(uri)} />
      ) : (
        <Text
          allowFontScaling={false}
          style={avatar.isEmoji ? { fontSize: emojiSize } : [styles.initial, { fontSize: initialSize }]}
        >
          {glyph}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  picture: { width: "100%", height: "100%" },
  initial: { color: MARITIME.onDark, fontFamily: FONT.serif, fontWeight: "800" },
})
