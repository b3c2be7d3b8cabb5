import { DINNER_STATUSES, type DinnerStatus } from "@/core/dinner"
import { ownValue } from "@/core/ownValue"
import { type AnnualDinnerState, answerDinner, dinnerQuery, swapDinnerTable } from "@/core/queries/dinner"
import { Text } from "@/ui/Text"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { useCardWrite } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Ruled } from "../kit/Ruled"

const FIRST_CHOICES = { yes: "报名", maybe: "待定", no: "不去" }
const STATUS_LABELS = { ...FIRST_CHOICES, no: "今年不去" }

/** The member's answer with its table, and the ways to give or change it. */
export function DinnerChoices({ year, dinner }: { year: number; dinner: AnnualDinnerState }) {
  const { mine, tableNo, stats } = dinner
  const answer = useCardWrite("answer", {
    send: (status: DinnerStatus) => answerDinner(year, status),
    laneOf: (status) => status,
    refreshes: [dinnerQuery(year)],
    done: (message) => message ?? "已记录",
    failed: () => "操作失败 · 稍后再试",
  })
  const swap = useCardWrite("swap", {
    send: () => swapDinnerTable(year),
    refreshes: [dinnerQuery(year)],
    done: (message) => message ?? "已换桌",
    failed: "换桌失败 · 24h 内只能一次",
  })
  const isComing = mine?.status === "yes"
  const topics = {
    label: "准备这桌话题",
    seed: `帮我准备 ${year} 年度晚宴这桌的话题——我是主理人，${stats.yes} 人已报名，帮我想 3 个让陌生人 30 分钟内能深聊的破冰问题`,
  }

  return (
    <Ruled>
      {mine && (
        <>
          <Text variant="body" tone="success" bold>
            {`✓ 你已标记 · ${ownValue(STATUS_LABELS, mine.status) ?? ""}`}
          </Text>
          <Text variant={tableNo ? "title" : "small"} tone={tableNo ? "ink" : "dim"}>
            {tableNo ? `${tableNo} 桌` : "桌号 · 12.11 周四 AI 统一排"}
          </Text>
        </>
      )}
      <ButtonRow>
        {DINNER_STATUSES.filter((status) => status !== mine?.status).map((status) => (
          <Btn
            key={status}
            primary={!mine && status === "yes"}
            label={mine ? `改为 ${STATUS_LABELS[status]}` : FIRST_CHOICES[status]}
            onPress={() => answer.run(status)}
            style={IN_ROW}
          />
        ))}
        {isComing && !!tableNo && <Btn label="换桌 · 24h 一次" onPress={() => swap.run()} style={IN_ROW} />}
        {isComing && <FollowUpButton byKind={{ curator: topics }} style={IN_ROW} />}
      </ButtonRow>
    </Ruled>
  )
}
