/*
 * Wraps `runPushSelfTest` in a write that a button can run. The registrations are looked up
 * through a function, not passed as a list, so that they can be read afresh before, at and after
 * the send.
 */
import type { PushRegistration } from "@/core/push/pushRegistrations"
import { events, track } from "@/core/telemetry/track"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { NO_REGISTRATION } from "./pushTestTexts"
import { platformOf, runPushSelfTest } from "./runPushSelfTest"

/** Has the service send a test notice. Its outcome is told only while `findRegistrations` still finds the tested ones. */
export function usePushSelfTest(findRegistrations: () => PushRegistration[]) {
  const t = useOwnTexts({ noRegistration: NO_REGISTRATION })
  const lookUp = useText()
  const { show } = useToast()
  return useWrite({
    check: () => (findRegistrations().length === 0 ? t.noRegistration : undefined),
    send: (_input, { identity, isMounted }) => {
      // Fixed for this run; the later checks compare against this list.
      const tested = findRegistrations()
      // Every tested token must still be there. One that was replaced or removed silences the
      // outcome; an added one does not. Leaving the screen or changing identity silences it too.
      const isCurrent = () => {
        const tokens = findRegistrations().map(({ token }) => token)
        return isMounted() && identity.isCurrent() && tested.every(({ token }) => tokens.includes(token))
      }
      track(events.pushSelfTestAttempt, { platform: platformOf(tested[0]?.vendor), channels: tested.length })
      return runPushSelfTest(tested, { identity, isCurrent, show })
    },
    failed: lookUp("common.later"),
  })
}
