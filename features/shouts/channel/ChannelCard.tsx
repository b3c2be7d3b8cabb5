/*
 * Draws the framed card that the channel's lists share, with a head line above whatever the caller
 * passes as children. The head has emoji, label and tag at the left and the status with the age at
 * the right. CardActions is a row of its own, which a caller places among the children when the
 * card has controls. Both rows can wrap, and both push their last part to the right with an
 * automatic left margin.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { agoOf } from "@/ui/agoOf"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"

/**
 * Laid over the card style, so a look names only what differs. The calling look trades padding for
 * border: 5 + 12 = 17, the same as the plain card's 1 + 16, which keeps the text of both in line.
 */
const LOOKS = StyleSheet.create({
  plain: {},
  /** Somebody is waiting. */
  calling: { paddingLeft: 12, borderLeftWidth: 5, borderColor: MARITIME.red },
  muted: { borderColor: MARITIME.hairline, backgroundColor: MARITIME.veil },
})

type ChannelCardProps = {
  look?: keyof typeof LOOKS
  /**
   * Emoji and label may each be undefined: the head drops the missing one before joining, so no
   * stray space is left.
   */
  emoji: string | undefined
  label: string | undefined
  labelColor?: string
  /** After the label. */
  tag?: ReactNode
  /** Before the age. */
  status?: string
  statusColor?: string
  time: string
  testID: string
  children: ReactNode
}

/** The frame and head line of a shout, an idea or a bounty. */
export function ChannelCard(props: ChannelCardProps) {
  // The defaults also apply when a caller passes undefined, so a status without a colour of its
  // own ends up dim.
  const {
    look = "plain",
    emoji,
    label,
    labelColor = MARITIME.ink,
    tag,
    status,
    statusColor = MARITIME.dim,
  } = props
  const [language] = useLocale()
  const age = agoOf(props.time, language, useNow())
  return (
    <View testID={props.testID} style={[styles.card, LOOKS[look]]}>
      <View style={styles.head}>
        <Text variant="body" bold style={{ color: labelColor }}>
          {[emoji, label].filter(Boolean).join(" ")}
        </Text>
        {tag}
        <Text variant="meta" style={[styles.status, { color: statusColor }]}>
          {joinFacts(status, age)}
        </Text>
      </View>
      {props.children}
    </View>
  )
}

/** A card's controls: the small ones at the left, and at the right what the card is for. */
export function CardActions({ aside, children }: { aside: ReactNode; children: ReactNode }) {
  // The aside may be false, which React leaves out; the main group still sits at the right because
  // of its own margin.
  return (
    <View style={styles.actions}>
      {aside}
      <View style={styles.main}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.notice,
  },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  status: { marginLeft: "auto" },
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, marginTop: 2 },
  main: {
    flexDirection: "row",
    flexWrap: "wrap",
    flexShrink: 1,
    justifyContent: "flex-end",
    gap: 8,
    marginLeft: "auto",
  },
})
