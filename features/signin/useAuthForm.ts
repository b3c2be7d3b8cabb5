import { useState } from "react"
import { Keyboard } from "react-native"
import { failureText } from "@/core/failureText"
import { type TextKey, useText } from "@/ui/texts/locale"
import type { AuthTab } from "./authTab"
import { useBusy } from "./useBusy"
import { useTermsAcceptance } from "./useTermsAcceptance"

export type Attempt = {
  /** What is wrong with the fields; nothing is sent then. */
  fault: TextKey | undefined
  send: () => Promise<unknown>
  /** Shown when the failure has no words of its own. */
  failure: TextKey
}

/** The form as one of its two places sees it: the current tab's block, or the phone section below. */
export type FormPlace = {
  error: string | undefined
  showError: (text: string | undefined) => void
  /** A request of the form is running, whoever sent it. */
  isBusy: boolean
  /** It runs, and this is the place to show it. */
  isWaitingHere: boolean
  areTermsAccepted: boolean
  attempt: (attempt: Attempt) => Promise<void>
  /** An attempt that asks for the terms first. */
  signIn: (attempt: Attempt) => Promise<void>
}

/** What the tabs and the phone section share: one error line, one request at a time, one consent. */
export function useAuthForm(initialTab: AuthTab) {
  const t = useText()
  const terms = useTermsAcceptance()
  const { isBusy, runAlone } = useBusy()
  const [tab, setTab] = useState(initialTab)
  const [isPhoneOpen, setIsPhoneOpen] = useState(false)
  const [error, setError] = useState<string>()
  const [notice, setNotice] = useState<string>()

  async function attempt({ fault, send, failure }: Attempt): Promise<void> {
    setError(fault && t(fault))
    if (fault) return
    await runAlone(() =>
      send().then(
        () => {},
        (reason) => setError(failureText(reason, t(failure))),
      ),
    )
  }

  function placeOf(isPhone: boolean): FormPlace {
    const isCurrent = isPhone === isPhoneOpen
    const attemptHere = (wanted: Attempt) => {
      setIsPhoneOpen(isPhone)
      return attempt(wanted)
    }
    return {
      error: isCurrent ? error : undefined,
      showError: setError,
      isBusy,
      isWaitingHere: isBusy && isCurrent,
      areTermsAccepted: terms.accepted,
      attempt: attemptHere,
      signIn: ({ fault, send, failure }) =>
        attemptHere({
          fault: terms.accepted ? fault : "auth.signin.err_terms_required",
          send: () => send().then(() => Keyboard.dismiss()),
          failure,
        }),
    }
  }

  return {
    tab,
    chooseTab(chosen: AuthTab) {
      setTab(chosen)
      setIsPhoneOpen(false)
      setError(undefined)
      setNotice(undefined)
    },
    isPhoneOpen,
    togglePhone() {
      setIsPhoneOpen(!isPhoneOpen)
      setError(undefined)
    },
    terms,
    tabPlace: placeOf(false),
    phonePlace: placeOf(true),
    notice,
    showNotice: setNotice,
  }
}
