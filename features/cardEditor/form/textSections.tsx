/*
 * Lays out the plain text fields of the card form in three groups: basics, places and work. Each
 * group only arranges `CardField`, which finds wording, limit and value under one field name and
 * reports typing as a partial change for the parent to merge.
 */
import { CARD_TEXT_LIMITS } from "@/core/cardFields"
import { Field } from "@/ui/Field"
import { useOwnTexts } from "@/ui/texts/locale"
import { FieldRow } from "../parts/EditorSection"
import type { CardSectionProps } from "./cardForm"

const OPTIONAL = ["选填", "Optional"] as const

/**
 * Keys must also be field names in `CardForm` and `CARD_TEXT_LIMITS`, because `CardField` looks up
 * all three with the same key. The star on the name matches `maySave`, which refuses a blank one.
 */
const TEXTS = {
  name: { label: ["姓名 *", "Name *"], placeholder: ["必填", "Required"] },
  nickname: { label: ["花名", "Nickname"], placeholder: OPTIONAL },
  englishName: { label: ["英文名", "English name"], placeholder: OPTIONAL },
  hometown: { label: ["家乡", "Hometown"], placeholder: ["兴化", "Xinghua"] },
  city: { label: ["现居", "Current city"], placeholder: ["杭州", "Hangzhou"] },
  workCity: { label: ["工作地", "Work city"], placeholder: ["北京", "Beijing"] },
  company: {
    label: ["公司 / 机构", "Company / organization"],
    placeholder: ["如 字节跳动", "e.g. ByteDance"],
  },
  role: {
    label: ["方向 / 角色", "Focus / role"],
    placeholder: ["如 AI 产品经理", "e.g. AI product manager"],
  },
} as const

/**
 * Typing "Hangzhou" into `city` sends `{ city: "Hangzhou" }`, so the other fields stay as the
 * parent holds them.
 */
function CardField({ field, form, onChange }: CardSectionProps & { field: keyof typeof TEXTS }) {
  const t = useOwnTexts(TEXTS)
  return (
    <Field
      {...t[field]}
      limit={CARD_TEXT_LIMITS[field]}
      value={form[field]}
      onChangeText={(text) => onChange({ [field]: text })}
    />
  )
}

export function BasicsSection(props: CardSectionProps) {
  return (
    <>
      <CardField field="name" {...props} />
      <FieldRow>
        <CardField field="nickname" {...props} />
        <CardField field="englishName" {...props} />
      </FieldRow>
    </>
  )
}

export function LocationSection(props: CardSectionProps) {
  return (
    <FieldRow>
      <CardField field="hometown" {...props} />
      <CardField field="city" {...props} />
      <CardField field="workCity" {...props} />
    </FieldRow>
  )
}

export function CompanySection(props: CardSectionProps) {
  return (
    <>
      <CardField field="company" {...props} />
      <CardField field="role" {...props} />
    </>
  )
}
