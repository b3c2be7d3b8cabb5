/*
 * Frames a daily ritual on a paper panel: a coloured strip down the left edge, a title with the
 * date, a button to leave, the question and an optional prompt, then whatever the caller puts
 * inside. The ritual picks the colours, and the caller decides through `onExit` what leaving does.
 */
import { type ReactNode, useState } from "react"
import { StyleSheet, View } from "react-native"
import { slashedDayOf } from "@/core/localTime"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { DAILY_TEXTS } from "./dailyTexts"

/**
 * `upperStrip` colours the upper half of the edge strip; the lower half is red for both rituals.
 */
const LOOKS = {
  probe: { border: MARITIME.brass, title: MARITIME.brassDeep, upperStrip: "#f2d34f" },
  divide: { border: MARITIME.red, title: MARITIME.red, upperStrip: MARITIME.purple },
}

type DailyPanelProps = {
  ritual: keyof typeof LOOKS
  title: string
  question: string
  /**
   * An empty string leaves the caption out.
   */
  prompt: string
  /** What the header's button does. */
  exit: "skip" | "collapse"
  onExit: () => void
  children: ReactNode
}

export function DailyPanel({ ritual, title, question, prompt, exit, onExit, children }: DailyPanelProps) {
  // The values of `exit` are keys of these texts, so a new way to leave needs an entry of the same
  // name there.
  const t = useOwnTexts(DAILY_TEXTS)
  // Fixed when the panel mounts, so a panel left open past midnight keeps the date it began with
  // rather than changing in the middle of an answer.
  const [dateLabel] = useState(() => slashedDayOf(new Date()))
  const look = LOOKS[ritual]
  return (
    <PaperPanel
      screws={false}
      textureOpacity={0.08}
      style={{ borderColor: look.border }}
      contentStyle={styles.content}
    >
      <View style={styles.strip}>
        <View style={[styles.upperStrip, { backgroundColor: look.upperStrip }]} />
      </View>
      <View>
        <View style={styles.header}>
          <Text variant="meta" bold style={[styles.title, { color: look.title }]}>
            {`${title} · ${dateLabel}`}
          </Text>
          <Button look="link" label={t[exit]} onPress={onExit} />
        </View>
        <Text role="heading" variant="heading" style={styles.question}>
          {question}
        </Text>
        {!!prompt && (
          <Text variant="caption" tone="dim">
            {prompt}
          </Text>
        )}
      </View>
      {children}
    </PaperPanel>
  )
}

/**
 * The strip lies outside the flow and is 4 wide; the left padding of 18 keeps the content clear of
 * it.
 */
const styles = StyleSheet.create({
  content: { gap: 14, paddingTop: 4, paddingBottom: 16, paddingLeft: 18, paddingRight: 14 },
  strip: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4, backgroundColor: MARITIME.red },
  upperStrip: { height: "50%" },
  header: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flex: 1, paddingVertical: 8, letterSpacing: 1 },
  question: { marginBottom: 4, fontSize: 17, lineHeight: 26, fontWeight: "900" },
})
