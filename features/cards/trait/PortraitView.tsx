/*
 * Shows a finished portrait: its label, description and one bar for each dimension, then a button
 * for a follow-up question and the unlock path. The portrait comes in as a prop and nothing here
 * changes it; `isSample` affects the heading line alone. The same label and bars also go into the
 * seeds of the follow-up, so the question refers to what the member sees.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card, WARM } from "../kit/Card"
import { FollowUpButton } from "../kit/FollowUpButton"
import type { TraitPortrait } from "./traitPortrait"
import { UnlockPath } from "./UnlockPath"

/**
 * Each pair holds the Chinese text, then the English. The seeds below aren't among them and stay
 * Chinese in either language.
 */
const TEXTS = {
  sample: ["✦ 示例画像 · 真实分析生成中", "✦ A SAMPLE · YOUR OWN IS STILL TO COME"],
  own: ["✦ 你的画像 · GENERATED", "✦ YOUR PORTRAIT · GENERATED"],
  dissect: ["剖析这几个维度 →", "Take these apart →"],
  act: ["转成下周行动 →", "Turn into next week's steps →"],
} as const

export function PortraitView({ portrait, isSample }: { portrait: TraitPortrait; isSample: boolean }) {
  const t = useOwnTexts(TEXTS)
  const { label, description, bars } = portrait
  // Bars of 驱动力 78 and 探索性 65 become "驱动力78/探索性65" in the thinker's seed.
  const dims = bars.map((bar) => `${bar.label}${bar.value}`).join("/")
  return (
    <Card accent="warm">
      <Text variant="kicker" style={styles.label}>
        {isSample ? t.sample : t.own}
      </Text>
      <Text role="heading" variant="display" style={styles.text}>
        {label}
        <Text aria-hidden style={styles.stop}>
          .
        </Text>
      </Text>
      <Text variant="body" style={styles.text}>
        {description}
      </Text>
      {bars.map((bar) => (
        <View key={bar.label} style={styles.bar}>
          <Text variant="caption" style={[styles.label, styles.barName]}>
            {bar.label}
          </Text>
          <View style={styles.track}>
            <ProgressBar label={bar.label} percent={bar.value} color={WARM.text} />
          </View>
          <Text variant="meta" bold style={styles.text}>
            {bar.value}
          </Text>
        </View>
      ))}
      <FollowUpButton
        byKind={{
          thinker: {
            label: t.dissect,
            seed: `我的画像结果：「${label}」，各维度：${dims}——帮我找：哪两个维度组合起来最容易让我判断失误，给一个具体场景`,
          },
          builder: {
            label: t.act,
            seed: `我的画像特质是「${label}」——把这些特质转化成下周三个具体可执行的行动，要落到人和事上`,
          },
        }}
      />
      <UnlockPath />
    </Card>
  )
}

/**
 * The fixed width of `barName` lets the tracks start at the same place, and `track` takes the room
 * that is left, so bars can be compared by eye.
 */
const styles = StyleSheet.create({
  label: { color: WARM.label },
  text: { color: WARM.text },
  stop: { color: MARITIME.signal },
  bar: { flexDirection: "row", alignItems: "center", gap: 10 },
  barName: { width: 64 },
  track: { flex: 1 },
})
