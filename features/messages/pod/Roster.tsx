/*
 * Draws a pod's members as a strip of avatars, each with a label and, if above zero, the count of
 * lit cards. `callingOf` chooses the glyph and label, and the glyph on the member's tone stands in
 * for a picture. Whether a member is revealed decides which of their details are used and whether
 * a tap can lead to a profile.
 */
import { StyleSheet, View } from "react-native"
import { Avatar } from "@/ui/Avatar"
import { type ResolvedAvatar, resolveAvatar } from "@/ui/avatarValue"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { memberTone } from "./memberTone"
import type { PodRosterEntry } from "./pod"
import { Strip } from "./Strip"

/** Who is in the pod. A revealed member leads to their profile. */
export function Roster({ roster }: { roster: readonly PodRosterEntry[] }) {
  // The place in the roster serves as key, as hidden members come without a `userId`.
  return (
    <Strip label="舱里的成员">
      {roster.map((member, index) => (
        <RosterMember key={index} member={member} />
      ))}
    </Strip>
  )
}

function callingOf({ me, revealed, name, ref }: PodRosterEntry) {
  // The order matters: the member is "你" whether revealed or not, and a hidden one goes by the
  // code even if a name came along.
  if (me) return { glyph: "我", label: "你" }
  if (!revealed) return { glyph: "●", label: ref }
  return name ? { glyph: initialOf(name), label: name } : { glyph: "·", label: "同学" }
}

function RosterMember({ member }: { member: PodRosterEntry }) {
  const { me, revealed, userId, avatarUrl, name, school, litCount } = member
  const { glyph, label } = callingOf(member)
  const standIn = { glyph, bg: memberTone(member) }
  // A picture takes both the reveal and an address, so an address that came for a hidden member is
  // not used.
  const avatar: ResolvedAvatar =
    revealed && avatarUrl
      ? { ...resolveAvatar(avatarUrl, name, school), standIn }
      : { ...standIn, isEmoji: false }
  const content = (
    <>
      <Avatar avatar={avatar} size={38} radius={19} style={me ? styles.ownRing : styles.ring} />
      <Text variant="caption" tone={revealed || me ? "ink" : "dim"} bold={me}>
        {label}
      </Text>
      {litCount > 0 && (
        <Text variant="meta" tone="brass" style={styles.cards}>
          {litCount} 卡
        </Text>
      )}
    </>
  )
  // A revealed member without an id stays a plain view, since there is no profile to open.
  if (!revealed || !userId) return <View style={styles.member}>{content}</View>
  return (
    <Pressable onPress={() => openProfile(userId)} style={styles.member}>
      {content}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  member: { minWidth: 52, alignItems: "center", gap: 1 },
  ring: { borderWidth: 1.5, borderColor: MARITIME.brass },
  ownRing: { borderWidth: 3, borderColor: MARITIME.success },
  cards: { marginTop: -3 },
})
