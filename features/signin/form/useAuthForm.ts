import { useState } from "react"
import { createWriteState } from "@/core/writes/writeState"
import { useText } from "@/ui/texts/locale"
import { useWrite, type WriteOptions } from "@/ui/useWrite"
import type { AuthTab } from "../authTab"
import { useProofPhoto } from "../proof/useProofPhoto"
import { useTermsAcceptance } from "../terms/useTermsAcceptance"

export type AuthFormState = ReturnType<typeof useAuthForm>

/** What the tabs and the phone section share: one error line, one request at a time, one consent. */
export function useAuthForm(initialTab: AuthTab) {
  const t = useText()
  const terms = useTermsAcceptance()
  const proof = useProofPhoto({ refusedText: t("auth.signin.err_need_photo_perm") })
  const [writeState] = useState(() => createWriteState<void>())
  const [tab, setTab] = useState(initialTab)
  const [isPhoneOpen, setIsPhoneOpen] = useState(false)
  const [alumniNotice, setAlumniNotice] = useState<string>()

  function showPhone(isOpen: boolean): void {
    setIsPhoneOpen(isOpen)
    writeState.clearFailure()
    proof.picking.clearFailure()
  }

  return {
    tab,
    chooseTab(chosen: AuthTab) {
      setTab(chosen)
      showPhone(false)
      setAlumniNotice(undefined)
    },
    isPhoneOpen,
    togglePhone: () => showPhone(!isPhoneOpen),
    /** Whatever is done in a tab closes the phone section and clears the error line. */
    returnToTab: () => showPhone(false),
    terms,
    /** Every way of signing in checks this before its own fields. */
    termsFault: terms.accepted ? undefined : t("auth.signin.err_terms_required"),
    writeState,
    proof,
    alumniNotice,
    setAlumniNotice,
  }
}

/** A write of a tab. While the phone section is open, the spinner and the error line are that section's. */
export function useTabWrite(
  form: AuthFormState,
  options: Pick<WriteOptions<void, unknown>, "check" | "failed" | "send">,
) {
  const write = useWrite({ ...options, state: form.writeState, showsFailure: "inline" })
  return {
    run() {
      form.returnToTab()
      write.run()
    },
    isRunning: write.isRunning,
    showsSpinner: write.isRunning && !form.isPhoneOpen,
    failure: form.isPhoneOpen ? undefined : write.failure,
  }
}
