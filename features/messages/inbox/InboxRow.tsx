import { Pressable, StyleSheet, View } from "react-native"
import { Avatar } from "@/ui/Avatar"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { type Badge, BadgePill } from "./invite/BadgePill"

type InboxRowProps = {
  unread?: boolean
  avatarText: string
  avatarTone: string
  name: string
  sub: string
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
  unclampedBody?: boolean
}

/** One entry of the inbox: who, what about, when, and what to do about it. */
export function InboxRow(props: InboxRowProps) {
  const { unread = false, avatarTone, actions = [], onPress, pending = false } = props
  return (
    <PaperPanel texture={false} screws={false} style={unread && styles.unread}>
      <View style={[styles.stripe, { backgroundColor: unread ? MARITIME.red : avatarTone }]} />
      {onPress ? (
        <Pressable
          role="button"
          onPress={onPress}
          style={({ pressed }) => [styles.content, pressed && styles.pressed]}
        >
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
            <Pressable
              key={action.label}
              role="button"
              disabled={pending}
              onPress={action.onPress}
              style={[styles.action, index === 0 && styles.firstAction, pending && styles.pending]}
            >
              <Text style={[styles.actionLabel, index === 0 && styles.firstActionLabel]}>{action.label}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </PaperPanel>
  )
}

function Content(props: InboxRowProps) {
  const { avatarText, avatarTone, name, sub, body, badge, time, onPress, unclampedBody = false } = props
  const t = useOwnTexts({ viewPerson: ["看 TA →", "View person →"] })
  return (
    <>
      <View style={styles.head}>
        <Avatar avatar={{ glyph: avatarText, bg: avatarTone, isEmoji: false }} size={42} radius={5} />
        <View style={styles.names}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={2} style={styles.sub}>
            {sub}
          </Text>
        </View>
        {badge && <BadgePill badge={badge} />}
      </View>
      {body ? (
        <Text numberOfLines={unclampedBody ? undefined : 4} style={styles.body}>
          {body}
        </Text>
      ) : null}
      <View style={styles.foot}>
        <Text style={styles.time}>{time}</Text>
        {onPress && <Text style={styles.chevron}>{props.chevron ?? t.viewPerson}</Text>}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  unread: { borderColor: MARITIME.red },
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4 },
  content: { gap: 10, paddingTop: 14, paddingBottom: 12, paddingRight: 14, paddingLeft: 18 },
  pressed: { opacity: 0.7 },
  head: { flexDirection: "row", alignItems: "flex-start", gap: 11 },
  names: { flex: 1, minWidth: 0, minHeight: 42, justifyContent: "center", gap: 3 },
  name: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 15, lineHeight: 21, fontWeight: "700" },
  sub: {
    color: MARITIME.dim,
    fontFamily: FONT.mono,
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.6,
    textTransform: "uppercase",
  },
  body: { maxWidth: 760, color: MARITIME.inkSoft, fontSize: 14, lineHeight: 22 },
  foot: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
  time: {
    color: MARITIME.dim,
    fontFamily: FONT.mono,
    fontSize: 10,
    lineHeight: 16,
    letterSpacing: 1,
    textTransform: "uppercase",
  },
  chevron: { color: MARITIME.brassDeep, fontSize: 12, lineHeight: 16, fontWeight: "600" },
  actions: {
    flexDirection: "row",
    gap: 10,
    maxWidth: 460,
    paddingBottom: 14,
    paddingRight: 14,
    paddingLeft: 18,
  },
  action: {
    flex: 1,
    minHeight: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  firstAction: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
  pending: { opacity: 0.4 },
  actionLabel: { color: MARITIME.ink, fontSize: 14, fontWeight: "600" },
  firstActionLabel: { color: "#ffffff" },
})
