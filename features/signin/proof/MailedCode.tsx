/*
 * Signs in with an email address and the six-digit code that was mailed to it. The code is kept
 * here, while the address and the consent come from the form around it. The field's submit and the
 * button run the same write, whose failure is shown between them.
 */
import { useState } from "react"
import { Keyboard } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Notice } from "@/ui/Notice"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { CodeField } from "../form/CodeField"
import { SignInButton } from "../form/SignInButton"
import { mailCodeFault } from "../methods/fieldChecks"

/** The way back into an account that began with a photo: by the code that was mailed to its address. */
export function MailedCode({ email, areTermsAccepted }: { email: string; areTermsAccepted: boolean }) {
  const t = useText()
  const { signInRivuru } = useAuth()
  const [code, setCode] = useState("")
  const signIn = useWrite({
    // The button waits for six characters, but the field's submit doesn't pass through that
    // condition, so the code has to be checked here as well.
    check: () => (areTermsAccepted ? mailCodeFault(code) : t("auth.signin.err_terms_required")),
    // The keyboard is put away only after the sign-in succeeds; after a failure it is left alone,
    // so the code can be corrected.
    send: () => signInRivuru({ method: "email-verify", email, code }).then(Keyboard.dismiss),
    failed: t("auth.signin.err_otp_verify_fail"),
    showsFailure: "inline",
  })
  return (
    <>
      <CodeField code={code} onChange={setCode} onSubmit={signIn.run} />
      <Notice tone="danger" text={signIn.failure} />
      <SignInButton
        label={t("auth.signin.verify_enter")}
        onPress={signIn.run}
        disabled={signIn.isRunning || code.length !== 6}
        areTermsAccepted={areTermsAccepted}
        busy={signIn.isRunning}
      />
    </>
  )
}
