/*
 * Signs in enrolled students in two steps: a code is sent to their address, then that code is sent
 * back with it. Address, code and waiting time sit in one `mail` value, which changes through the
 * helpers in `schoolMail`, so that editing the address also resets what depended on it. The code
 * field and the sign-in button appear only once a code has gone to the address now typed.
 */
import { useState } from "react"
import { Keyboard, StyleSheet } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { useSecondsLeft } from "@/ui/useSecondsLeft"
import { CodeField } from "../form/CodeField"
import { SignInButton } from "../form/SignInButton"
import { type AuthFormState, useTabWrite } from "../form/useAuthForm"
import { mailCodeFault, schoolAddressFault } from "./fieldChecks"
import { NO_CODE_SENT, withAddress, withCodeSentTo } from "./schoolMail"

/** Enrolled students, by a code sent to their university's mailbox. */
export function SchoolMailBlock({ form }: { form: AuthFormState }) {
  const t = useText()
  const { sendEmailOTP, signInRivuru } = useAuth()
  const [mail, setMail] = useState(NO_CODE_SENT)
  const { address, code, isCodeShown } = mail
  // Counts down to `canResendAt`, which starts at 0, so the first code needs no wait.
  const secondsLeft = useSecondsLeft(mail.canResendAt)

  // Sending a code doesn't ask for the terms; only signing in does.
  const sendCode = useTabWrite(form, {
    check: () => schoolAddressFault(address),
    send: async () => {
      await sendEmailOTP(address.trim())
      // Taken after the send has succeeded, so the wait of 60 seconds starts then and a failed
      // send starts none.
      const sentAt = Date.now()
      // The updater form matters, because the address may have been edited during the send.
      // `withCodeSentTo` compares the current address with the one captured here and leaves the
      // state alone if they name different mailboxes.
      setMail((current) => withCodeSentTo(current, address, sentAt))
    },
    failed: t("auth.signin.err_otp_send_fail"),
  })

  const signIn = useTabWrite(form, {
    check: () => form.termsFault ?? mailCodeFault(code),
    send: () => signInRivuru({ method: "email-verify", email: address.trim(), code }).then(Keyboard.dismiss),
    failed: t("auth.signin.err_otp_verify_fail"),
  })

  // Submitting the address field continues with whichever step is due. An edit that ends at the
  // same mailbox hides the code but keeps the wait, so until that is over neither step runs.
  function submitAddress() {
    if (isCodeShown) signIn.run()
    else if (secondsLeft === 0) sendCode.run()
  }

  // Each keystroke in the address goes through `withAddress`, which clears the code. Typing the
  // code changes only `code`, so the sign-in button stays in place and becomes usable at six
  // characters.
  return (
    <>
      <Field
        size="large"
        label={t("auth.signin.edu_email_label")}
        placeholder={t("auth.signin.edu_email_placeholder")}
        value={address}
        onChangeText={(text) => setMail((current) => withAddress(current, text))}
        onSubmit={submitAddress}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      >
        <Button
          look="secondary"
          size="large"
          label={
            secondsLeft > 0 ? t("auth.signin.otp_countdown", { s: secondsLeft }) : t("auth.signin.otp_send")
          }
          onPress={sendCode.run}
          disabled={sendCode.isRunning || !address || secondsLeft > 0}
          busy={sendCode.showsSpinner && !isCodeShown}
          style={styles.send}
        />
      </Field>
      {isCodeShown && (
        <CodeField
          code={code}
          onChange={(text) => setMail((current) => ({ ...current, code: text }))}
          onSubmit={signIn.run}
        />
      )}
      <Notice tone="danger" text={signIn.failure} />
      {isCodeShown && (
        <SignInButton
          label={t("auth.signin.verify_enter")}
          onPress={signIn.run}
          disabled={signIn.isRunning || code.length !== 6}
          areTermsAccepted={form.terms.accepted}
          busy={signIn.showsSpinner}
        />
      )}
      <Text variant="small" tone="dim">
        {t("auth.signin.edu_hint")}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  send: { flexGrow: 1, minWidth: 84 },
})
