import { useState } from "react"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { defaultCustomTime, fmtAgreed, quickPicks, readCustomTime, toLocalDtStr } from "./meetingTime"
import type { MeetupCardProps, PlanDraft } from "./meetupCard"
import { PlanButton } from "./PlanButton"
import { PlanChoice } from "./PlanChoice"
import { PlanField } from "./PlanField"
import { PlanButtons, PlanHint, PlanLine, PlanPanel } from "./PlanPanel"
import { isRelayPlan } from "./planState"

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
export function PlanCard({ origin, isEditing, onKeep, draft, onDraft, planWrite }: MeetupCardProps) {
  const t = useOwnTexts(TEXTS)
  const { title, hint, submit } = useOwnTexts(isRelayPlan(origin) ? PROPOSES : SAVES_AT_ONCE)
  const [language] = useLocale()
  const [openedAt] = useState(() => new Date())
  const { choice, place } = draft
  const setChoice = (chosen: PlanDraft["choice"]) => onDraft({ place, ...(chosen && { choice: chosen }) })

  const customText = choice?.by === "custom" ? choice.text : undefined
  const time = choice?.by === "quick" ? choice.time : readCustomTime(customText ?? "")
  const chosenTime = time && `✓ ${t.time}: ${fmtAgreed(time, language)}`
  const { isPending, mutate } = planWrite

  const toggleCustom = () =>
    setChoice(
      customText === undefined
        ? { by: "custom", text: toLocalDtStr(defaultCustomTime(openedAt)) }
        : undefined,
    )

  return (
    <PlanPanel title={title}>
      <PlanHint>{hint}</PlanHint>
      <PlanButtons>
        {quickPicks(openedAt, language).map(({ label, date }) => (
          <PlanChoice
            key={label}
            label={label}
            isChosen={choice?.by === "quick" && choice.time.getTime() === date.getTime()}
            onPress={() => setChoice({ by: "quick", time: date })}
          />
        ))}
        <PlanChoice label={`✎ ${t.custom}`} isChosen={customText !== undefined} onPress={toggleCustom} />
      </PlanButtons>
      {customText !== undefined && (
        <PlanField
          value={customText}
          onWrite={(text) => setChoice({ by: "custom", text })}
          placeholder="2026-07-05 14:30"
          isWrong={customText !== "" && !time}
        />
      )}
      {chosenTime && <PlanLine>{chosenTime}</PlanLine>}
      <PlanField
        value={place}
        onWrite={(written) => onDraft({ ...draft, place: written })}
        placeholder={t.place}
      />
      <PlanButton
        label={isPending ? t.saving : submit}
        isDisabled={!time || place.trim() === "" || isPending}
        onPress={() => time && mutate({ time, place })}
      />
      {isEditing && <PlanButton look="link" label={t.keep} onPress={onKeep} />}
    </PlanPanel>
  )
}
