/*
 * Draws one candidate as a checkbox row with avatar, name, first tag and occupation. The row keeps
 * no tick itself: a press calls onToggle and the parent passes back isTicked, while a long press
 * opens the member's profile.
 */
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { CheckMark } from "@/ui/CheckMark"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { MemberAvatar } from "../kit/MemberAvatar"
import { roleAndCompany } from "../kit/occupation"
import { GROUP_TEXTS } from "./groupTexts"

type GuestRowProps = {
  member: MemberCard
  /**
   * Not shown in the row; it goes along to the profile as q on a long press.
   */
  topic: string
  isTicked: boolean
  /** Absent once the invitations are leaving. */
  onToggle?: () => void
}

/**
 * Without onToggle a press does nothing, but the row isn't disabled, so profiles can still be
 * opened after sending.
 */
export function GuestRow({ member, topic, isTicked, onToggle }: GuestRowProps) {
  const t = useOwnTexts(GROUP_TEXTS)
  const occupation = roleAndCompany(member)
  // An empty list gives undefined, and the tag is then left out.
  const [tag] = member.tags
  return (
    <Pressable
      role="checkbox"
      aria-checked={isTicked}
      accessibilityHint={t.profileHint}
      onPress={onToggle}
      onLongPress={() => openProfile(member.id, { q: topic })}
      style={[styles.row, isTicked && styles.ticked]}
    >
      <CheckMark checked={isTicked} />
      <MemberAvatar member={member} size={36} />
      <View style={styles.who}>
        <View style={styles.nameLine}>
          <Text variant="body" tone={isTicked ? "ink" : "dim"} bold>
            {member.name}
          </Text>
          {!!tag && <Tag label={tag} tone="dim" />}
        </View>
        {!!occupation && (
          <Text variant="caption" tone="dim" numberOfLines={2}>
            {occupation}
          </Text>
        )}
      </View>
    </Pressable>
  )
}

/**
 * The flex on who lets the text take the width left beside the mark and avatar, and nameLine wraps
 * so that a long tag drops below the name.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10, padding: 8, borderRadius: 8 },
  ticked: { backgroundColor: MARITIME.paper },
  who: { flex: 1, gap: 2 },
  nameLine: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 4,
  },
})
