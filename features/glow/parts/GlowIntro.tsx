/*
 * Draws the top of the glow screen: a section label and three rows to press, for the pool, the
 * member's test progress and the received lights. The helpers in stampTexts work the changing
 * texts out from the standing and the two reads, so nothing is stored here. Entry and inbox
 * presses go to the caller, while the progress row opens the persona tests itself.
 */
import { StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import { openPage } from "@/ui/navigation"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { StampRow } from "@/ui/sections/StampRow"
import { Text } from "@/ui/Text"
import type { GlowInbox, GlowPool, GlowRead } from "../state/glowRecords"
import type { GlowStanding } from "../state/useGlowStanding"
import { entryMeta, inboxStamp, poolNote, progressStamp } from "./stampTexts"

/**
 * The path has to stay a literal, as the bundler resolves required assets at build time.
 */
const bottlePicture = require("@/assets/landing/feature-bottle.png")

type GlowIntroProps = {
  standing: GlowStanding
  pool: GlowRead<GlowPool>
  /** None while the signature is not in the pool. */
  inbox: GlowRead<GlowInbox> | undefined
  wide: boolean
  onEntryAction: () => void
  onInboxStamp: () => void
}

function openPersonaTests() {
  haptics.selectionTick()
  openPage("/(auth)/profile-burst")
}

/**
 * In the lower rows style and onPress come after the spread stamp, so they win over fields of the
 * same name; glyph and tone come before it and would lose.
 */
export function GlowIntro({ standing, pool, inbox, wide, onEntryAction, onInboxStamp }: GlowIntroProps) {
  return (
    <View style={styles.stack}>
      <MaritimeSectionLabel title="同频亮灯" right={poolNote(standing, pool)} />
      <Text variant="caption" tone="dim">
        ↑ 暗投 · 先看同频指数和画像签名 · 双向才揭开名片 · 不公开
      </Text>
      <StampRow
        image={bottlePicture}
        tone="match"
        title="同频候选 · 双向亮灯"
        desc="先围观匿名候选；基线达标并选择入池后可以亮灯，互亮才揭开名片。"
        meta={entryMeta(standing, pool)}
        onPress={onEntryAction}
      />
      <View style={[styles.stack, wide && styles.pair]}>
        <StampRow
          glyph="◐"
          tone="bottle"
          {...progressStamp(standing)}
          style={wide && styles.half}
          onPress={openPersonaTests}
        />
        <StampRow
          glyph="↯"
          tone="meet"
          {...inboxStamp(standing, inbox)}
          style={wide && styles.half}
          onPress={onInboxStamp}
        />
      </View>
    </View>
  )
}

/**
 * Both halves need the same flex to split the row evenly, so half goes together with pair, only
 * when wide.
 */
const styles = StyleSheet.create({
  stack: { gap: 10 },
  pair: { flexDirection: "row" },
  half: { flex: 1 },
})
