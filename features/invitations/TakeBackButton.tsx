import { onlineManager, useQueryClient } from "@tanstack/react-query"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { refetchInbox } from "@/core/queries/inboxChanges"
import { RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { Button, type ButtonProps } from "@/ui/Button"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { backendMsg } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useSecondsLeft } from "@/ui/useSecondsLeft"
import { useWrite } from "@/ui/useWrite"
import { type Sent, takeBack } from "./takeBack"

const TEXTS = {
  retract: [(seconds: number) => `撤回 ${seconds}s`, (seconds: number) => `Retract ${seconds}s`],
  retractQueued: ["撤回", "Retract"],
  retracting: ["撤回中…", "Retracting…"],
  retracted: ["已撤回", "Retracted"],
  removed: ["已从队列移除", "Removed from queue"],
  failed: ["撤回失败 · 稍后再试", "Could not retract · try again shortly"],
  progress: ["看进度 →", "See progress →"],
} as const

/** For how long all of them can be taken back; one that waits for the network, until it is sent. */
export function useSecondsToTakeBack(invitations: readonly Sent[]): number {
  const sent = invitations.filter(({ queuedAs }) => !queuedAs)
  const first = sent.length > 0 ? Math.min(...sent.map(({ sentAt }) => sentAt)) : 0
  const seconds = useSecondsLeft(first + RETRACT_WINDOW_MS)
  return invitations.length > sent.length && sent.length === 0 ? Infinity : seconds
}

type TakeBackButtonProps = Pick<ButtonProps, "look" | "size" | "style"> & {
  /** Those of one table go together. */
  invitations: readonly Sent[]
  onTakenBack?: () => void
  /** Afterwards it leads to the inbox, so that its place isn't given up while the member reads. */
  staysForProgress?: boolean
}

/** Takes invitations back within their first minute; afterwards nothing is drawn. */
export function TakeBackButton(props: TakeBackButtonProps) {
  const { invitations, onTakenBack, staysForProgress, ...look } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const cache = useQueryClient()
  const seconds = useSecondsToTakeBack(invitations)
  const retract = useWrite({
    send: (taken: readonly Sent[], { identity }) => takeBack(taken, identity, cache),
    refreshes: [ALL_CURRENT_ACTIONS],
    // Offline nobody can tell whether a queued one had arrived.
    done: (_answer, taken) =>
      onlineManager.isOnline() || !taken.some(({ queuedAs }) => queuedAs) ? t.retracted : t.removed,
    onDone: () => onTakenBack?.(),
    failed: (error) => backendMsg(error, t.failed, language),
    // The other member may have answered, or the service may have taken it back without the word getting through.
    onFailed: (_error, _input, cache) => refetchInbox(cache),
  })
  const isOpen = seconds > 0
  if (!isOpen && !staysForProgress) return null
  const words = isOpen ? (seconds === Infinity ? t.retractQueued : t.retract(seconds)) : t.progress
  return (
    <Button
      look="outline"
      size="small"
      {...look}
      label={retract.isRunning ? t.retracting : words}
      disabled={retract.isRunning}
      onPress={() => (isOpen ? retract.run(invitations) : openPage(SENT_INVITATIONS))}
    />
  )
}
