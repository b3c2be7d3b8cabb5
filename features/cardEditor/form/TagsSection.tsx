import { StyleSheet } from "react-native"
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { type SectionProps, tagsOfForm } from "./cardForm"

const TEXTS = {
  label: ["方向标签（空格分隔）", "Interest tags (separate with spaces)"],
  placeholder: ["比如：AI 创业 早起 长期主义", "e.g. AI startups early-riser long-termism"],
} as const

/** The chips below the field are exactly what a save sends. */
export function TagsSection({ form, onChange }: SectionProps) {
  const t = useOwnTexts(TEXTS)
  const tags = tagsOfForm(form)
  return (
    <>
      <Field {...t} value={form.tagsText} onChangeText={(tagsText) => onChange({ tagsText })} />
      {tags.length > 0 && (
        <ChipRow>
          {tags.map((tag) => (
            <Text key={tag} variant="caption" tone="soft" style={styles.tag}>
              {tag}
            </Text>
          ))}
        </ChipRow>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  tag: {
    maxWidth: "100%",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 13,
    backgroundColor: MARITIME.paperDeep,
  },
})
