/*
 * Renders the sign-out row and keeps a busy flag around the signOut call. A press disables the row
 * until the promise settles, and a rejection ends in a toast.
 */
import { useState } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { ActionRow } from "./Section"

const TEXTS = {
  busy: ["正在安全退出…", "Signing out…"],
  failed: [
    "未能安全退出 · 本机仍保持登录，请重试",
    "Could not safely sign out · your account is still active on this device",
  ],
} as const

/** Once nobody is signed in, the screen itself gives way to the sign-in page. */
export function SignOutRow() {
  const t = useText()
  const own = useOwnTexts(TEXTS)
  const toast = useToast()
  const { signOut } = useAuth()
  const [isBusy, setIsBusy] = useState(false)

  const leave = async () => {
    setIsBusy(true)
    try {
      await signOut()
    } catch {
      toast.show(own.failed)
    }
    // Reached after success and failure alike, because the catch swallows the error. Without it a
    // failed attempt would leave the row disabled, with no way to retry.
    setIsBusy(false)
  }

  return (
    <ActionRow
      title={isBusy ? own.busy : t("settings.account.sign_out")}
      hint={t("settings.account.sign_out_hint")}
      disabled={isBusy}
      onPress={leave}
    />
  )
}
