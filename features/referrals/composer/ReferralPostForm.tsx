/*
 * Shows the composer's form: the kind of post, the company, a note and, for kinds other than
 * "seek", the pictures panel. The form holds no values itself; it reads the draft from `composer`
 * and sends each edit back through `change`. Submitting, cancelling and the failure text are the
 * composer's as well, so the form can be unmounted without losing what it showed.
 */
import { Choices } from "@/ui/Choices"
import { Field } from "@/ui/Field"
import { useOwnTexts } from "@/ui/texts/locale"
import { KIND_ACCENTS, KIND_TEXTS } from "../record/presentation"
import { REFERRAL_LIMITS, type ReferralKind } from "../record/referral"
import { FormPanel } from "../writes/FormPanel"
import { DraftImages } from "./DraftImages"
import type { ReferralComposerState } from "./useComposerState"

/**
 * `company` has an entry for each kind and is looked up by `draft.kind`, so a new kind needs a
 * line here. The note has separate words for "broker" alone.
 */
const TEXTS = {
  kinds: KIND_TEXTS,
  company: {
    offer: ["我在哪家公司（可帮内推）", "The company where I can refer"],
    seek: ["想求哪家公司的内推", "The company where I'd like a referral"],
    broker: ["朋友在哪家公司招人", "The company where my friend is hiring"],
  },
  note: ["一句话：岗位 / 方向 / 补充（选填）", "In a line: job, field, anything else (optional)"],
  brokerNote: ["朋友招什么岗 / 要求 / 一句话（选填）", "The job and what it asks, in a line (optional)"],
  post: ["发布", "Post"],
  posting: ["发布中…", "Posting…"],
} as const

export function ReferralPostForm({
  composer,
  kinds,
}: {
  composer: ReferralComposerState
  /**
   * The kinds offered as choices; the one selected is `draft.kind`.
   */
  kinds: readonly ReferralKind[]
}) {
  const t = useOwnTexts(TEXTS)
  // While `isSending` is true the choices, both fields and the pictures are locked, so the form
  // keeps showing what was sent. Each control passes `change` just the piece it edits, such as `{
  // note }`.
  const { draft, change, isSending } = composer
  return (
    <FormPanel
      submitLabel={isSending ? t.posting : t.post}
      isSending={isSending}
      failure={composer.failure}
      onSubmit={composer.submit}
      onCancel={composer.cancel}
    >
      <Choices
        options={kinds.map((value) => ({ value, label: t.kinds[value], tone: KIND_ACCENTS[value] }))}
        value={draft.kind}
        disabled={isSending}
        onChange={(kind) => change({ kind })}
      />
      <Field
        placeholder={t.company[draft.kind]}
        limit={REFERRAL_LIMITS.company}
        value={draft.company}
        editable={!isSending}
        onChangeText={(company) => change({ company })}
      />
      <Field
        placeholder={draft.kind === "broker" ? t.brokerNote : t.note}
        limit={REFERRAL_LIMITS.note}
        lines={3}
        value={draft.note}
        editable={!isSending}
        onChangeText={(note) => change({ note })}
      />
      {draft.kind !== "seek" && (
        <DraftImages images={draft.images} disabled={isSending} onChange={(images) => change({ images })} />
      )}
    </FormPanel>
  )
}
