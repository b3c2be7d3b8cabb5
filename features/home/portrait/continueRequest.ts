/*
 * Writes the message that asks the assistant to go on with the profile. The exported function
 * checks whether enough is known for exact figures and joins them into one object; one of two
 * functions then phrases it in the member's language.
 */
import type { PortraitStage } from "@/core/progression/stages"
import { type Completion, FIELD_POINTS } from "@/ui/portraitCompletion"
import { getLocale, lookUpText } from "@/ui/texts/locale"

type Aim = Completion & { pct: number; target: number; stageLabel: string }

function inChinese({
  pct,
  target,
  stageLabel,
  missingFields,
  dimsTodo,
  fieldsScore,
  dimsScore,
}: Aim): string {
  // Every missing field is named with its points, as in "写句 bio（14 分）", not just the two that are
  // offered as steps.
  const missing = missingFields.map(
    ({ label, values }) => `${lookUpText(label, values)}（${FIELD_POINTS} 分）`,
  )
  const fields = missing.length > 0 ? `还缺资料：${missing.join("、")}` : "资料 5 项已满"
  const tests = dimsTodo > 0 ? `测评还能做 ${dimsTodo} 维（各约 4 分，做满 8 维 +30）` : "测评 8 维已满"
  return (
    `我画像 ${pct}%（资料 ${fieldsScore}/70 + 测评 ${dimsScore}/30）。想冲 ${target}% · 解锁「${stageLabel}」。` +
    `${fields}；${tests}。从最值的项开始一项项问我，每答完一个直接 save_profile，别铺垫别打哈哈。`
  )
}

/**
 * Gives only the number of missing fields, so it needs no labels, and it leaves out the stage's
 * name.
 */
function inEnglish({
  pct,
  target,
  missingFields: { length },
  dimsTodo,
  fieldsScore,
  dimsScore,
}: Aim): string {
  const fields = length > 0 ? `${length} profile fields are missing` : "All 5 profile fields are complete"
  const tests =
    dimsTodo > 0 ? `${dimsTodo} assessment dimensions remain` : "All 8 assessment dimensions are complete"
  return (
    `My profile is ${pct}% complete (fields ${fieldsScore}/70 + assessments ${dimsScore}/30). I want to reach ${target}%. ` +
    `${fields}; ${tests}. Ask for one high-value missing item at a time and save each answer immediately without extra preamble.`
  )
}

/** Asks the assistant to fill in what the next stage takes, as exactly as that is known. */
export function continueRequest(pct: number, stage?: PortraitStage, completion?: Completion): string {
  // Both the card's figures and a target are needed; lacking either, a general request goes out.
  if (!completion || !stage?.pctNeeded) return lookUpText("tabs.chat.portrait_continue_seed")
  // The target is the percentage to reach, not the distance to it: 60 for a member at 50.
  const aim = { ...completion, pct, target: stage.pctNeeded, stageLabel: stage.label }
  // Every language but Chinese gets the English text.
  return getLocale() === "zh" ? inChinese(aim) : inEnglish(aim)
}
