/*
 * Edits the tags as one line of text and shows the list that tagsOfForm makes of it as chips
 * below.
 */
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { Tag } from "@/ui/Tag"
import { useOwnTexts } from "@/ui/texts/locale"
import { type CardSectionProps, tagsOfForm } from "./cardForm"

const TEXTS = {
  label: ["方向标签（空格分隔）", "Interest tags (separate with spaces)"],
  placeholder: ["比如：AI 创业 早起 长期主义", "e.g. AI startups early-riser long-termism"],
} as const

/** The chips below the field are exactly what a save sends. */
export function TagsSection({ form, onChange }: CardSectionProps) {
  const t = useOwnTexts(TEXTS)
  // The text itself stays as typed, including a space at its end. Tags serve as React keys below,
  // so the list must hold no duplicates.
  const tags = tagsOfForm(form)
  return (
    <>
      <Field {...t} value={form.tagsText} onChangeText={(tagsText) => onChange({ tagsText })} />
      {tags.length > 0 && (
        <ChipRow>
          {tags.map((tag) => (
            <Tag key={tag} label={tag} />
          ))}
        </ChipRow>
      )}
    </>
  )
}
