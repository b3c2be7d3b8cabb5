/*
 * Signs in newly admitted students by four digits and a name. Both inputs are kept here as typed.
 * Either field's submit or the button starts the same `signIn` write, which checks the terms and
 * the input first and then sends the trimmed values. Students who aren't served by this can leave
 * through the link, which calls `onFreshman`.
 */
import { useState } from "react"
import { Keyboard } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { typedNumber } from "@/core/typedNumber"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { SignInButton } from "../form/SignInButton"
import { type AuthFormState, useTabWrite } from "../form/useAuthForm"
import { rosterFault } from "./fieldChecks"

/** Newly admitted students, found on the admission roster. */
export function RosterBlock({ form, onFreshman }: { form: AuthFormState; onFreshman: () => void }) {
  const t = useText()
  const { signInRivuru } = useAuth()
  const [last4, setLast4] = useState("")
  const [name, setName] = useState("")

  // The check and the request trim in the same way, so what passed the check is what gets sent. "
  // 林舟 " counts as two characters and goes out as "林舟". The keyboard is dismissed only once the
  // sign-in has succeeded.
  const signIn = useTabWrite(form, {
    check: () => form.termsFault ?? rosterFault({ last4, name }),
    send: () =>
      signInRivuru({ method: "roster", last4: last4.trim(), name: name.trim() }).then(Keyboard.dismiss),
    failed: t("auth.signin.err_roster_fail"),
  })

  // The button is disabled only for empty fields. A field holding just spaces leaves it enabled,
  // and `rosterFault` then answers with a message. The submit action of a field doesn't pass
  // through the button's `disabled`, so the check has to cover empty input as well.
  return (
    <>
      <Field
        size="large"
        label={t("auth.signin.roster_last4_label")}
        placeholder={t("auth.signin.roster_last4_placeholder")}
        value={last4}
        takes={typedNumber}
        onChangeText={setLast4}
        onSubmit={signIn.run}
        keyboardType="number-pad"
        autoComplete="off"
        limit={4}
      />
      <Field
        size="large"
        label={t("auth.signin.roster_name_label")}
        placeholder={t("auth.signin.roster_name_placeholder")}
        value={name}
        onChangeText={setName}
        onSubmit={signIn.run}
        autoComplete="name"
        autoCorrect={false}
      />
      <Notice tone="danger" text={signIn.failure} />
      <SignInButton
        label={t("auth.signin.verify_identity")}
        onPress={signIn.run}
        disabled={signIn.isRunning || !last4 || !name}
        areTermsAccepted={form.terms.accepted}
        busy={signIn.showsSpinner}
      />
      <Text variant="small" tone="dim">
        {t("auth.signin.roster_hint")}
      </Text>
      <Button look="link" size="small" label={t("auth.signin.roster_freshman_link")} onPress={onFreshman} />
    </>
  )
}
