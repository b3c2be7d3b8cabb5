/*
 * Lays out an extracted draft as editable fields, under a notice that blank ones overwrite
 * nothing. It keeps no state: each edit hands the caller a whole new draft, which comes back as
 * the next `draft`.
 */
import { Fragment } from "react"
import { BIO_LIMITS } from "@/core/cardFields"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { useOwnTexts } from "@/ui/texts/locale"
import { SchoolStays } from "../parts/SchoolStays"
import type { ProfileExtractDraft } from "./extractDraft"

/**
 * The keys under `fields` must be keys of the draft, since each is used to read and to replace the
 * value there. Tags are edited as the text in `tagsRaw`, not as the list.
 */
const TEXTS = {
  note: [
    "✦ AI 提取结果 · 改 / 删后再写入 · 留空的项不会覆盖",
    "✦ AI EXTRACTED · EDIT BEFORE SAVING · BLANK FIELDS WILL NOT OVERWRITE",
  ],
  fields: {
    name: { label: ["姓名", "Name"] },
    nickname: { label: ["花名", "Nickname"] },
    englishName: { label: ["英文名", "English name"] },
    school: { label: ["学校", "School"], placeholder: ["zu/北大", "Revarovu / DOD"] },
    grade: { label: ["年级", "Class year"], placeholder: ["2025", "2025"] },
    program: { label: ["项目", "Program"], placeholder: ["MBA", "MBA"] },
    city: { label: ["城市", "City"] },
    company: { label: ["公司", "Company"] },
    role: { label: ["方向/角色", "Focus / role"] },
    tagsRaw: { label: ["方向标签（空格分隔）", "Focus tags (space-separated)"] },
    bio: { label: ["自我介绍", "Bio"] },
  },
} as const

/**
 * The order of the keys above is the order on the screen. `Object.keys` is typed as plain strings,
 * hence the cast.
 */
const FIELDS = Object.keys(TEXTS.fields) as Array<keyof typeof TEXTS.fields>

type Props = {
  draft: ProfileExtractDraft
  /** The card's school is confirmed, and the material can't change it. */
  keepsSchool: boolean
  onChange: (draft: ProfileExtractDraft) => void
}

/**
 * A confirmed school drops out together with the note below it, though its value stays in the
 * draft. The dash is the default placeholder; a field's own texts are spread after it and so
 * replace it.
 */
export function DraftReview({ draft, keepsSchool, onChange }: Props) {
  const t = useOwnTexts(TEXTS)
  return (
    <>
      <Notice text={t.note} />
      {FIELDS.filter((field) => field !== "school" || !keepsSchool).map((field) => (
        <Fragment key={field}>
          <Field
            placeholder="—"
            {...t.fields[field]}
            {...(field === "bio" && { lines: 5, limit: BIO_LIMITS.most })}
            value={draft[field]}
            onChangeText={(text) => onChange({ ...draft, [field]: text })}
          />
          {field === "school" && <SchoolStays />}
        </Fragment>
      ))}
    </>
  )
}
