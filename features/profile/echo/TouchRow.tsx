/*
 * Draws one touch: an icon for its kind, who it came from, what it was about and how long ago.
 * Flares get red on the border, badge and text. An empty fromId stands for a masked sender and
 * takes away both the tap and the arrow.
 */
import { StyleSheet, View } from "react-native"
import type { EchoTouch } from "@/core/queries/echo"
import { track } from "@/core/telemetry/track"
import { Icon, type IconName } from "@/ui/Icon"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { signalAge } from "../lists/ages"
import { Age, FLARE_RED, RoundBadge, RowLine, RowNameLine, RowPanel } from "../lists/RowParts"

/**
 * A Map keyed by plain strings, since the kind is not narrowed to these five. One without an entry
 * falls back to the ellipse icon, so a new kind still gets a row.
 */
const TOUCH_KIND_ICONS = new Map<string, IconName>([
  ["poke", "hand-left"],
  ["echo", "radio"],
  ["signal", "flag"],
  ["card", "sparkles"],
  ["flare", "flame"],
])

/** Leads to whoever touched the member, unless they are masked. */
export function TouchRow({ touch }: { touch: EchoTouch }) {
  const { fromId, kind, kindLabel, name, memberNo, unseen, anchor, at } = touch
  // One flag drives the three red parts, which keeps them in step.
  const isFlare = kind === "flare"

  function open(): void {
    // Records what kind of touch was opened, and not whose it was.
    track("echo_touch_open", { kind })
    openProfile(fromId, { from: "echo" })
  }

  // The handler and the arrow hang on the same fromId test; keep them together, or a row would
  // promise a page it can't open.
  return (
    <Pressable onPress={fromId ? open : undefined}>
      <RowPanel style={isFlare && styles.flarePanel}>
        <RowLine
          badge={
            <RoundBadge look={isFlare ? "flare" : "light"} icon={TOUCH_KIND_ICONS.get(kind) ?? "ellipse"} />
          }
          end={
            <View style={styles.end}>
              <Age time={at} words={signalAge} />
              {!!fromId && <Icon name="chevron-forward" size={14} />}
            </View>
          }
        >
          <RowNameLine name={name} memberNo={memberNo}>
            {unseen && <View accessible role="img" aria-label="未读" style={styles.dot} />}
          </RowNameLine>
          <Text variant="small" tone="dim" style={isFlare && styles.flareText}>
            {anchor ? `${kindLabel} · 因为你的「${anchor}」` : kindLabel}
          </Text>
        </RowLine>
      </RowPanel>
    </Pressable>
  )
}

/**
 * The dot's radius is more than half of its 7 points, which makes it a full circle.
 */
const styles = StyleSheet.create({
  flarePanel: { borderColor: FLARE_RED },
  flareText: { color: FLARE_RED },
  end: { flexDirection: "row", alignItems: "center", gap: 2 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: MARITIME.vermilion },
})
