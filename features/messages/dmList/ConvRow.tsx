/*
 * Draws one row of the conversation list: picture, name, time, details, a preview of the last
 * message and the unread count. The peer's colour is worked out once and shared by the panel, the
 * picture and the arrow. Unread messages change the panel, the preview's weight and tone, and the
 * bubble. Missing details and previews are replaced by standing texts, so those lines don't stay
 * blank.
 */
import { StyleSheet, View } from "react-native"
import type { DmConversation } from "@/core/queries/dmList"
import { badgeText } from "@/shell/unreadCounts"
import { Avatar } from "@/ui/Avatar"
import { CountBubble } from "@/ui/CountBubble"
import { useIsHidden } from "@/ui/hiddenItems"
import { openThread } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { maskPeerName, personTone } from "@/ui/person"
import { relTime } from "@/ui/relTime"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { peerAvatar } from "../dm/peerAvatar"
import { usePeerDetails } from "../dm/usePeerDetails"
import { StripedPanel } from "../lists/StripedPanel"

const TEXTS = {
  classmate: ["同学", "Classmate"],
  me: ["我：", "Me: "],
  start: ["点开始聊", "Tap to start chatting"],
} as const

/** One conversation of the list; a tap opens it. */
export function ConvRow({ item }: { item: DmConversation }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const now = useNow()
  const { id, peer, lastMsgPreview, lastMsgFromMe, lastMsgAt, unread } = item
  // The id comes first, so a new name doesn't change what the colour is drawn from. Name and dot
  // only step in when it is empty.
  const tone = personTone(peer.id || peer.name || "·", peer.school)
  // Empty when neither school, class nor employer is known; the row then says "Classmate".
  const details = usePeerDetails(peer)
  // The text in the bubble; when it is empty, no bubble is drawn.
  const count = badgeText(unread)
  const isUnread = unread > 0
  // The list names no message, only the time of the last one.
  const isReported = useIsHidden()("dm_message", lastMsgAt)
  // The hidden mark is looked up by the message's time, so whoever hides a message for this list
  // must use that same time as the key. A retraction hides by message id instead and reaches this
  // row through the refreshed list. "See you" from the member reads "Me: See you"; an empty or
  // hidden preview gives the starting text without "Me: ".
  const preview = lastMsgPreview && !isReported ? (lastMsgFromMe ? t.me : "") + lastMsgPreview : t.start

  // The row knows the conversation but no particular meetup, hence `meetupId: null`.
  return (
    <StripedPanel color={tone} unread={isUnread}>
      <Pressable onPress={() => openThread({ id, meetupId: null })} style={styles.row}>
        <Avatar avatar={peerAvatar(peer, tone)} size={46} />
        <View style={styles.words}>
          <View style={styles.nameLine}>
            <Text variant="heading" numberOfLines={1} style={styles.name}>
              {maskPeerName(peer.name)}
            </Text>
            <Text variant="meta" tone="dim">
              {relTime(lastMsgAt, language, now)}
            </Text>
          </View>
          <Text variant="caption" tone="dim" numberOfLines={1}>
            {details || t.classmate}
          </Text>
          <Text variant="body" tone={isUnread ? "ink" : "dim"} bold={isUnread} numberOfLines={1}>
            {preview}
          </Text>
        </View>
        <View style={styles.end}>
          {!!count && <CountBubble count={count} />}
          <Text aria-hidden variant="reading" style={{ color: tone }}>
            →
          </Text>
        </View>
      </Pressable>
    </StripedPanel>
  )
}

/**
 * `minWidth: 0` lets the column of words become narrower than its text, so long lines are cut
 * instead of pushing the count and arrow out. `flexShrink` on the name does the same in favour of
 * the time beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 12, paddingLeft: 18 },
  words: { flex: 1, minWidth: 0, gap: 1 },
  nameLine: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: 10 },
  name: { flexShrink: 1 },
  end: { alignItems: "center", gap: 4 },
})
