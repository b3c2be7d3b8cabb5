/*
 * Draws the headline, points and interests fields of the highlights form, with a count below each
 * of the two lists. The raw text stays in the parent's form; it is parsed here only to count, by
 * the same function that prepares a save.
 */
import { StyleSheet, View } from "react-native"
import { HIGHLIGHT_LIMITS } from "@/core/highlights"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { EditorSection } from "../parts/EditorSection"
import { type HighlightsForm, highlightsOfForm } from "./highlightsForm"
import { HIGHLIGHTS_TEXTS } from "./highlightsTexts"

/**
 * These names serve as form fields, limits and text keys alike, and with `Example` added they find
 * the placeholders.
 */
const LISTS = ["points", "interests"] as const

type Props = { form: HighlightsForm; onChange: (change: Partial<HighlightsForm>) => void }

export function HighlightFields({ form, onChange }: Props) {
  const t = useOwnTexts(HIGHLIGHTS_TEXTS)
  // Blank lines don't count and the number stops at the limit: with room for 3, five filled lines
  // show 3/3.
  const parsed = highlightsOfForm(form)
  return (
    <EditorSection>
      <Field
        label={t.headline}
        placeholder={t.headlineExample}
        limit={HIGHLIGHT_LIMITS.headline.length}
        value={form.headline}
        onChangeText={(headline) => onChange({ headline })}
      />
      {LISTS.map((list) => {
        const { entries } = HIGHLIGHT_LIMITS[list]
        return (
          <View key={list} style={styles.list}>
            <Field
              label={t[list](entries)}
              placeholder={t[`${list}Example`]}
              lines={entries}
              value={form[list]}
              onChangeText={(text) => onChange({ [list]: text })}
            />
            <Text variant="meta" tone="dim" style={styles.count}>
              {parsed[list].length}/{entries}
            </Text>
          </View>
        )
      })}
    </EditorSection>
  )
}

const styles = StyleSheet.create({ list: { gap: 4 }, count: { alignSelf: "flex-end" } })
