/*
 * Lets the author of a follow-up choose when it falls due, from a few presets or the time the
 * record already has. It keeps no choice of its own: the value comes in, and each press goes out
 * through onChange.
 */
import { StyleSheet, View } from "react-native"
import { Choices } from "@/ui/Choices"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { GalaCopy } from "../look/GalaCopy"
import { CHOSEN, INK, LINE, ZUR_BLUE } from "../look/palette"
import { Wrap } from "../look/Wrap"
import type { GalaFollowUpDuePreset } from "../records/petalFollowUp"
import { useGalaText } from "../texts/galaText"

/** "kept" is the time of the record that is being edited. */
export type DueChoice = GalaFollowUpDuePreset | "kept"

const PRESETS = [
  ["tomorrow", "gala.followup.dueTomorrow"],
  ["three_days", "gala.followup.dueThreeDays"],
  ["next_week", "gala.followup.dueNextWeek"],
] as const

/**
 * The pill for "kept" is drawn only while that is the value, so choosing a preset removes it.
 * While it stands there, none of the presets matches the value.
 */
export function FollowUpDue({ value, onChange }: { value: DueChoice; onChange: (due: DueChoice) => void }) {
  const t = useGalaText()
  return (
    <View style={styles.due}>
      <GalaCopy variant="meta" tone="gold">
        {t("gala.followup.when")}
      </GalaCopy>
      <Wrap>
        {value === "kept" && (
          <Pressable onPress={() => onChange("kept")} style={[PILLS.option, PILLS.chosen]}>
            <Text style={[PILLS.text, PILLS.chosenText]}>{t("gala.followup.keepDue")}</Text>
          </Pressable>
        )}
        <Choices<DueChoice>
          look={PILLS}
          label={t("gala.followup.when")}
          options={PRESETS.map(([preset, key]) => ({ value: preset, label: t(key) }))}
          value={value}
          onChange={onChange}
        />
      </Wrap>
    </View>
  )
}

/**
 * Serves both Choices and the "kept" pill, so the two look alike. It can be declared below the
 * component because it is first read on render.
 */
const PILLS = StyleSheet.create({
  bar: { flexShrink: 1, flexWrap: "wrap", gap: 8 },
  option: {
    justifyContent: "center",
    minHeight: 44,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 22,
  },
  chosen: CHOSEN,
  text: { color: INK, fontFamily: FONT.serif, fontSize: 13 },
  chosenText: { color: ZUR_BLUE, fontWeight: "700" },
})

const styles = StyleSheet.create({ due: { gap: 6 } })
