/*
 * Draws three equal tiles in a row, each of which opens the shout composer for its own kind. A
 * tile compares the viewer's portrait percentage with the gate for heavy kinds, and that one
 * result decides the spoken label, the press, the opacity and how the name is laid out. A locked
 * tile stays pressable, so that a press can explain the lock and offer the way to the profile.
 */
import { Image, StyleSheet, View } from "react-native"
import { HEAVY_GATE_PCT } from "@/core/progression/gates"
import { usePortrait } from "@/core/queries/portraitPct"
import { FittedLine } from "@/ui/FittedLine"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { openShoutComposer } from "./ShoutComposerHost"
import { isHeavyShout, SHOUT_KINDS, type ShoutKind } from "./shoutKinds"

/**
 * Chinese first, English second. The 60% is part of the words and doesn't follow HEAVY_GATE_PCT,
 * so the two have to be changed together.
 */
const TEXTS = {
  locked: [" · 锁", " · LOCKED"],
  spokenLocked: ["，画像百分之六十解锁", ", unlocks at 60% profile"],
  unlock: [
    "画像 ≥ 60% 才能发 约吃饭 / 约进校 · 去完善画像",
    "Profile ≥ 60% required for meals and campus visits · complete your profile",
  ],
} as const

/** The chat home's row of ways to shout. */
export function ShoutKindTiles() {
  return (
    <View style={styles.row}>
      <ShoutKindTile kind="coffee" />
      <ShoutKindTile kind="meal" />
      <ShoutKindTile kind="campus" />
    </View>
  )
}

function ShoutKindTile({ kind }: { kind: ShoutKind }) {
  const t = useOwnTexts(TEXTS)
  const label = useText()(`tabs.chat.shout_${kind}_label`)
  const { show } = useToast()
  // A portrait that isn't there counts as 0, so heavy kinds stay locked until a percentage is
  // known.
  const pct = usePortrait()?.pct ?? 0
  // A percentage equal to the gate unlocks; kinds that aren't heavy ignore it.
  const isLocked = isHeavyShout(kind) && pct < HEAVY_GATE_PCT
  return (
    <Pressable
      aria-label={isLocked ? label + t.spokenLocked : label}
      onPress={() => (isLocked ? show(t.unlock, { ms: 2_600, href: "/bio-edit" }) : openShoutComposer(kind))}
      style={[styles.tile, isLocked && styles.locked]}
    >
      <Image source={SHOUT_KINDS[kind].picture} aria-hidden style={styles.picture} />
      {/* In English the locked name is longer than any shrinking can fit, so it may wrap. */}
      {isLocked ? (
        <Text style={styles.label}>{label + t.locked}</Text>
      ) : (
        <FittedLine smallestScale={0.82} style={styles.label}>
          {label}
        </FittedLine>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  tile: {
    flex: 1,
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 3,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  locked: { opacity: 0.64 },
  picture: { width: 30, height: 30, borderRadius: 6 },
  label: {
    color: MARITIME.ink,
    fontFamily: FONT.serif,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: "700",
    textAlign: "center",
  },
})
