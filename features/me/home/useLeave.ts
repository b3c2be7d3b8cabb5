/*
 * Turns the session's sign-out into the props of a button, disabled while the sign-out runs. If it
 * fails, the member is told that they are still signed in.
 */
import { useAuth } from "@/core/session/InviteAuthProvider"
import { events, track } from "@/core/telemetry/track"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"

const TEXTS = {
  failed: ["未能安全退出，本机仍保持登录", "Could not sign out safely; this device remains signed in"],
} as const

/** What each of the tab's sign-out buttons takes. */
export type Leave = { disabled: boolean; onPress: () => void }

export function useLeave(): Leave {
  const t = useText()
  const own = useOwnTexts(TEXTS)
  const { signOut } = useAuth()
  const leave = useWrite({ send: () => signOut(), failed: () => `${t("common.later")} · ${own.failed}` })
  return {
    disabled: leave.isRunning,
    onPress() {
      // Comes before the run, so attempts that fail are counted too.
      track(events.signOutAttempt, { surface: "me" })
      leave.run()
    },
  }
}
