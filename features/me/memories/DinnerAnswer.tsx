/*
 * Shows the member's answer to the year's dinner and lets them change it. A press is tracked, then
 * sent through `useWrite`, which is told to refresh the dinner query. No answer is kept in local
 * state: what shows comes from the `dinner` prop, so a new answer appears once the caller passes
 * the new record.
 */
import { StyleSheet } from "react-native"
import { DINNER_STATUSES, type DinnerStatus } from "@/core/dinner"
import { type AnnualDinnerState, answerDinner, dinnerQuery } from "@/core/queries/dinner"
import { events, track } from "@/core/telemetry/track"
import { DINNER_TAB_DATES } from "@/features/dinner/dinnerDateTexts"
import { DINNER_STAGE_TEXTS } from "@/features/dinner/dinnerStageTexts"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { useMeText } from "../parts/useMeText"

/**
 * Limits the chips only. With nine tablemates the line above still says nine, and seven chips
 * follow.
 */
const MOST_TABLEMATES = 7

type DinnerProps = { dinner: AnnualDinnerState; isOver: boolean }

/** What the member has answered, and until the dinner is over the buttons for every other answer. */
export function DinnerAnswer({ year, dinner, isOver }: DinnerProps & { year: number }) {
  const t = useMeText()
  const { over } = useOwnTexts(DINNER_STAGE_TEXTS)
  const { noAnswer } = useOwnTexts(DINNER_TAB_DATES)
  const { mine } = dinner
  const answer = useWrite({
    // Refreshing after a failure matters too, because a request can fail on its way back, after
    // the server has taken the answer.
    send: (status: DinnerStatus) => answerDinner(year, status),
    refreshes: [dinnerQuery(year)],
    refreshesOnFailure: true,
    waitsForRefresh: true,
    // The default text stands in for null or undefined only; an empty string would be used as it
    // is.
    done: (words) => words ?? t("dinner_toast_default"),
    failed: () => t("dinner_toast_error"),
  })

  function changeDinnerRsvp(status: DinnerStatus) {
    // Tracked before sending, so the number includes attempts that fail.
    track(events.dinnerRsvpAttempt, { status })
    answer.run(status)
  }

  // Still open and unanswered: the hint, then a button for every status with "yes" standing out.
  // Open and answered: the answer, then the other statuses worded as a change. Over: the closing
  // words, below the answer if there is one, and no buttons.
  return (
    <>
      {mine && <GivenAnswer dinner={dinner} isOver={isOver} />}
      {(isOver || !mine) && (
        <Text variant="small" tone="dim">
          {isOver ? over : noAnswer}
        </Text>
      )}
      {!isOver && (
        <ChipRow>
          {DINNER_STATUSES.filter((status) => status !== mine?.status).map((status) => {
            // The key is put together from the status, so each entry of `DINNER_STATUSES` needs a
            // text under `dinner_status_`.
            const label = t(`dinner_status_${status}`)
            return (
              <Button
                key={status}
                size="small"
                look={!mine && status === "yes" ? "primary" : "outline"}
                label={mine ? t("dinner_change_to", { status: label }) : label}
                disabled={answer.isRunning}
                onPress={() => changeDinnerRsvp(status)}
                style={styles.button}
              />
            )
          })}
        </ChipRow>
      )}
    </>
  )
}

function GivenAnswer({ dinner: { mine, tableNo, tablemates }, isOver }: DinnerProps) {
  const t = useMeText()
  const { noTable } = useOwnTexts(DINNER_TAB_DATES)
  // Looking the status up in the known list ensures that a text key exists for it. An unknown
  // status gives undefined, and the line then shows with an empty word in its place.
  const status = DINNER_STATUSES.find((known) => known === mine?.status)
  // Tablemates appear only along with a table number. The note about a missing table is for those
  // who said yes, and only until the dinner is over.
  return (
    <>
      <Text variant="body" tone="success" bold>
        {t("dinner_marked", { status: status ? t(`dinner_status_${status}`) : "" })}
        {!!tableNo && t("dinner_table_suffix", { tableNo })}
      </Text>
      {!!tableNo && tablemates.length > 0 && (
        <>
          <Text variant="meta" tone="dim">
            {t("dinner_tablemates_count", { count: tablemates.length })}
          </Text>
          <ChipRow style={styles.table}>
            {tablemates.slice(0, MOST_TABLEMATES).map(({ userId, name }) => (
              <Chip key={userId} label={name} onPress={() => openProfile(userId, { from: "me" })} />
            ))}
          </ChipRow>
        </>
      )}
      {status === "yes" && !tableNo && !isOver && (
        <Text variant="meta" tone="dim">
          {noTable}
        </Text>
      )}
    </>
  )
}

const styles = StyleSheet.create({ button: { flexGrow: 1 }, table: { marginBottom: 6 } })
