/*
 * Lets the member choose how often recap emails come, and passes a new choice to
 * `useRecapFrequency`, which also says whether a save is running.
 */
import { StyleSheet, View } from "react-native"
import { useOwnTexts } from "@/ui/texts/locale"
import { RECAP_FREQUENCIES, type RecapFrequency, useRecapFrequency } from "./reminders"
import { ControlRow, RowTexts } from "./Section"
import { SegBtn } from "./SegBtn"

/**
 * The frequency ids are used as keys here, so a new one needs a label of the same name.
 */
const TEXTS = {
  title: ["简报频率", "Recap frequency"],
  hint: [
    "多久收一次「圈子简报 / 航迹回顾」邮件",
    "How often to receive community recap and voyage review emails",
  ],
  weekly: ["每周", "Weekly"],
  biweekly: ["每两周", "Every 2 weeks"],
  monthly: ["每月", "Monthly"],
} as const

export function RecapFrequencyRow() {
  const t = useOwnTexts(TEXTS)
  const { choice, isSaving, choose } = useRecapFrequency()
  // Weekly is marked while no choice is known, so pressing it then sends nothing.
  const current = choice?.freq ?? "weekly"
  // The buttons stay pressable during a save, and this check is what ignores such presses.
  const pick = (freq: RecapFrequency) => {
    if (freq !== current && !isSaving) choose({ freq })
  }
  return (
    <ControlRow wraps>
      <RowTexts title={t.title} hint={t.hint} />
      <View role="radiogroup" aria-label={t.title} style={styles.choices}>
        {RECAP_FREQUENCIES.map((freq) => (
          <View key={freq} style={styles.choice}>
            <SegBtn tone="green" label={t[freq]} isActive={freq === current} onPress={() => pick(freq)} />
          </View>
        ))}
      </View>
    </ControlRow>
  )
}

const styles = StyleSheet.create({ choices: { flexDirection: "row", gap: 8 }, choice: { flex: 1 } })
