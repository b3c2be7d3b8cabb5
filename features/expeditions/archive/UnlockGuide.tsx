/*
 * Explains in three steps how landmarks get lit and offers a button that leads to the list of
 * games. The panel only informs: lighting happens during a game, and the archive passed in serves
 * just for the share shown at the top.
 */
import { StyleSheet, View } from "react-native"
import type { ExpeditionArchive } from "@/core/queries/expeditionArchive"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { litShare } from "./archiveRules"

/**
 * The event is recorded before the page changes. With replace, the list takes the place of the
 * current page instead of being stacked on top of it.
 */
function findGame() {
  track("expedition_pokedex_play")
  openPage("/expedition", { replace: true })
}

export function UnlockGuide({ archive }: { archive: ExpeditionArchive }) {
  return (
    <PaperPanel style={styles.panel} contentStyle={styles.content}>
      <View style={styles.head}>
        <Text variant="meta" tone="danger" bold>{`怎么点亮 · ${litShare(archive)}`}</Text>
        <Text role="heading" variant="title">
          不用逐格手动打开
        </Text>
        <Text variant="small" tone="dim">
          跟着一局走，打卡成功的地标会自动收进档案。
        </Text>
      </View>
      <GuideStep number={1} text="点下面按钮，选择一场可加入的实景局" />
      <GuideStep number={2} text="到达当前地标，按「定位并打卡」并授权一次定位" />
      <GuideStep number={3} text="系统确认范围与精度后点亮当前地标，下一点才会解锁" />
      <Button icon="flag" label="去找一局" description="去找一局并点亮地标" onPress={findGame} />
      <Text variant="caption" tone="dim" centered>
        资历只增不减 · 换主题也不会清零
      </Text>
    </PaperPanel>
  )
}

/**
 * The number ignores the system's font scaling because its badge has a fixed size; the text beside
 * it may scale and wraps in the width that is left.
 */
function GuideStep({ number, text }: { number: number; text: string }) {
  return (
    <View style={styles.step}>
      <View style={styles.badge}>
        <Text variant="meta" tone="gold" bold allowFontScaling={false}>
          {number}
        </Text>
      </View>
      <Text variant="small" tone="soft" style={styles.words}>
        {text}
      </Text>
    </View>
  )
}

/**
 * The badge radius of 11 is half its side of 22, which makes it a circle.
 */
const styles = StyleSheet.create({
  panel: { flexGrow: 1 },
  content: { gap: 10, padding: 20 },
  head: { gap: 4 },
  step: { flexDirection: "row", alignItems: "center", gap: 10 },
  badge: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 11,
    backgroundColor: MARITIME.ink,
  },
  words: { flex: 1 },
})
