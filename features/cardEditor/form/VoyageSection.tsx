/*
 * Edits the status that tells what a member is going through now: one of the presets, a line of
 * their own, or none. Picking a preset empties the text, and typing goes through typeVoyage, which
 * works out the change from the form, the words and the time. Nothing is stored here; changes go
 * up to the card form through onChange.
 */
import { StyleSheet, View } from "react-native"
import { VOYAGE_TEXT_LIMIT } from "@/core/cardFields"
import { cutText } from "@/core/cutText"
import { labelForVoyage, VOYAGE_PRESETS } from "@/core/voyageStatus"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { FieldLabel } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextInput } from "@/ui/TextInput"
import { TextLink } from "@/ui/TextLink"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { dateLocaleOf } from "@/ui/texts/pairs"
import { type CardSectionProps, typeVoyage } from "./cardForm"

/**
 * The line for the current status is joined from pieces, so the spaces inside `current` and
 * `setOn` are part of the layout: "Current: ", the label, " · set ", the date.
 */
const TEXTS = {
  label: ["🚣 此刻同船 · 当下航段", "🚣 CURRENT VOYAGE"],
  clear: ["✕ 清空", "✕ Clear"],
  lead: [
    "你现在在经历什么？打一下，船长就能在搜索里命中你；不想公开就留空。",
    "What are you navigating right now? Add a status so Captain can find you in search, or leave it blank to keep it private.",
  ],
  ownWords: ["自己写一句", "Write your own"],
  current: ["当前：", "Current: "],
  setOn: [" · 打于 ", " · set "],
} as const

export function VoyageSection({ form, onChange }: CardSectionProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // Without a voyage, neither the clear link nor the current line is drawn. Clearing and picking a
  // preset both reset voyageText along with the voyage, as old words would otherwise stay in the
  // field beside a status they don't belong to.
  const { voyage } = form
  // Own words are a voyage of the kind "custom", which highlights the text field instead of a
  // preset's chip.
  const isCustom = voyage?.k === "custom"
  // Pressing a preset writes a new `ts` even if it is already selected, so its date moves to
  // today. The date is left out when `ts` is missing or zero; the double negation keeps a bare 0
  // from being drawn in its place.
  return (
    <>
      <View style={styles.head}>
        <FieldLabel>{t.label}</FieldLabel>
        {voyage && (
          <TextLink
            label={t.clear}
            variant="caption"
            tone="dim"
            hitSlop={12}
            onPress={() => onChange({ voyage: null, voyageText: "" })}
          />
        )}
      </View>
      <Text variant="caption" tone="dim">
        {t.lead}
      </Text>
      <ChipRow role="radiogroup" aria-label={t.label}>
        {Object.keys(VOYAGE_PRESETS).map((k) => (
          <Chip
            key={k}
            role="radio"
            label={labelForVoyage({ k }, language)}
            selected={voyage?.k === k}
            onPress={() => onChange({ voyage: { k, ts: Date.now() }, voyageText: "" })}
          />
        ))}
      </ChipRow>
      <View style={[styles.ownWords, isCustom && styles.chosen]}>
        <Text aria-hidden variant="small">
          ✏️
        </Text>
        <TextInput
          aria-label={t.ownWords}
          placeholder={t.ownWords}
          placeholderTextColor={isCustom ? MARITIME.onDarkDim : MARITIME.dim}
          value={form.voyageText}
          takes={(typed) => cutText(typed, VOYAGE_TEXT_LIMIT)}
          onChangeText={(typed) => onChange(typeVoyage(form, typed, Date.now()))}
          style={[styles.input, isCustom && styles.chosenInput]}
        />
      </View>
      {voyage && (
        <Text variant="caption" tone="brass">
          {t.current + labelForVoyage(voyage, language)}
          {!!voyage.ts && t.setOn + new Date(voyage.ts).toLocaleDateString(dateLocaleOf(language))}
        </Text>
      )}
    </>
  )
}

/**
 * `chosen` and `chosenInput` go together with the placeholder colour picked above: the dark ground
 * needs light text, so changing one of them alone can make the words unreadable.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginBottom: -6 },
  ownWords: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 22,
    borderStyle: "dashed",
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.surface,
  },
  chosen: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
  input: { flex: 1, minWidth: 0, minHeight: 42, paddingVertical: 0, color: MARITIME.ink, fontSize: 16 },
  chosenInput: { color: MARITIME.onDark },
})
