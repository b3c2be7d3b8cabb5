import { deleteAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { dropSentInvite, refetchInbox } from "@/core/queries/inboxChanges"
import { localOutbox } from "@/core/writes/localOutbox"
import { offlineQueue } from "@/core/writes/offlineQueue"
import { RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { Button, type ButtonProps } from "@/ui/Button"
import { backendMsg } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useSecondsLeft } from "@/ui/useSecondsLeft"
import { useWrite, type WriteCall } from "@/ui/useWrite"
import { changeNotes } from "./sentNotes"
import type { Unanswered } from "./unanswered"

const TEXTS = {
  retract: [(seconds: number) => `撤回 ${seconds}s`, (seconds: number) => `Retract ${seconds}s`],
  retractQueued: ["撤回", "Retract"],
  retracting: ["撤回中…", "Retracting…"],
  retracted: ["已撤回", "Retracted"],
  failed: ["撤回失败 · 稍后再试", "Could not retract · try again shortly"],
} as const

type Sent = Pick<Unanswered, "id" | "queuedAs" | "sentAt">

/** For how many seconds all of them can be taken back; one that waits for the network, until it is sent. */
export function useSecondsToTakeBack(invitations: readonly Sent[]): number {
  const ends = invitations.map(({ id, sentAt }) => (id ? sentAt + RETRACT_WINDOW_MS : 0))
  const seconds = useSecondsLeft(Math.min(...ends))
  return invitations.length > 0 && invitations.every(({ queuedAs }) => queuedAs) ? Infinity : seconds
}

type TakeBackButtonProps = Omit<ButtonProps, "label" | "onPress" | "disabled" | "busy"> & {
  /** Those of one table go together. */
  invitations: readonly Sent[]
  label?: string
  onTakenBack?: () => void
}

/** Takes invitations back within their first minute; afterwards nothing is drawn. */
export function TakeBackButton({ invitations, label, onTakenBack, ...props }: TakeBackButtonProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const seconds = useSecondsToTakeBack(invitations)
  const retract = useWrite({
    send: takeBack,
    refreshes: [ALL_CURRENT_ACTIONS],
    done: t.retracted,
    onDone(_answer, taken, cache) {
      for (const { id } of taken) if (id) dropSentInvite(cache, id)
      onTakenBack?.()
    },
    failed: (error) => backendMsg(error, t.failed, language),
    // The other member may have answered, or the service may have taken it back without the word getting through.
    onFailed: (_error, _input, cache) => refetchInbox(cache),
  })
  if (seconds === 0) return null
  const words = seconds === Infinity ? t.retractQueued : t.retract(seconds)
  return (
    <Button
      look="outline"
      size="small"
      {...props}
      label={retract.isRunning ? t.retracting : label ? `${label} · ${words}` : words}
      disabled={retract.isRunning}
      onPress={() => retract.run(invitations)}
    />
  )
}

/** Tries them all, and fails with the first that stays. */
async function takeBack(invitations: readonly Sent[], { identity }: WriteCall): Promise<void> {
  const { userId } = identity
  const tries = invitations.map(async ({ id, queuedAs }) => {
    if (queuedAs) return offlineQueue.removeRequest(userId, queuedAs)
    if (!id) return
    try {
      await deleteAction(apiPath`/api/meetup/${id}/retract`, undefined, identity)
      localOutbox.remove(userId, id)
    } finally {
      // Without an answer, too, the service's list alone tells whether it still stands.
      changeNotes(userId, (note) => (note.id === id ? { ...note, standsUntil: 0 } : note))
    }
  })
  const failed = (await Promise.allSettled(tries)).find(({ status }) => status === "rejected")
  if (failed) throw (failed as PromiseRejectedResult).reason
}
