import {
  BIO_LIMITS,
  CARD_TEXT_LIMITS,
  type CardTextField,
  fitCardText,
  fitTags,
  isClassYear,
  joinGrade,
  splitGrade,
  tagsOfField,
} from "@/core/cardFields"
import type { Me } from "@/core/queries/me"
import { coerceEveryTag } from "@/core/textLists"
import type { VoyageStatus } from "@/core/voyageStatus"

export type TypedField = Exclude<CardTextField, "grade">

/** What the form shows of the member's account record, the rest of which no store may hold. */
type CardRecord = Pick<Me, CardTextField | "tags" | "probeTags" | "voyage">

export type CardForm = Record<TypedField, string> & {
  year: string
  program: string
  tagsText: string
  /** A preset that the member has tapped; until then the stored avatar stands. */
  chosenAvatar?: string
  voyage: VoyageStatus | null
  /** The chip for the member's own words, as typed. */
  voyageText: string
  /** The record as the form was filled from it. */
  filledFrom: CardRecord
  /** What a save that wasn't finished has sent: the service may hold it, or not. */
  sent: readonly string[]
}

export type CardSectionProps = { form: CardForm; onChange: (change: Partial<CardForm>) => void }

const TYPED_FIELDS = Object.keys(CARD_TEXT_LIMITS).filter((field) => field !== "grade") as TypedField[]

const eachTypedField = (text: (field: TypedField) => string) =>
  Object.fromEntries(TYPED_FIELDS.map((field) => [field, text(field)])) as Record<TypedField, string>

export const storedTags = (me: Pick<Me, "tags">): string[] => fitTags(coerceEveryTag(me.tags))

export const formOfRecord = (me: CardRecord): CardForm => ({
  ...eachTypedField((field) => me[field]),
  ...splitGrade(me.grade),
  tagsText: storedTags(me).join(" "),
  voyage: me.voyage,
  voyageText: me.voyage?.k === "custom" ? (me.voyage.customText ?? "") : "",
  filledFrom: {
    ...eachTypedField((field) => me[field]),
    grade: me.grade,
    tags: me.tags,
    probeTags: me.probeTags,
    voyage: me.voyage,
  },
  sent: [],
})

export const tagsOfForm = (form: CardForm): string[] =>
  tagsOfField(form.tagsText, storedTags(form.filledFrom))

/** Emptying the chip takes back the member's own words, and leaves a preset alone. */
export function typeVoyage({ voyage }: CardForm, voyageText: string, now: number): Partial<CardForm> {
  const customText = voyageText.trim()
  if (customText) return { voyageText, voyage: { k: "custom", customText, ts: now } }
  return { voyageText, voyage: voyage?.k === "custom" ? null : voyage }
}

/** Without its time, which the service sets. */
const voyageToSend = (status: VoyageStatus | null) =>
  status && (status.k === "custom" ? { k: status.k, customText: status.customText ?? "" } : { k: status.k })

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** An emptied field is an empty text, which clears its value. */
const cardFields = (form: CardForm) => ({
  ...eachTypedField((field) => fitCardText(field, form[field])),
  grade: joinGrade(form.year, form.program),
  tags: tagsOfForm(form),
  voyage: voyageToSend(form.voyage),
})

type CardFields = ReturnType<typeof cardFields>

const fieldsOfRecord = (me: CardRecord) => cardFields(formOfRecord(me))

/** Only what the member has changed: the others may have been saved elsewhere since the form was filled. */
export function cardChange(form: CardForm): Partial<CardFields> {
  const before = fieldsOfRecord(form.filledFrom)
  const isChanged = ([field, value]: [string, unknown]) =>
    form.sent.includes(field) || !isSame(value, before[field as keyof CardFields])
  return Object.fromEntries(Object.entries(cardFields(form)).filter(isChanged))
}

/** What the member has changed, laid over a newer record. */
export function formOverRecord(form: CardForm, me: CardRecord): CardForm {
  const { grade, tags, voyage, ...texts } = cardChange(form)
  const before = storedTags(form.filledFrom)
  const stored = storedTags(me)
  const kept = tags && stored.filter((tag) => tags.includes(tag) || !before.includes(tag))
  const added = tags?.filter((tag) => !before.includes(tag) && !stored.includes(tag)) ?? []
  return {
    ...formOfRecord(me),
    ...texts,
    ...(grade !== undefined && { year: form.year, program: form.program }),
    ...(kept && { tagsText: [...kept, ...added].join(" ") }),
    ...(voyage !== undefined && { voyage: form.voyage, voyageText: form.voyageText }),
    chosenAvatar: form.chosenAvatar,
    sent: form.sent,
  }
}

/** Whether the form holds anything that the service lacks. */
export function hasCardChanged(form: CardForm, me: Me): boolean {
  const change = cardChange(form)
  return (
    (form.chosenAvatar ?? me.avatarUrl) !== me.avatarUrl ||
    !isSame({ ...fieldsOfRecord(me), ...change }, fieldsOfRecord(me))
  )
}

/** By how many characters a bio is too long or too short; an empty one is neither. */
export function bioMisfit(bio: string): { over: number; missing: number } {
  const { length } = bio.trim()
  return {
    over: Math.max(0, length - BIO_LIMITS.most),
    missing: length === 0 ? 0 : Math.max(0, BIO_LIMITS.least - length),
  }
}

export function maySave(form: CardForm, bio: string): boolean {
  const { over, missing } = bioMisfit(bio)
  return (
    form.name.trim() !== "" && (form.year === "" || isClassYear(form.year)) && over === 0 && missing === 0
  )
}
