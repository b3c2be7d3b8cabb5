import { useEffect, useRef } from "react"
import { WordedError } from "@/core/api/errors"
import { deleteAccount } from "@/core/deletion/deleteAccount"
import { session } from "@/core/session/session"
import { forgetQueriesAbout } from "@/shell/queryClient"
import { reportIdentityChange } from "@/ui/IdentityChangeReport"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useSecondTap } from "@/ui/useSecondTap"
import { useWrite } from "@/ui/useWrite"
import { ActionRow } from "../rows/Section"
import { deletionResultText } from "./deletionTexts"

const ARMED_MS = 5_000
const OUTCOME_SHOWN_MS = 10_000

const TEXTS = {
  identityChanged: [
    "当前登录身份已变化 · 请重新进入设置后再试",
    "Your signed-in identity changed · reopen settings and try again",
  ],
} as const

/** Tells the outcome itself: a write says nothing once its member is signed out, and a deletion signs them out. */
async function deleteAndReport(
  owner: { token: string; ownerUserId: string },
  signal: AbortSignal,
): Promise<void> {
  const { ownerUserId } = owner
  const result = await deleteAccount(owner, signal)
  const isAccepted = result.outcome === "accepted"
  if (isAccepted && !result.identityMatched) forgetQueriesAbout(ownerUserId)
  if (!isAccepted && signal.aborted) return

  const present = session.getSnapshot().identity
  if (present && present.user.id !== ownerUserId) return
  reportIdentityChange(deletionResultText(result), isAccepted ? { ms: OUTCOME_SHOWN_MS } : undefined)
}

/** The first press arms the row for a moment, the second one deletes the account. */
export function DeleteAccountRow() {
  const t = useText(settingsTexts)
  const own = useOwnTexts(TEXTS)
  const onLeave = useRef(() => {})
  useEffect(() => () => onLeave.current(), [])

  const deletion = useWrite({
    send: (_input, { identity }) => {
      const owner = session.captureAccountDeletionIdentity()
      if (!owner) throw new WordedError(own.identityChanged)
      const request = new AbortController()
      // Leaving the screen calls the request off; a screen that went with its member does not.
      onLeave.current = () => identity.isCurrent() && request.abort()
      return deleteAndReport(owner, request.signal)
    },
    failed: t("common.later"),
  })
  const { isArmed, onPress } = useSecondTap(deletion.run, { armedMs: ARMED_MS })

  const title = deletion.isRunning ? "deleting" : isArmed ? "delete_arming" : "delete"
  return (
    <ActionRow
      title={t(`settings.account.${title}`)}
      hint={t("settings.account.delete_hint")}
      isAlarming={isArmed}
      disabled={deletion.isRunning}
      onPress={onPress}
    />
  )
}
