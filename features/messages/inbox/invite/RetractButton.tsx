/*
 * Offers a small button that counts down the seconds in which an invitation can still be
 * retracted, and sends the retraction when pressed. The deadline follows from the creation time,
 * so the countdown doesn't restart when the button is mounted again. Success hands the id to
 * onRetracted, while failure reads the inbox again.
 */
import { StyleSheet } from "react-native"
import { deleteAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { Button } from "@/ui/Button"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useSecondsLeft } from "@/ui/useSecondsLeft"
import { useWrite } from "@/ui/useWrite"
import { backendMsg } from "../backendMsg"
import { refetchInbox } from "../inboxRecords"

const TEXTS = {
  retract: [(seconds: number) => `撤回 ${seconds}s`, (seconds: number) => `Retract ${seconds}s`],
  retracting: ["撤回中…", "Retracting…"],
  retracted: ["已撤回", "Retracted"],
  failed: ["撤回失败 · 稍后再试", "Could not retract · try again shortly"],
} as const

const requestRetraction = (id: string) => deleteAction(apiPath`/api/meetup/${id}/retract`)

type RetractButtonProps = { id: string; createdAt: string; onRetracted: (id: string) => void }

/** Takes an invitation back within its first minute; afterwards nothing is drawn. */
export function RetractButton({ id, createdAt, onRetracted }: RetractButtonProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // The deadline is the creation time plus the window, counted on this device's clock.
  const seconds = useSecondsLeft(Date.parse(createdAt) + RETRACT_WINDOW_MS)
  const retract = useWrite({
    send: () => requestRetraction(id),
    refreshes: [ALL_CURRENT_ACTIONS],
    done: t.retracted,
    onDone: () => onRetracted(id),
    // The general failure text goes along as the fallback for the service's own message.
    failed: (error) => backendMsg(error, t.failed, language),
    // The other member may have answered, or the service may have taken it back without the word getting through.
    onFailed: (_error, _input, cache) => refetchInbox(cache),
  })
  // Stands below the hooks, because React needs the same hooks to run in every render, including
  // the one in which the countdown reaches zero.
  if (seconds === 0) return null
  return (
    <Button
      look="outline"
      size="small"
      label={retract.isRunning ? t.retracting : t.retract(seconds)}
      disabled={retract.isRunning}
      onPress={retract.run}
      style={styles.button}
    />
  )
}

const styles = StyleSheet.create({ button: { alignSelf: "flex-end", marginTop: 8 } })
