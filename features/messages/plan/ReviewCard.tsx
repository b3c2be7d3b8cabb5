import { useState } from "react"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { PlanButton } from "./PlanButton"
import { PlanChoice } from "./PlanChoice"
import { PlanField } from "./PlanField"
import { PlanButtons, PlanHint, PlanPanel } from "./PlanPanel"
import { PlanReport } from "./PlanReport"
import { SENTIMENTS, sentimentLabel } from "./sentiments"

const NOTES_MAX_UNITS = 500

const TEXTS = {
  title: ["见完了 · 记一笔", "After the meetup · add a note"],
  planned: ["约定", "Planned"],
  private: ["你的评价只你自己能看到", "only you can see your review"],
  notes: [
    "沟通要点（可空）· 例：TA 在找设计合伙人 / 下次想引见...",
    "Private notes (optional) · e.g. looking for a design cofounder",
  ],
  save: ["存这一笔", "Save note"],
  saving: ["保存中…", "Saving…"],
} as const

/** Asks how a meetup went, once its time has come. */
export function ReviewCard({ meetup, reviewWrite, reportId, onReported }: MeetupCardProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const [sentiment, setSentiment] = useState<string>()
  const [notes, setNotes] = useState("")
  const { isPending, mutate } = reviewWrite
  const planned = [`${t.planned} ${fmtAgreed(meetup.time, language)}`, meetup.place, t.private]

  return (
    <PlanPanel title={`💭 ${t.title}`}>
      <PlanHint>{planned.filter(Boolean).join(" · ")}</PlanHint>
      <PlanReport reportId={reportId} onReported={onReported} testIDPrefix="dm-plan-review" />
      <PlanButtons>
        {SENTIMENTS.map(({ key, tone }) => (
          <PlanChoice
            key={key}
            label={sentimentLabel(key, language)}
            isChosen={sentiment === key}
            tone={tone}
            onPress={() => setSentiment(key)}
          />
        ))}
      </PlanButtons>
      <PlanField multiline value={notes} onWrite={setNotes} limit={NOTES_MAX_UNITS} placeholder={t.notes} />
      <PlanButton
        label={isPending ? t.saving : t.save}
        isDisabled={!sentiment || isPending}
        onPress={() => sentiment && mutate({ sentiment, notes })}
      />
    </PlanPanel>
  )
}
