/*
 * Draws the top line of a notice: the icon of its kind, the title with a dot while it is unread,
 * and at the right a short text with its standing and age. standingOf reduces the offer and the
 * read flag to one key, and that key picks both the words in TEXTS and the colour in COLORS, so
 * the two tables must keep the same keys.
 */
import { StyleSheet, View } from "react-native"
import type { InboxNotice } from "@/core/queries/inbox"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import { relTime } from "@/ui/relTime"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { shipNewsIcon } from "./noticeKinds"
import type { NoticeOffer } from "./noticeOffer"

const TEXTS = {
  forwarded: ["已代转", "FORWARDED"],
  declined: ["已婉拒", "DECLINED"],
  pending: ["待确认", "CONFIRM"],
  unconfirmed: ["点一下确认", "TAP TO CONFIRM"],
} as const

const COLORS = {
  forwarded: MARITIME.brassDeep,
  declined: MARITIME.dim,
  pending: MARITIME.red,
  unconfirmed: MARITIME.dim,
}

/**
 * An intro has a standing whether read or not, and a status other than forwarded or declined
 * counts as pending. A bare notice has one only until it is read; person and link offers have
 * none.
 */
function standingOf(offer: NoticeOffer, isRead: boolean): keyof typeof TEXTS | undefined {
  if (offer.form !== "intro") return offer.form === "bare" && !isRead ? "unconfirmed" : undefined
  return offer.status === "forwarded" || offer.status === "declined" ? offer.status : "pending"
}

export function NoticeHead({ item, title, offer }: { item: InboxNotice; title: string; offer: NoticeOffer }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const time = relTime(item.createdAt, language, useNow())
  // Undefined for a link offer, for example: then no standing word is passed to joinFacts and the
  // text takes the dim colour.
  const standing = standingOf(offer, item.read)
  return (
    <View style={styles.head}>
      <Text aria-hidden style={styles.icon}>
        {shipNewsIcon(item.kind)}
      </Text>
      <View style={styles.titleLine}>
        <Text variant="body" bold style={[styles.title, offer.form === "intro" && styles.asking]}>
          {title}
        </Text>
        {!item.read && <View testID="notice-unread" style={styles.dot} />}
      </View>
      <Text variant="kicker" style={[styles.meta, { color: standing ? COLORS[standing] : MARITIME.dim }]}>
        {joinFacts(standing && t[standing], time)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  icon: { minWidth: 22, fontSize: 17, lineHeight: 22, textAlign: "center" },
  titleLine: { flex: 1, flexDirection: "row", alignItems: "flex-start", gap: 6 },
  title: { flexShrink: 1 },
  asking: { color: MARITIME.red },
  dot: { width: 7, height: 7, marginTop: 8, borderRadius: 4, backgroundColor: MARITIME.red },
  meta: { maxWidth: "42%", marginTop: 3, letterSpacing: 0, textAlign: "right" },
})
