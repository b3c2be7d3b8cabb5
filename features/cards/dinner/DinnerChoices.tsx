/*
 * Shows the member's answer to the dinner and the buttons to give or change it, all from the
 * dinner state handed in. Two writes, one for the answer and one for the table, refresh
 * dinnerQuery for the year after success and failure alike, so what is shown follows the service.
 * Once the dinner is over, a closing line replaces the buttons, and the answer stays, with its
 * table if there is one.
 */
import { DINNER_STATUSES, type DinnerStatus } from "@/core/dinner"
import { ownValue } from "@/core/ownValue"
import { type AnnualDinnerState, answerDinner, dinnerQuery, swapDinnerTable } from "@/core/queries/dinner"
import { DINNER_CARD_DATES } from "@/features/dinner/dinnerDateTexts"
import { DINNER_STAGE_TEXTS } from "@/features/dinner/dinnerStageTexts"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { useCardWrite } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Ruled } from "../kit/Ruled"

const TEXTS = {
  yes: ["报名", "Coming"],
  maybe: ["待定", "Maybe"],
  no: ["不去", "Not coming"],
  notThisYear: ["今年不去", "Not this year"],
  marked: [(status: string) => `✓ 你已标记 · ${status}`, (status: string) => `✓ Your answer · ${status}`],
  change: [(status: string) => `改为 ${status}`, (status: string) => `Change to: ${status}`],
  table: [(table: number | string) => `${table} 桌`, (table: number | string) => `Table ${table}`],
  swap: ["换桌 · 24h 一次", "Swap tables · once in 24 h"],
  topics: ["准备这桌话题", "Prepare topics"],
  answered: ["已记录", "Noted"],
  failed: ["操作失败 · 稍后再试", "That didn't work · try again later"],
  swapped: ["已换桌", "Table swapped"],
  swapFailed: ["换桌失败 · 24h 内只能一次", "Not swapped · once in 24 h only"],
  ...DINNER_STAGE_TEXTS,
  ...DINNER_CARD_DATES,
} as const

type DinnerChoicesProps = { year: number; dinner: AnnualDinnerState; isOver: boolean }

/** The member's answer with its table, and the ways to give or change it until the dinner is over. */
export function DinnerChoices({ year, dinner, isOver }: DinnerChoicesProps) {
  const t = useOwnTexts(TEXTS)
  const { mine, tableNo, stats } = dinner
  const answer = useCardWrite("answer", {
    send: (status: DinnerStatus) => answerDinner(year, status),
    laneOf: (status) => status,
    refreshes: [dinnerQuery(year)],
    refreshesOnFailure: true,
    // A message that comes back from the write is shown as it is; t.answered stands in for null or
    // undefined, but not for an empty message.
    done: (message) => message ?? t.answered,
    failed: () => t.failed,
  })
  const swap = useCardWrite("swap", {
    send: () => swapDinnerTable(year),
    refreshes: [dinnerQuery(year)],
    refreshesOnFailure: true,
    done: (message) => message ?? t.swapped,
    failed: t.swapFailed,
  })
  // Used for a given answer and for changing it, where "no" reads as not this year; a first answer
  // takes its plain label from t. A status outside these three gives an empty label in the marked
  // line instead of an error.
  const statusLabels = { yes: t.yes, maybe: t.maybe, no: t.notThisYear }
  // Swapping tables needs a yes and a table; the topics need just the yes.
  const isComing = mine?.status === "yes"
  // The seed takes its number from stats.yes, so with 12 coming it says 12 人已报名.
  const topics = {
    label: t.topics,
    seed: `帮我准备 ${year} 年度晚宴这桌的话题——我是主理人，${stats.yes} 人已报名，帮我想 3 个让陌生人 30 分钟内能深聊的破冰问题`,
  }

  return (
    <Ruled>
      {mine && (
        <>
          <Text variant="body" tone="success" bold>
            {t.marked(ownValue(statusLabels, mine.status) ?? "")}
          </Text>
          {(!!tableNo || !isOver) && (
            <Text variant={tableNo ? "title" : "small"} tone={tableNo ? "ink" : "dim"}>
              {tableNo ? t.table(tableNo) : t.noTable}
            </Text>
          )}
        </>
      )}
      {isOver ? (
        <Text variant="small" tone="dim">
          {t.over}
        </Text>
      ) : (
        <ButtonRow>
          {DINNER_STATUSES.filter((status) => status !== mine?.status).map((status) => (
            <Btn
              key={status}
              primary={!mine && status === "yes"}
              label={mine ? t.change(statusLabels[status]) : t[status]}
              onPress={() => answer.run(status)}
              style={IN_ROW}
            />
          ))}
          {isComing && !!tableNo && <Btn label={t.swap} onPress={() => swap.run()} style={IN_ROW} />}
          {isComing && <FollowUpButton byKind={{ curator: topics }} style={IN_ROW} />}
        </ButtonRow>
      )}
    </Ruled>
  )
}
