/*
 * Lets a new student in by an email address and a photo of the admission letter. The photo comes
 * from useProofPhoto, and a submit sends it through submitProof, which signs in at once, shows a
 * notice, or reports that a code was mailed. In that last case MailedCode appears below the fields
 * and finishes the sign-in. Picking and reviewing are two separate writes that share one failure
 * line, and the consent from useTermsAcceptance governs both ways of signing in.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { FormHeader } from "../form/FormHeader"
import { SignInButton } from "../form/SignInButton"
import { proofFault } from "../methods/fieldChecks"
import { mailboxOf } from "../methods/schoolMail"
import { TermsGate } from "../terms/TermsGate"
import { useTermsAcceptance } from "../terms/useTermsAcceptance"
import { MailedCode } from "./MailedCode"
import { ProofFields } from "./ProofFields"
import { FRESHMAN_PROOF, submitProof } from "./proofs"
import { useProofPhoto } from "./useProofPhoto"

/** New students whom the roster doesn't know, by a photo of their admission letter. */
export function FreshmanForm({ onBack }: { onBack: () => void }) {
  const t = useText()
  const { signIn } = useAuth()
  const terms = useTermsAcceptance()
  const { photo, picking } = useProofPhoto({ refusedText: t("auth.signin.err_freshman_need_perm") })
  const [address, setAddress] = useState("")
  // What the review said, good or bad. A request that brought no answer goes to review.failure
  // instead.
  const [notice, showNotice] = useState<string>()
  // The mailbox that a code went to. It is compared with the mailbox of the address now in the
  // field, so the code entry disappears when another address is typed and comes back when the
  // first one is restored.
  const [mailedTo, setMailedTo] = useState<string>()

  const review = useWrite({
    // The terms come first: without consent their message wins, even if the address and the photo
    // are missing too.
    check: () =>
      terms.accepted
        ? proofFault(FRESHMAN_PROOF, { email: address, hasPhoto: !!photo })
        : t("auth.signin.err_terms_required"),
    // A refused review still resolves, since submitProof tells it through showNotice; the failure
    // text below is for a send that throws. The identity goes along so that submitProof can see,
    // after the wait, whether it is still current.
    send: (_input, { identity }) =>
      submitProof(FRESHMAN_PROOF, {
        address,
        photo,
        identity,
        signIn,
        showNotice,
        onCodeMailed: setMailedTo,
      }),
    failed: t("auth.signin.err_network"),
    showsFailure: "inline",
  })

  // The shared line shows review.failure before picking.failure, so an old review failure would
  // hide whatever goes wrong with this pick.
  function pickPhoto() {
    review.clearFailure()
    picking.run()
  }

  // Clears the other half of the shared line: a failed pick would otherwise show again as soon as
  // the review has no failure of its own.
  function submit() {
    picking.clearFailure()
    review.run()
  }

  return (
    <>
      <FormHeader
        backLabel={t("auth.signin.back_arrow")}
        caption={t("auth.signin.freshman_header")}
        onBack={onBack}
      />
      <PageScroll gap={18} contentContainerStyle={styles.content}>
        <View style={styles.lines}>
          <Text role="heading" variant="title">
            {t("auth.signin.freshman_kicker_1")}
          </Text>
          <Text variant="body" tone="brass">
            {t("auth.signin.freshman_kicker_2")}
          </Text>
        </View>
        <ProofFields
          proof={FRESHMAN_PROOF}
          address={address}
          onChangeAddress={setAddress}
          photoUri={photo?.uri}
          isPicking={picking.isRunning}
          onPick={pickPhoto}
          onSubmit={submit}
          notice={notice}
          failure={review.failure ?? picking.failure}
        />
        {mailedTo === mailboxOf(address) && <MailedCode email={mailedTo} areTermsAccepted={terms.accepted} />}
        <TermsGate accepted={terms.accepted} onToggle={terms.toggle} />
        <SignInButton
          label={t("auth.signin.freshman_submit")}
          onPress={submit}
          disabled={picking.isRunning}
          areTermsAccepted={terms.accepted}
          busy={review.isRunning}
        />
        <View style={styles.lines}>
          <Text variant="small" style={styles.followUp}>
            {t("auth.signin.freshman_followup")}
          </Text>
          <Text variant="small" tone="dim">
            {t("auth.signin.freshman_disclaimer")}
          </Text>
        </View>
      </PageScroll>
    </>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
  lines: { gap: 4 },
  followUp: { color: MARITIME.red },
})
