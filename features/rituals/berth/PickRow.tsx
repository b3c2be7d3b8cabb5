/*
 * Draws one picked person: a pressable line that leads to the profile, and below it the reason
 * next to the invitation button. Each press is tracked before it leads on. The profile is opened
 * from here, while inviting is left to the parent, which holds the sheet.
 */
import { StyleSheet, View } from "react-native"
import type { BerthPick } from "@/core/queries/captainsPicks"
import { track } from "@/core/telemetry/track"
import { joinFacts } from "@/core/textLine"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { accentLook, Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { outlinedTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"

/**
 * Picture and initials share this size, and half of it, 19, as their radius, so both come out as
 * the same circle.
 */
const AVATAR = 38

/**
 * Shared with the invitation sheet, so both describe the person alike. The sheet puts a general
 * word in place of an empty result; the row leaves its line blank.
 */
export const pickFactsOf = ({ grade, subtitle }: BerthPick) => joinFacts(grade, subtitle)

export function PickRow({ pick, onInvite }: { pick: BerthPick; onInvite: () => void }) {
  const { id, name, memberNo, reason } = pick
  // Without a uri in the result the row draws initials instead, the pick's own first and otherwise
  // those taken from the name.
  const avatar = resolveAvatar(pick.avatarUrl, name, undefined)

  // Tracks the reason but not whose profile it is, unlike the invitation event, which carries the
  // id as well.
  function open(): void {
    track("berth_open", { reason })
    openProfile(id)
  }

  function invite(): void {
    track("berth_invite_open", { toUserId: id, reason })
    onInvite()
  }

  // The double negations turn an empty or zero value into false, which React draws as nothing,
  // whereas a bare 0 would be printed.
  return (
    <View testID="berth-pick" style={styles.pick}>
      <Pressable onPress={open} style={styles.line}>
        {avatar.uri ? (
          <Avatar avatar={avatar} size={AVATAR} radius={AVATAR / 2} />
        ) : (
          <View aria-hidden style={styles.initials}>
            <Text allowFontScaling={false} variant="heading" style={styles.purple}>
              {pick.initials || initialOf(name)}
            </Text>
          </View>
        )}
        <View style={styles.words}>
          <Text variant="heading" numberOfLines={1}>
            {name}
            {!!memberNo && <Text variant="meta" tone="dim">{` #${memberNo}`}</Text>}
          </Text>
          <Text variant="caption" tone="dim" numberOfLines={1}>
            {pickFactsOf(pick)}
          </Text>
        </View>
      </Pressable>
      <View style={styles.line}>
        {!!reason && (
          <Tag numberOfLines={1} label={reason} tone={outlinedTag(MARITIME.purple)} style={styles.reason} />
        )}
        <Button
          label="代拟邀约 →"
          accessibilityHint={`发给 ${name}`}
          look={accentLook(MARITIME.purple)}
          size="small"
          onPress={invite}
          style={styles.invite}
        />
      </View>
    </View>
  )
}

/**
 * The reason may shrink, so a long one is cut to its line and leaves room for the button. The
 * automatic margin keeps the button at the right even when there is no reason.
 */
const styles = StyleSheet.create({
  pick: { gap: 4, paddingBottom: 10, borderBottomWidth: 1, borderColor: MARITIME.hairline },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  initials: {
    width: AVATAR,
    height: AVATAR,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: AVATAR / 2,
    backgroundColor: withAlpha(MARITIME.purple, 0.1),
  },
  purple: { color: MARITIME.purple },
  words: { flex: 1 },
  reason: { flexShrink: 1 },
  invite: { marginLeft: "auto" },
})
