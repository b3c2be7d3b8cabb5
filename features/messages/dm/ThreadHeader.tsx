import { Pressable, StyleSheet, View } from "react-native"
import type { PeerSummary } from "@/core/queries/dmList"
import { Avatar } from "@/ui/Avatar"
import { CompactPageHeader } from "@/ui/CompactPageHeader"
import { FONT } from "@/ui/fonts"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { maskPeerName } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { peerAvatar } from "./peerAvatar"
import { usePeerDetails } from "./usePeerDetails"

type ThreadHeaderProps = {
  peer: PeerSummary
  onBack: () => void
  /** Absent while the other member's profile stays closed. */
  onOpenProfile?: () => void
  onMore: () => void
}

/** Who the other member is, the way back, and the way to safety. */
export function ThreadHeader({ peer, onBack, onOpenProfile, onMore }: ThreadHeaderProps) {
  const t = useOwnTexts({ more: ["更多 · 举报或拉黑", "More · report or block"] })
  const details = usePeerDetails(peer)
  const colour = SCHOOL_TONE.get(peer.school) ?? MARITIME.nearBlack
  return (
    <CompactPageHeader
      onBack={onBack}
      border={false}
      title={
        <View style={styles.line}>
          <Pressable
            role={onOpenProfile && "button"}
            disabled={!onOpenProfile}
            onPress={onOpenProfile}
            style={({ pressed }) => [styles.peer, pressed && styles.pressed]}
          >
            <Avatar avatar={peerAvatar(peer, colour)} size={30} radius={15} />
            <View style={styles.words}>
              <Text role="heading" numberOfLines={1} style={styles.name}>
                {maskPeerName(peer.name)}
              </Text>
              {details !== "" && (
                <Text numberOfLines={1} style={styles.details}>
                  {details}
                </Text>
              )}
            </View>
          </Pressable>
          <Pressable
            role="button"
            aria-label={t.more}
            hitSlop={8}
            onPress={onMore}
            style={({ pressed }) => [styles.more, pressed && styles.pressed]}
          >
            <Text style={styles.dots}>⋮</Text>
          </Pressable>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  peer: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: 10 },
  pressed: { opacity: 0.6 },
  words: { flexShrink: 1, minWidth: 0 },
  name: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 16, lineHeight: 21, fontWeight: "900" },
  details: { color: MARITIME.dim, fontSize: 11, lineHeight: 15 },
  more: { width: 40, height: 40, marginVertical: -2, alignItems: "center", justifyContent: "center" },
  dots: { color: MARITIME.ink, fontSize: 20, lineHeight: 24, fontWeight: "700" },
})
