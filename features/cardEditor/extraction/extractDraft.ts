import { fitBio, fitCardText, joinGrade, tagsOfField } from "@/core/cardFields"
import type { ExtractedFields } from "@/core/extractedFields"

/** What was found, while the member reviews it. `tags` stays the list that `tagsRaw` was filled from. */
export type ProfileExtractDraft = ExtractedFields & { tagsRaw: string }

export const draftOfFields = (fields: ExtractedFields): ProfileExtractDraft => ({
  ...fields,
  tagsRaw: fields.tags.join(" "),
})

const PLAIN_FIELDS = ["name", "nickname", "englishName", "school", "city", "company", "role"] as const

/** The bodies to send, by what they change. Blank fields are left out, so that they overwrite nothing. */
export function changesOfDraft(draft: ProfileExtractDraft): { card?: object; bio?: object } {
  const filled = Object.entries({
    ...Object.fromEntries(PLAIN_FIELDS.map((field) => [field, fitCardText(field, draft[field])])),
    grade: joinGrade(draft.grade, draft.program),
    tags: tagsOfField(draft.tagsRaw, draft.tags),
  }).filter(([, value]) => value.length > 0)
  const bio = fitBio(draft.bio)
  return { ...(filled.length > 0 && { card: Object.fromEntries(filled) }), ...(bio && { bio: { bio } }) }
}
