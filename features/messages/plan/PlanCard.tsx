/*
 * Collects a time and a place and hands them to the shared plan write. The card keeps no state of
 * its own: the draft comes in through props, and each edit goes out as a whole new draft. The time
 * is worked out from that draft on each render, and it decides what the confirmation line shows
 * and whether the button can be pressed. Plans that belong to a relay get wording for a proposal,
 * others wording for a plan that is saved at once.
 */
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { Field } from "@/ui/Field"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { defaultCustomTime, fmtChosen, quickPicks, readCustomTime, toLocalDtStr } from "./meetingTime"
import type { MeetupCardProps, PlanDraft } from "./meetupCard"
import { PlanHint, PlanLine, PlanPanel } from "./PlanPanel"
import { isRelayPlan } from "./planState"

const FIELD_MAX_UNITS = 120

const TEXTS = {
  custom: ["自定义", "Custom"],
  time: ["时间", "Time"],
  place: [
    "地点 · 例：五道口星巴克 / 学校食堂 / 线上腾讯会议",
    "Place · e.g. campus café / dining hall / online",
  ],
  saving: ["保存中…", "Saving…"],
  keep: ["先不改", "Keep current plan"],
} as const

const SAVES_AT_ONCE = {
  title: ["📅 先约个时间地点", "📅 Pick a time and place"],
  hint: [
    "定下来对方那边也会看到 · 也可以先聊几句再约",
    "The other person will see it · you can also chat first",
  ],
  submit: ["约定 · 让对方也看到", "Save plan · share with them"],
} as const

const PROPOSES = {
  title: ["📩 提个见面时间地点", "📩 Propose a time and place"],
  hint: [
    "发出后等对方确认才记成约定 · 确认前不算数",
    "It becomes a plan only after the other person confirms",
  ],
  submit: ["发出提议 · 等对方确认", "Send proposal · await confirmation"],
} as const

/** Asks for a time and a place. */
export function PlanCard(props: MeetupCardProps) {
  const { origin, isEditing, onKeep, draft, onDraft, planWrite } = props
  const t = useOwnTexts(TEXTS)
  const { title, hint, submit } = useOwnTexts(isRelayPlan(origin) ? PROPOSES : SAVES_AT_ONCE)
  const [language] = useLocale()
  const now = new Date(props.now)
  const { choice, place } = draft
  // Rebuilds the draft around the place, so that a change of time doesn't lose what was written
  // there. Without a choice the spread adds nothing, and the draft is left as just { place }.
  const setChoice = (chosen: PlanDraft["choice"]) => onDraft({ place, ...(chosen && { choice: chosen }) })

  // Undefined means that the custom field is closed, while "" means that it's open but empty. The
  // field is shown for the second, yet not marked as wrong.
  const customText = choice?.by === "custom" ? choice.text : undefined
  // With no choice at all, the empty text is read as null, which keeps the submit button disabled.
  const time = choice?.by === "quick" ? choice.time : readCustomTime(customText ?? "")
  const chosenTime = time && `✓ ${t.time}: ${fmtChosen(time, now, language)}`
  // Quick times are identified by their milliseconds, since quickPicks makes new Date objects on
  // each render and two of those are never equal by ===.
  const options = [
    ...quickPicks(now, language).map(({ label, date }) => ({ label, value: date.getTime() })),
    { label: `✎ ${t.custom}`, value: "custom" as const },
  ]

  // Taking "custom" while it's already chosen clears the time. Otherwise it opens the field with
  // tomorrow at 14:30: on 2026-07-05 it starts as "2026-07-06T14:30".
  function choose(value: number | "custom") {
    if (value !== "custom") setChoice({ by: "quick", time: new Date(value) })
    else if (choice?.by === "custom") setChoice(undefined)
    else setChoice({ by: "custom", text: toLocalDtStr(defaultCustomTime(now)) })
  }

  return (
    <PlanPanel title={title}>
      <PlanHint>{hint}</PlanHint>
      <Choices<number | "custom">
        label={t.time}
        options={options}
        value={choice?.by === "quick" ? choice.time.getTime() : choice?.by}
        onChange={choose}
      />
      {customText !== undefined && (
        <Field
          value={customText}
          onChangeText={(text) => setChoice({ by: "custom", text })}
          limit={FIELD_MAX_UNITS}
          placeholder="2026-07-05 14:30"
          isWrong={customText !== "" && !time}
        />
      )}
      {chosenTime && <PlanLine>{chosenTime}</PlanLine>}
      <Field
        value={place}
        onChangeText={(written) => onDraft({ ...draft, place: written })}
        limit={FIELD_MAX_UNITS}
        placeholder={t.place}
      />
      <Button
        size="small"
        label={planWrite.isRunning ? t.saving : submit}
        busy={planWrite.isRunning}
        disabled={!time || place.trim() === ""}
        onPress={() => time && planWrite.run({ time, place })}
      />
      {isEditing && <Button look="link" size="small" label={t.keep} onPress={onKeep} />}
    </PlanPanel>
  )
}
