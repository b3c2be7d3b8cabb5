/*
 * Shows the form for one kind of shout and posts it. The draft comes from `useUnsent`, every field
 * changes it through `change`, and on each render it is checked anew to decide whether the button
 * may be pressed. A press turns the draft into a request and runs the write, which also gets the
 * form and the last known profile percentage. Heavy kinds pass a further gate on that percentage.
 */
import { useQuery } from "@tanstack/react-query"
import { HEAVY_GATE_PCT } from "@/core/progression/gates"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { ComposerSheet } from "../ComposerSheet"
import { isHeavyShout, SHOUT_KINDS } from "../shoutKinds"
import { ShoutCampusChoices } from "./ShoutCampusChoices"
import { cleanDraft, draftProblem, type ShoutOpening, shoutRequest, withoutNumbers } from "./shoutDraft"
import { shoutProfileRequirementMessage } from "./shoutFailure"
import { type ShoutEndings, usePostShout } from "./usePostShout"
import { VisitorFields } from "./VisitorFields"

const TEXTS = {
  gate: [
    (pct: number) => shoutProfileRequirementMessage(pct),
    (pct: number) => `Profile ≥ 60% required (currently ${pct}%) · complete your profile first`,
  ],
  toProfile: ["去完善画像", "Complete profile"],
  privacy: [
    "你的身份证号和手机号不会公开，只有接住预约的那一位可见，用于帮你预约入校。",
    "Your resident ID and mobile number are never public. Only the person who accepts the request can use them to arrange campus entry.",
  ],
} as const

/** Publishes one shout. A visit's ID numbers live in this component's state alone, and go when it closes. */
export function ShoutComposer(props: ShoutOpening & ShoutEndings) {
  const { kind, prefill, onClose } = props
  const t = useText()
  const own = useOwnTexts(TEXTS)
  const { show } = useToast()
  // The key holds the kind and the ready words, so each such pair has a draft of its own. What is
  // kept goes through `withoutNumbers`, which blanks the applicant and drops the guests. After a
  // send, `leftOver` compares by identity: a draft that is still the sent object gives way to an
  // empty one, while one changed since then is another object and stays.
  const [draft, form] = useUnsent(`shout ${kind} ${prefill}`, () => cleanDraft(prefill), {
    keeps: withoutNumbers,
    // Ready words that are out would otherwise stand here again.
    leftOver: (now, sent) => (now === sent ? cleanDraft("") : now),
  })
  const { change } = form

  // Read anew for each opening, and no gate meanwhile: the member may just have completed the profile.
  const portrait = useQuery({ ...portraitPctQuery(), refetchOnMount: "always", retry: false })
  // Turns a null into undefined, so the gate has a single value for unknown.
  const pct = portrait.data?.pct ?? undefined
  // The gate closes only on a settled, known percentage below the limit; one equal to it passes.
  // If the read fails with nothing cached, `pct` is undefined and the form stays open, which
  // leaves the decision to the server.
  const isGated = isHeavyShout(kind) && !portrait.isFetching && pct !== undefined && pct < HEAVY_GATE_PCT

  const post = usePostShout(props, { form, pct })
  // Undefined when nothing is lacking, and for kinds that are not heavy. An empty body is not
  // among its checks, so `disabled` tests for that separately.
  const problem = draftProblem(kind, draft)
  // The keyboard's action key in a number's field says what keeps the button off; only the button publishes.
  const tellProblem = () => problem && show(problem.text, problem)

  // The school stands above the visitors' numbers, which is also the order in which `draftProblem`
  // looks, so the first problem told is the topmost one.
  return (
    <ComposerSheet
      accent={MARITIME.red}
      eyebrow={t("tabs.chat.shout_modal_header")}
      picture={SHOUT_KINDS[kind].picture}
      title={t(`tabs.chat.shout_${kind}_label`)}
      lead={t("tabs.chat.shout_modal_subhead", { desc: t(`tabs.chat.shout_${kind}_desc`) })}
      footer={{
        note: t("tabs.chat.shout_modal_footer_hint"),
        label: t(post.isRunning ? "tabs.chat.shout_modal_submitting" : "tabs.chat.shout_modal_submit"),
        disabled: isGated || !!problem || draft.body.trim() === "",
        busy: post.isRunning,
        // The request is built at the press, from the draft of the latest render. `shoutRequest`
        // trims the texts and leaves out what this kind's form doesn't show, so `draft` itself may
        // hold more than is sent.
        onPress: () => post.run(shoutRequest(props, draft)),
      }}
      onClose={onClose}
    >
      {isGated && (
        <Notice tone="warning" text={own.gate(pct)}>
          <Button
            look="outline"
            size="small"
            label={`${own.toProfile} →`}
            description={own.toProfile}
            onPress={() => openPage("/bio-edit")}
          />
        </Notice>
      )}
      {isHeavyShout(kind) && <ShoutCampusChoices draft={draft} onChange={change} />}
      {kind === "campus" && <VisitorFields draft={draft} onChange={change} onSubmit={tellProblem} />}
      <Field
        label={t("tabs.chat.shout_modal_when_label")}
        placeholder={t("tabs.chat.shout_modal_when_placeholder")}
        value={draft.when}
        onChangeText={(when) => change({ when })}
      />
      <Field
        label={t("tabs.chat.shout_modal_body_label")}
        placeholder={t(`tabs.chat.shout_modal_body_ph_${kind}`)}
        lines={3}
        value={draft.body}
        onChangeText={(body) => change({ body })}
      />
      {kind === "campus" && <Notice text={own.privacy} />}
    </ComposerSheet>
  )
}
