/*
 * Signs in by mail in two steps: sendCode has a code sent to the typed address, then submitCode
 * sends address and code together. One state object holds both texts, whether the code field is
 * open and the seconds until the next sending, so that they change together. The first step uses
 * form.attempt and isn't held back by the terms; the second uses form.signIn.
 */
import { useEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useText } from "@/ui/texts/locale"
import { Field } from "./Field"
import { FormButton } from "./FormButton"
import { FormError } from "./FormError"
import { mailCodeFault, schoolAddressFault } from "./fieldChecks"
import { Hint } from "./Hint"
import { afterOneSecond, NO_CODE_SENT, withAddress, withCodeSentTo } from "./schoolMail"
import type { FormPlace } from "./useAuthForm"

/** Enrolled students, by a code sent to their university's mailbox. */
export function SchoolMailBlock({ form }: { form: FormPlace }) {
  const t = useText()
  const { sendEmailOTP, signInRivuru } = useAuth()
  const [mail, setMail] = useState(NO_CODE_SENT)
  const { address, code, isCodeShown, secondsLeft } = mail

  // A chain of single timeouts: each tick changes secondsLeft, which runs the effect again and
  // sets the next, until 0 ends it. The cleanup drops a pending tick on unmount.
  useEffect(() => {
    if (secondsLeft === 0) return
    const timer = setTimeout(() => setMail(afterOneSecond), 1_000)
    return () => clearTimeout(timer)
  }, [secondsLeft])

  const sendCode = () =>
    form.attempt({
      fault: schoolAddressFault(address),
      send: async () => {
        await sendEmailOTP(address.trim())
        // Reached only if the sending didn't throw. The address is the one of the press, while
        // current is the state when the answer came; passing both lets an address edited in
        // between keep the code field closed.
        setMail((current) => withCodeSentTo(current, address))
      },
      failure: "auth.signin.err_otp_send_fail",
    })

  const submitCode = () =>
    form.signIn({
      fault: mailCodeFault(code),
      send: () => signInRivuru({ method: "email-verify", email: address.trim(), code }),
      failure: "auth.signin.err_otp_verify_fail",
    })

  // Once the code field is open, the address field's action key submits the code rather than
  // asking for another. While it is closed and the countdown runs, the key does nothing.
  function submitAddress() {
    if (isCodeShown) submitCode()
    else if (secondsLeft === 0) sendCode()
  }

  // Both buttons share isWaitingHere, so the sending button shows its spinner only until the code
  // field is open; from then on the lower button does.
  return (
    <>
      <Field
        label={t("auth.signin.edu_email_label")}
        placeholder={t("auth.signin.edu_email_placeholder")}
        value={address}
        onChangeText={(text) => setMail((current) => withAddress(current, text))}
        onSubmit={submitAddress}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      >
        <FormButton
          look="side"
          label={
            secondsLeft > 0 ? t("auth.signin.otp_countdown", { s: secondsLeft }) : t("auth.signin.otp_send")
          }
          onPress={sendCode}
          isDisabled={form.isBusy || !address || secondsLeft > 0}
          isWaiting={form.isWaitingHere && !isCodeShown}
        />
      </Field>
      {isCodeShown && (
        <Field
          autoFocus
          label={t("auth.signin.otp_code_label")}
          placeholder={t("auth.signin.otp_code_placeholder")}
          value={code}
          onChangeText={(text) => setMail((current) => ({ ...current, code: text }))}
          onSubmit={submitCode}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          maxLength={6}
          style={styles.code}
        />
      )}
      <FormError text={form.error} />
      {isCodeShown && (
        <FormButton
          label={t("auth.signin.verify_enter")}
          onPress={submitCode}
          isDisabled={form.isBusy || code.length !== 6}
          isHeldBack={!form.areTermsAccepted}
          isWaiting={form.isWaitingHere}
        />
      )}
      <Hint>{t("auth.signin.edu_hint")}</Hint>
    </>
  )
}

const styles = StyleSheet.create({
  code: { textAlign: "center", fontSize: 20, fontVariant: ["tabular-nums"] },
})
