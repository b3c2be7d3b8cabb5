/*
 * Shows the preset avatars as a row of tiles that scrolls sideways and works as a radio group. It
 * holds no selection of its own: the parent passes the picked value in as `chosen`, a tap hands
 * the tile's value to `onChoose`, and the tick moves only once the parent renders again with that
 * value. Labels come from the presets themselves, the other wording from the texts here.
 */
import { Image, StyleSheet, View } from "react-native"
import { AVATAR_WOLF_PRESETS, wolfAvatarUri } from "@/ui/avatarValue"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { SidewaysScroll } from "@/ui/SidewaysScroll"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { SECTION_SPACING } from "../parts/EditorSection"

/**
 * Pairs run Chinese first, then English. The `choose` entry holds functions, since each tile puts
 * its own label into the sentence that a screen reader speaks.
 */
const TEXTS = {
  heading: ["选择你的沃夫分身", "Choose your Zuvazoz Erav"],
  lead: [
    "同一位船长，十二种同行气质；左右滑动选择，小头像会自动显示特写。",
    "One captain, twelve roles. Swipe to choose; small avatars use a close crop automatically.",
  ],
  choose: [(label: string) => `选择${label}头像`, (label: string) => `Choose ${label} avatar`],
} as const

/**
 * A `chosen` that matches no preset is fine: then no tile is ticked or announced as checked.
 */
export function WolfStrip({ chosen, onChoose }: { chosen: string; onChoose: (value: string) => void }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text variant="heading">{t.heading}</Text>
        <Text variant="kicker" tone="dim">
          IMAGE2 · 12
        </Text>
      </View>
      <Text variant="caption" tone="dim">
        {t.lead}
      </Text>
      <SidewaysScroll inset={SECTION_SPACING} keyboardShouldPersistTaps="handled">
        <View role="radiogroup" aria-label={t.heading} style={styles.tiles}>
          {AVATAR_WOLF_PRESETS.map(({ value, filename, bg, ...names }) => {
            // Presets carry both names, so the language is needed here besides `t`; whatever isn't
            // "en" gets the plain `label`.
            const label = language === "en" ? names.labelEn : names.label
            const isChosen = value === chosen
            return (
              <Pressable
                key={value}
                role="radio"
                aria-label={t.choose(label)}
                aria-checked={isChosen}
                onPress={() => onChoose(value)}
                style={styles.tile}
              >
                <View aria-hidden style={[styles.frame, { backgroundColor: bg }, isChosen && styles.chosen]}>
                  <Image source={{ uri: wolfAvatarUri(filename) }} style={styles.picture} />
                  {isChosen && (
                    <Text allowFontScaling={false} tone="onDark" centered bold style={styles.check}>
                      ✓
                    </Text>
                  )}
                </View>
                <Text variant="caption" tone={isChosen ? "ink" : "dim"} bold={isChosen} numberOfLines={1}>
                  {label}
                </Text>
              </Pressable>
            )
          })}
        </View>
      </SidewaysScroll>
    </View>
  )
}

/**
 * The tile's `chosen` style is laid over `frame`, so the border grows from 1 to 3 while the frame
 * stays 84 wide: the picture shrinks from 82 to 78 and the neighbours don't shift. In `check`, a
 * width and line height of 20 with a radius of 10 make a circle, which holds its shape because the
 * tick's font doesn't scale.
 */
const styles = StyleSheet.create({
  block: { gap: 4, paddingTop: 12, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  head: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
  },
  tiles: { flexDirection: "row", gap: 10, paddingVertical: 8 },
  tile: { alignItems: "center", gap: 4 },
  frame: {
    width: 84,
    height: 84,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: MARITIME.line,
    overflow: "hidden",
  },
  chosen: { borderWidth: 3, borderColor: MARITIME.red },
  picture: { width: "100%", height: "100%" },
  check: {
    position: "absolute",
    top: 4,
    right: 4,
    width: 20,
    borderRadius: 10,
    backgroundColor: MARITIME.red,
    fontSize: 12,
    lineHeight: 20,
  },
})
