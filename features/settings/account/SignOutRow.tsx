/*
 * Renders the sign-out row on top of useWrite, which runs signOut and reports whether it is under
 * way. The row is disabled meanwhile, so a second press can't start another sign-out.
 */
import { useAuth } from "@/core/session/InviteAuthProvider"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { ActionRow } from "../rows/Section"

const TEXTS = {
  busy: ["正在安全退出…", "Signing out…"],
  failed: [
    "未能安全退出 · 本机仍保持登录，请重试",
    "Could not safely sign out · your account is still active on this device",
  ],
} as const

/** Once nobody is signed in, the screen itself gives way to the sign-in page. */
export function SignOutRow() {
  const t = useText(settingsTexts)
  const own = useOwnTexts(TEXTS)
  const { signOut } = useAuth()
  // The failure text is wrapped in a function, so it is looked up when the failure is told.
  const leave = useWrite({ send: () => signOut(), failed: () => own.failed })
  return (
    <ActionRow
      title={leave.isRunning ? own.busy : t("settings.account.sign_out")}
      hint={t("settings.account.sign_out_hint")}
      disabled={leave.isRunning}
      onPress={leave.run}
    />
  )
}
