/*
 * Draws one text of the draft, either as an input or as a plain row, depending on whether the form
 * is read-only. The field name picks the label, the hint and the value, and goes back to form.edit
 * with each change, so the component keeps no text of its own.
 */
import { StyleSheet, View } from "react-native"
import { Field, FieldLabel } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { FleetDraft } from "./fleetApplication"
import type { FleetForm } from "./useFleetForm"

/**
 * The keys match the field names of the draft, which lets t[field] find the label and hint. A new
 * text field needs an entry here.
 */
const TEXTS = {
  empty: ["未填写", "Not given"],
  school: { label: ["学校", "School"], hint: ["例如：zu大学", "e.g. zu University"] },
  program: { label: ["学院 / 项目", "Department / programme"], hint: ["例如：MBA", "e.g. MBA"] },
  className: { label: ["班级", "Class"], hint: ["例如：2025 级 P4 班", "e.g. Class P4 of 2025"] },
  mascotName: { label: ["吉祥物名称", "Mascot's name"], hint: ["它叫什么？", "What is it called?"] },
  mascotStory: {
    label: ["吉祥物故事", "Mascot's story"],
    hint: [
      "它从哪里来，代表班级怎样的共同记忆？",
      "Where is it from, and which memory of the class does it carry?",
    ],
  },
} as const

type DraftFieldProps = {
  form: FleetForm
  /**
   * The picture's address is left out because it isn't typed by hand and has no label or hint
   * above.
   */
  field: Exclude<keyof FleetDraft, "mascotImageUrl">
  isRequired?: boolean
  lines?: number
}

/** A field of the draft; once the application is submitted, a row that shows it. */
export function DraftField({ form, field, isRequired, lines }: DraftFieldProps) {
  const t = useOwnTexts(TEXTS)
  const { label, hint } = t[field]
  const value = form.draft[field]
  if (form.isReadOnly) {
    return (
      <View style={styles.row}>
        <FieldLabel>{label}</FieldLabel>
        <Text variant="reading" tone={value ? "ink" : "dim"}>
          {value || t.empty}
        </Text>
      </View>
    )
  }
  // Any action under way locks the field, not just the one of its own step, so the draft can't be
  // changed by typing in the middle of a request. In the read-only row above, an empty value is
  // replaced by "Not given".
  return (
    <Field
      label={isRequired ? `${label} *` : label}
      placeholder={hint}
      value={value}
      lines={lines}
      editable={!form.underWay}
      onChangeText={(text) => form.edit(field, text)}
      style={form.underWay && styles.faded}
    />
  )
}

/**
 * The hairline on top parts stacked read-only rows from each other.
 */
const styles = StyleSheet.create({
  row: { gap: 2, paddingTop: 10, borderTopWidth: 1, borderColor: MARITIME.hairline },
  faded: { opacity: 0.55 },
})
