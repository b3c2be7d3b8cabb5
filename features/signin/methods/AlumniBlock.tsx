/*
 * Lets alumni send in an address and a photo for review. The address lives here, while the photo,
 * the terms and the notice belong to the shared form. If a code gets mailed along the way,
 * `setMailedTo` records where to, and the block for entering the code appears.
 */
import { useState } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { SignInButton } from "../form/SignInButton"
import { type AuthFormState, useTabWrite } from "../form/useAuthForm"
import { MailedCode } from "../proof/MailedCode"
import { ProofFields } from "../proof/ProofFields"
import { ALUMNI_PROOF, submitProof } from "../proof/proofs"
import { proofFault } from "./fieldChecks"
import { mailboxOf } from "./schoolMail"

/** Alumni, by a photo of a card or a diploma. */
export function AlumniBlock({ form }: { form: AuthFormState }) {
  const t = useText()
  const { signIn } = useAuth()
  const [address, setAddress] = useState("")
  const [mailedTo, setMailedTo] = useState<string>()
  const { photo, picking } = form.proof

  // The terms are checked before the proof, so their fault is the one reported when both are
  // wrong.
  const review = useTabWrite(form, {
    check: () => form.termsFault ?? proofFault(ALUMNI_PROOF, { email: address, hasPhoto: !!photo }),
    send: (_input, { identity }) =>
      submitProof(ALUMNI_PROOF, {
        address,
        photo,
        identity,
        signIn,
        showNotice: form.setAlumniNotice,
        onCodeMailed: setMailedTo,
      }),
    failed: t("auth.signin.err_network"),
  })

  // Calls `returnToTab` before the picker starts, so the form has been handled by the time a photo
  // arrives.
  function pickPhoto() {
    form.returnToTab()
    picking.run()
  }

  // The code block shows only while the typed address still names the mailbox that got the code.
  // Other capitals or outer spaces keep it, another address hides it, and typing the first one
  // again brings it back. `mailedTo` must therefore hold the form that `mailboxOf` gives. Before
  // any code is mailed it is undefined, which equals no address.
  return (
    <>
      <ProofFields
        proof={ALUMNI_PROOF}
        address={address}
        onChangeAddress={setAddress}
        photoUri={photo?.uri}
        isPicking={picking.isRunning}
        onPick={pickPhoto}
        onSubmit={review.run}
        notice={form.alumniNotice}
        failure={review.failure ?? picking.failure}
      />
      {mailedTo === mailboxOf(address) && (
        <MailedCode email={mailedTo} areTermsAccepted={form.terms.accepted} />
      )}
      <SignInButton
        label={t("auth.signin.alumni_submit")}
        onPress={review.run}
        disabled={review.isRunning || picking.isRunning}
        areTermsAccepted={form.terms.accepted}
        busy={review.showsSpinner}
      />
      <Text variant="small" tone="dim">
        {t("auth.signin.alumni_disclaimer")}
      </Text>
    </>
  )
}
