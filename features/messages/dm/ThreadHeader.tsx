/*
 * Draws the top of a direct conversation: a way back, the other member's avatar and name, and a
 * button for reporting or blocking. The peer given by the caller supplies the picture and name,
 * and `usePeerDetails` adds a second line when it has something to say. Navigation and the menu
 * are left to the callbacks.
 */
import { StyleSheet, View } from "react-native"
import type { PeerSummary } from "@/core/queries/dmList"
import { Avatar } from "@/ui/Avatar"
import { CompactPageHeader } from "@/ui/CompactPageHeader"
import { Pressable } from "@/ui/Pressable"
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
  /**
   * Can't be reached while the peer has no id, as the button is disabled then.
   */
  onMore: () => void
}

/** Who the other member is, the way back, and the way to safety. */
export function ThreadHeader({ peer, onBack, onOpenProfile, onMore }: ThreadHeaderProps) {
  const t = useOwnTexts({ more: ["更多 · 举报或拉黑", "More · report or block"] })
  const details = usePeerDetails(peer)
  // The avatar's colour; a school without an entry in the map gets the near-black one.
  const colour = SCHOOL_TONE.get(peer.school) ?? MARITIME.nearBlack
  // Name and picture form one pressable, disabled when `onOpenProfile` is absent, so they still
  // show but lead nowhere.
  return (
    <CompactPageHeader
      onBack={onBack}
      border={false}
      title={
        <View style={styles.line}>
          <Pressable disabled={!onOpenProfile} onPress={onOpenProfile} style={styles.peer}>
            <Avatar avatar={peerAvatar(peer, colour)} size={30} radius={15} />
            <View style={styles.words}>
              <Text role="heading" aria-level={1} variant="heading" numberOfLines={1}>
                {maskPeerName(peer.name)}
              </Text>
              {details !== "" && (
                <Text variant="caption" tone="dim" numberOfLines={1} style={styles.details}>
                  {details}
                </Text>
              )}
            </View>
          </Pressable>
          <Pressable aria-label={t.more} disabled={!peer.id} onPress={onMore} style={styles.more}>
            <Text variant="title">⋮</Text>
          </Pressable>
        </View>
      }
    />
  )
}

/**
 * `minWidth: 0` lets the name shrink below its natural width, so that a long one is cut to one
 * line and doesn't push the menu button out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, marginVertical: -2 },
  peer: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flexShrink: 1, minWidth: 0 },
  details: { marginTop: -2 },
  more: { alignItems: "center", justifyContent: "center" },
})
