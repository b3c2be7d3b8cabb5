/*
 * Draws one inbox entry inside a striped panel, with the same tone colouring the stripe and the
 * avatar. InboxRow picks the frame: a Pressable when there is an onPress, otherwise a plain View,
 * and either one holds the same Content. The action buttons stand beside that frame rather than in
 * it, so pressing one is separate from opening the entry. Content receives the full props and uses
 * onPress just to decide whether the link text in the foot is drawn. The row keeps no state; what
 * it shows follows from its props.
 */
import { StyleSheet, View } from "react-native"
import { Avatar } from "@/ui/Avatar"
import { Button, type ButtonLook } from "@/ui/Button"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { StripedPanel } from "../lists/StripedPanel"
import { type Badge, BadgePill } from "./invite/BadgePill"

const TEXTS = { viewPerson: ["看 TA →", "View person →"] } as const

/**
 * Both looks share this, so the buttons of a pending row fade alike.
 */
const disabled = { box: { opacity: 0.4 } }
/**
 * Chosen by position in the actions list: index 0 takes "first", later ones take "other". With
 * Accept and Decline, Accept is filled with ink and Decline stays pale.
 */
const ACTION_LOOKS = {
  first: {
    box: { backgroundColor: MARITIME.ink, borderColor: MARITIME.ink },
    text: { color: MARITIME.onDark },
    disabled,
  },
  other: {
    box: { backgroundColor: MARITIME.notice, borderColor: MARITIME.line },
    text: { color: MARITIME.ink },
    disabled,
  },
} satisfies Record<string, ButtonLook>

type InboxRowProps = {
  unread?: boolean
  avatarText: string
  avatarTone: string
  name: string
  sub: string
  /**
   * An empty string is left out just like a missing body.
   */
  body?: string
  badge?: Badge
  time: string
  /** The first one is the one to take. */
  actions?: ReadonlyArray<{ label: string; onPress: () => void }>
  /** Opens the entry; without it the entry is no button. */
  onPress?: () => void
  /** An action is under way. */
  pending?: boolean
  /** Where a tap leads. */
  chevron?: string
  /**
   * Without this the body is cut off after four lines.
   */
  unclampedBody?: boolean
}

/** One entry of the inbox: who, what about, when, and what to do about it. */
export function InboxRow(props: InboxRowProps) {
  // A missing list of actions counts as an empty one, and neither draws the button row. Labels
  // serve as React keys, so they have to differ within one entry. While pending is set, each
  // button is disabled but the entry itself can still be opened.
  const { unread, avatarTone, actions = [], onPress, pending } = props
  return (
    <StripedPanel color={avatarTone} unread={unread}>
      {onPress ? (
        <Pressable onPress={onPress} style={styles.content}>
          <Content {...props} />
        </Pressable>
      ) : (
        <View style={styles.content}>
          <Content {...props} />
        </View>
      )}
      {actions.length > 0 && (
        <View style={styles.actions}>
          {actions.map((action, index) => (
            <Button
              key={action.label}
              {...action}
              look={ACTION_LOOKS[index === 0 ? "first" : "other"]}
              size="small"
              disabled={pending}
              style={styles.action}
            />
          ))}
        </View>
      )}
    </StripedPanel>
  )
}

/**
 * Returns a fragment, so its parts become direct children of the frame and get their spacing from
 * the gap in styles.content.
 */
function Content(props: InboxRowProps) {
  const { avatarText, avatarTone, name, sub, body, badge, time, onPress, chevron, unclampedBody } = props
  const t = useOwnTexts(TEXTS)
  return (
    <>
      <View style={styles.head}>
        <Avatar avatar={{ glyph: avatarText, bg: avatarTone, isEmoji: false }} size={42} />
        <View style={styles.names}>
          <Text variant="heading" numberOfLines={2}>
            {name}
          </Text>
          <Text variant="kicker" tone="dim" numberOfLines={2} style={styles.capitals}>
            {sub}
          </Text>
        </View>
        {badge && <BadgePill badge={badge} />}
      </View>
      {!!body && (
        <Text variant="body" tone="soft" numberOfLines={unclampedBody ? undefined : 4} style={styles.body}>
          {body}
        </Text>
      )}
      <View style={styles.foot}>
        <Text variant="kicker" tone="dim" style={styles.capitals}>
          {time}
        </Text>
        {onPress && (
          <Text variant="caption" tone="brass" bold>
            {chevron ?? t.viewPerson}
          </Text>
        )}
      </View>
    </>
  )
}

/**
 * The names column is at least 42 high, like the avatar, so a short name and sub are centred
 * beside it. Its minWidth of 0 lets a long name shrink and wrap instead of pushing the badge out.
 * The actions repeat the left padding of 18 to line up with the content, and need no top padding
 * because the content ends with 12 of its own.
 */
const styles = StyleSheet.create({
  content: { gap: 10, padding: 14, paddingBottom: 12, paddingLeft: 18 },
  head: { flexDirection: "row", alignItems: "flex-start", gap: 11 },
  names: { flex: 1, minWidth: 0, minHeight: 42, justifyContent: "center", gap: 1 },
  capitals: { letterSpacing: 0, textTransform: "uppercase" },
  body: { maxWidth: 760 },
  foot: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
  actions: { flexDirection: "row", gap: 10, maxWidth: 460, padding: 14, paddingTop: 0, paddingLeft: 18 },
  action: { flexGrow: 1, flexShrink: 1 },
})
