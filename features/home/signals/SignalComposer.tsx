/*
 * Runs the sheet in which a signal is written, sent and confirmed. The draft holds form, text and
 * reward together, and nearly everything on screen follows from its form: the texts, the accent,
 * the gate and which inputs appear. A send goes through useSendSignal, whose success sets the sent
 * record; that freezes the inputs, takes the footer away and shows the receipt.
 */
import { useState } from "react"
import { POOL_TEXT_LIMIT } from "@/core/writes/poolPosts"
import { ComposerSheet } from "@/features/shouts/ComposerSheet"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { useOwnTexts } from "@/ui/texts/locale"
import { useTimeout } from "@/ui/useTimeout"
import { useUnsent } from "@/ui/useUnsent"
import { useCompleteness } from "../standing/useCompleteness"
import { BottleScene } from "./BottleScene"
import { PortraitGateNotice } from "./PortraitGateNotice"
import { ReachChoice } from "./ReachChoice"
import { RewardChoice } from "./RewardChoice"
import { SentBlock } from "./SentBlock"
import { SIGNAL_FORM_TEXTS, SIGNAL_FORMS, type SignalForm } from "./signalForms"
import { type SentSignal, type Signal, useSendSignal } from "./useSendSignal"

const CLOSES_AFTER_MS = 2_600

type SignalComposerProps = { opensOn: SignalForm; onClose: () => void }

/** Mounted anew for each opening, so that neither a late result nor its timer can reach the next. */
export function SignalComposer({ opensOn, onClose }: SignalComposerProps) {
  const [sent, setSent] = useState<SentSignal>()
  // In one record: whom the words are for is no less the member's than the words.
  const [draft, unsent] = useUnsent<Signal>(
    `signal opened on ${opensOn}`,
    { form: opensOn, text: "", reward: 1 },
    { keeps: (now) => (now.text ? now : undefined) },
  )
  const { change } = unsent
  const { form, reward } = draft
  // Looked up by the draft's form and not by opensOn, so switching between bottle and idea changes
  // the title, placeholder and button.
  const { [form]: t, note } = useOwnTexts(SIGNAL_FORM_TEXTS)
  const { pct } = useCompleteness()
  const cast = useSendSignal({ pct, unsent, onSent: setSent })

  // Before sending, after is undefined; for a sent bottle it is false, so that sheet stays until
  // the member leaves it. A sent idea or bounty passes its record and starts the countdown.
  useTimeout(onClose, { ms: CLOSES_AFTER_MS, after: sent?.form !== "bottle" && sent })

  const { accent, gatePct } = SIGNAL_FORMS[form]
  // Unknown completeness doesn't gate. The result is a const so that TypeScript can narrow form
  // and pct where the notice is rendered. useSendSignal repeats the same test before sending, so
  // change both together.
  const isGated = form !== "bottle" && pct !== undefined && pct < gatePct
  const isFrozen = cast.isRunning || !!sent
  // Spaces alone count as empty and disable the button. The field keeps the text as typed; what is
  // sent is the trimmed one.
  const text = draft.text.trim()
  const footer = {
    note,
    label: cast.isRunning ? t.sending : t.send,
    disabled: text === "",
    busy: cast.isRunning,
    onPress: () => cast.run({ form, text, reward }),
  }

  // A gated form loses its field and footer, but an idea keeps the reach choice, so the member can
  // still go back to the bottle.
  return (
    <ComposerSheet
      accent={accent}
      eyebrow={t.eyebrow}
      title={t.title}
      lead={t.lead}
      footer={sent || isGated ? undefined : footer}
      onClose={onClose}
    >
      {form === "bottle" && (text === "" || sent) && <BottleScene isSent={!!sent} />}
      {form !== "bounty" && !sent && (
        <ReachChoice value={form} onChange={(reach) => change({ form: reach })} disabled={isFrozen} />
      )}
      {isGated ? (
        <PortraitGateNotice form={form} pct={pct} />
      ) : (
        <>
          <Field
            label={t.label}
            placeholder={t.placeholder}
            lines={3}
            limit={POOL_TEXT_LIMIT}
            readOnly={isFrozen}
            value={draft.text}
            onChangeText={(typed) => change({ text: typed })}
          />
          {form === "bounty" && (
            <RewardChoice value={reward} onChange={(cups) => change({ reward: cups })} disabled={isFrozen} />
          )}
        </>
      )}
      {sent && <SentBlock sent={sent} />}
      <Notice tone="danger" text={cast.failure} />
    </ComposerSheet>
  )
}
