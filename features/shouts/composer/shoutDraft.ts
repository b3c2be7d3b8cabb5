import type { DeedScene } from "@/core/deeds/deedScene"
import { lookUpText, ownTexts } from "@/ui/texts/locale"
import { isHeavyShout, type ShoutKind } from "../shoutKinds"

export type ShoutOpening = { kind: ShoutKind; prefill: string; deedScene: DeedScene | null }

/** What the gate asks of everybody on a campus visit. */
export type ShoutGuest = { idCard: string; phone: string }

export type ShoutDraft = {
  forWhom: "alumni_cross" | "family" | "freshman"
  targetCampus?: "zur" | "dod"
  when: string
  body: string
  applicant: ShoutGuest
  guests: readonly ShoutGuest[]
}

const NOBODY: ShoutGuest = { idCard: "", phone: "" }

export const cleanDraft = (body: string): ShoutDraft => ({
  forWhom: "alumni_cross",
  when: "",
  body,
  applicant: NOBODY,
  guests: [],
})

/** What may stay when the form is gone. An emptied one gives way to the ready words of the next. */
export const withoutNumbers = (draft: ShoutDraft): ShoutDraft | undefined =>
  draft.body || draft.when ? { ...draft, applicant: NOBODY, guests: [] } : undefined

/** Those who remain keep their entries. */
export const resizedGuests = (guests: readonly ShoutGuest[], length: number): ShoutGuest[] =>
  Array.from({ length }, (_, index) => guests[index] ?? NOBODY)

export const isResidentId = (text: string): boolean => /^[0-9]{17}[0-9Xx]$/.test(text.trim())
export const isMobileNumber = (text: string): boolean => /^1[0-9]{10}$/.test(text.trim())

const PROBLEMS = {
  idCard: [
    "身份证号 18 位（最后一位可能是 X）",
    "Chinese resident ID must be 18 characters (the last may be X)",
  ],
  phone: ["手机号 11 位", "Chinese mobile number must be 11 digits"],
  ofGuest: [(guest: number) => `随行 ${guest}：`, (guest: number) => `Guest ${guest}: `],
} as const

/** The toast for the first thing that a meal or a visit still lacks. */
export function draftProblem(kind: ShoutKind, draft: ShoutDraft): { text: string; ms: number } | undefined {
  if (isHeavyShout(kind) && !draft.targetCampus)
    return { text: lookUpText("tabs.chat.err_pick_campus"), ms: 1_800 }
  if (kind !== "campus") return undefined
  const t = ownTexts(PROBLEMS)
  for (const [place, { idCard, phone }] of [draft.applicant, ...draft.guests].entries()) {
    const whose = place > 0 ? t.ofGuest(place) : ""
    if (!isResidentId(idCard)) return { text: whose + t.idCard, ms: 2_000 }
    if (!isMobileNumber(phone)) return { text: whose + t.phone, ms: 2_000 }
  }
  return undefined
}

const tidied = ({ idCard, phone }: ShoutGuest): ShoutGuest => ({
  idCard: idCard.trim().toUpperCase(),
  phone: phone.trim(),
})

/** What is posted. No kind sends a field that its form doesn't show. */
export function shoutRequest({ kind, deedScene }: Omit<ShoutOpening, "prefill">, draft: ShoutDraft) {
  const { forWhom, targetCampus, applicant, guests } = draft
  return {
    type: kind,
    body: draft.body.trim(),
    whenText: draft.when.trim() || undefined,
    ...(isHeavyShout(kind) && { forWhom, targetCampus }),
    ...(kind === "campus" && {
      ...tidied(applicant),
      companions: guests.length,
      companionPii: guests.length > 0 ? guests.map(tidied) : undefined,
    }),
    ...(deedScene && { contextType: "deed", contextId: deedScene.deedId }),
  }
}

export type ShoutRequest = ReturnType<typeof shoutRequest>
