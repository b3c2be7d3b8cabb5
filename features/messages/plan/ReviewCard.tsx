/*
 * Asks for a sentiment and optional notes after a meetup, and sends them through useReviewWrite.
 * Both live in a draft held by the parent, so they survive when this card is replaced. The planned
 * time and place stand above the form, next to a link for editing the plan and the report actions.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { Field } from "@/ui/Field"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { EditPlanLink } from "./EditPlanLink"
import { fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { PlanHint, PlanPanel } from "./PlanPanel"
import { PlanReport } from "./PlanReport"
import { SENTIMENTS, sentimentLabel } from "./sentiments"
import { useReviewWrite } from "./useReviewWrite"

/**
 * In UTF-16 units, like the other fields' limits.
 */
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
export function ReviewCard(props: MeetupCardProps) {
  const { conversationId, thread, origin, meetup, reportId, onReported } = props
  const { reviewDraft, onReviewDraft, now } = props
  // onReviewDraft takes a whole draft, so each handler below passes the untouched half along with
  // its own; leaving it out would wipe it. The sentiment is undefined until one is chosen, and
  // that alone keeps the save button disabled: empty notes are fine.
  const { sentiment, notes } = reviewDraft
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const review = useReviewWrite({ conversationId, meetupId: thread.meetupId }, origin, props)
  // The place is missing once the member has reported the plan, so this list can hold an empty
  // entry between the time and the privacy note.
  const planned = [`${t.planned} ${fmtAgreed(meetup.time, language, now)}`, meetup.place, t.private]

  return (
    <PlanPanel title={`💭 ${t.title}`}>
      <View style={styles.planned}>
        <View style={styles.facts}>
          <PlanHint>{joinFacts(...planned)}</PlanHint>
        </View>
        <EditPlanLink {...props} />
      </View>
      <PlanReport reportId={reportId} onReported={onReported} testIDPrefix="dm-plan-review" />
      <Choices
        label={t.title}
        options={SENTIMENTS.map(({ key, tone }) => ({
          value: key,
          label: sentimentLabel(key, language),
          tone,
        }))}
        value={sentiment}
        onChange={(chosen) => onReviewDraft({ sentiment: chosen, notes })}
      />
      <Field
        lines={2}
        value={notes}
        onChangeText={(written) => onReviewDraft({ sentiment, notes: written })}
        limit={NOTES_MAX_UNITS}
        placeholder={t.notes}
      />
      <Button
        size="small"
        label={review.isRunning ? t.saving : t.save}
        busy={review.isRunning}
        disabled={!sentiment}
        onPress={() => sentiment && review.run({ sentiment, notes })}
      />
    </PlanPanel>
  )
}

const styles = StyleSheet.create({
  planned: { flexDirection: "row", alignItems: "center", gap: 8 },
  facts: { flex: 1 },
})
