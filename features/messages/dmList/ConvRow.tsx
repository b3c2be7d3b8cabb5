import { useRouter } from "expo-router"
import { memo } from "react"
import { Pressable, StyleSheet, View } from "react-native"
import type { DmConversation } from "@/core/queries/dmList"
import { badgeText } from "@/shell/unreadCounts"
import { Avatar } from "@/ui/Avatar"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { maskPeerName, personTone } from "@/ui/person"
import { relTime } from "@/ui/relTime"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { peerAvatar } from "../dm/peerAvatar"
import { usePeerDetails } from "../dm/usePeerDetails"

const TEXTS = {
  classmate: ["同学", "Classmate"],
  me: ["我：", "Me: "],
  start: ["点开始聊", "Tap to start chatting"],
} as const

/** One conversation of the list; a tap opens it. Remembered, as the list draws all its rows anew while it is scrolled. */
export const ConvRow = memo(function ConvRow({ item }: { item: DmConversation }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const router = useRouter()
  const now = useNow()
  const { id, peer, lastMsgPreview, lastMsgFromMe, lastMsgAt, unread } = item
  const tone = personTone(peer.id || peer.name || "·", peer.school)
  const details = usePeerDetails(peer)
  const isUnread = unread > 0
  const preview = lastMsgPreview ? (lastMsgFromMe ? t.me : "") + lastMsgPreview : t.start

  return (
    <PaperPanel texture={false} screws={false} style={isUnread && styles.unread}>
      <Pressable
        role="button"
        onPress={() => router.push({ pathname: "/dm/[id]", params: { id } })}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={[styles.stripe, { backgroundColor: isUnread ? MARITIME.red : tone }]} />
        <Avatar avatar={peerAvatar(peer, tone)} size={46} radius={6} />
        <View style={styles.words}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {maskPeerName(peer.name)}
            </Text>
            <Text style={styles.time}>{relTime(lastMsgAt, language, now)}</Text>
          </View>
          <Text numberOfLines={1} style={styles.details}>
            {details || t.classmate}
          </Text>
          <Text numberOfLines={1} style={[styles.preview, isUnread && styles.unreadPreview]}>
            {preview}
          </Text>
        </View>
        <View style={styles.end}>
          {isUnread && <Text style={styles.badge}>{badgeText(unread)}</Text>}
          <Text aria-hidden style={[styles.arrow, { color: tone }]}>
            →
          </Text>
        </View>
      </Pressable>
    </PaperPanel>
  )
})

const styles = StyleSheet.create({
  unread: { borderColor: MARITIME.red },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 12,
    paddingRight: 14,
    paddingLeft: 18,
  },
  pressed: { opacity: 0.7 },
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  nameLine: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: 10 },
  name: {
    flexShrink: 1,
    color: MARITIME.ink,
    fontFamily: FONT.serif,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: "700",
  },
  time: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 10, lineHeight: 16 },
  details: { color: MARITIME.dim, fontSize: 11, lineHeight: 16 },
  preview: { marginTop: 2, color: MARITIME.dim, fontSize: 14, lineHeight: 20 },
  unreadPreview: { color: MARITIME.ink, fontWeight: "600" },
  end: { alignItems: "flex-end", gap: 4 },
  badge: {
    minWidth: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: MARITIME.red,
    color: MARITIME.onDark,
    fontSize: 11,
    lineHeight: 20,
    fontWeight: "700",
    textAlign: "center",
    overflow: "hidden",
  },
  arrow: { fontSize: 16, lineHeight: 20 },
})
