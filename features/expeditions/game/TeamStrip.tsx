/*
 * Shows the viewer's team as a wrapping strip of badges, with a link to the team's pod when there
 * is one. What a badge may tell about a teammate is decided in mateLook; the badge draws the
 * colour, letter and caption it returns and links to a profile only if it gets an id.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { openPod, openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import type { ExpeditionMate } from "../records/detail"
import { mateLook } from "./mateLook"

type TeamStripProps = { mates: readonly ExpeditionMate[]; podId: string; teamLabel: string }

/**
 * An empty podId leaves out the link, and an empty teamLabel falls back to a general title. Badges
 * are keyed by the teammate's ref, so they keep their identity when the order changes; the index
 * stands in where ref is empty.
 */
export function TeamStrip({ mates, podId, teamLabel }: TeamStripProps) {
  return (
    <PaperPanel textureOpacity={0.07} contentStyle={styles.content}>
      <View style={styles.header}>
        <Text role="heading" variant="heading" style={styles.title}>
          {teamLabel || "我的队"}
        </Text>
        {!!podId && (
          <Button
            role="link"
            look="link"
            size="small"
            icon="chatbubbles"
            label="队内暗号舱 →"
            onPress={() => openPod(podId)}
          />
        )}
      </View>
      {mates.length === 0 ? (
        <Text variant="small" tone="soft">
          还没队友进来 · 凑齐就并肩闯点位
        </Text>
      ) : (
        <View style={styles.strip}>
          {mates.map((mate, index) => (
            <MateBadge key={mate.ref || index} mate={mate} />
          ))}
        </View>
      )}
      <Text variant="caption" tone="dim">
        队友是双盲候选 · 未亮身份的只显示脱敏代号，双方都亮才开私聊，一起玩过不等于强推真名
      </Text>
    </PaperPanel>
  )
}

function MateBadge({ mate }: { mate: ExpeditionMate }) {
  const { color, letter, caption, profileId } = mateLook(mate)
  // The viewer's own ring is drawn at 0.75 opacity and the others at 0.25, so it stands out in the
  // strip.
  const ring = { borderColor: withAlpha(color, mate.me ? 0.75 : 0.25) }
  const badge = (
    <View style={styles.mate}>
      <View aria-hidden style={[styles.ring, ring]}>
        <View style={[styles.disc, { backgroundColor: color }]}>
          <Text allowFontScaling={false} style={styles.letter}>
            {letter}
          </Text>
        </View>
      </View>
      <Text variant="caption" bold numberOfLines={1}>
        {caption}
      </Text>
      {!!mate.roleLabel && (
        <Text variant="caption" tone="dim" centered>
          {mate.roleLabel}
        </Text>
      )}
    </View>
  )
  // mateLook returns an empty profileId for the viewer and for a teammate not yet revealed, so
  // those badges cannot be pressed.
  return profileId ? <Pressable onPress={() => openProfile(profileId)}>{badge}</Pressable> : badge
}

/**
 * The ring has no size of its own: the 42 disc plus 2 of padding and 2 of border on each side
 * makes 50, and the large radius keeps it round. The mate's maxWidth of 110 makes a long caption
 * end on its single line instead of widening the badge.
 */
const styles = StyleSheet.create({
  content: { gap: 10, padding: 18 },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  title: { flexShrink: 1 },
  strip: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  mate: { minWidth: 64, maxWidth: 110, alignItems: "center" },
  ring: { marginBottom: 4, padding: 2, borderWidth: 2, borderRadius: 999 },
  disc: { width: 42, height: 42, alignItems: "center", justifyContent: "center", borderRadius: 21 },
  letter: { fontSize: 16, fontWeight: "900", color: MARITIME.onDark },
})
