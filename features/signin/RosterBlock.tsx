/*
 * Signs in with four digits and a name, both kept here as typed. An attempt goes through
 * form.signIn, which gets the fault, the sending function and the failure's text key; the outcome
 * shows through the form prop.
 */
import { useState } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useText } from "@/ui/texts/locale"
import { Field } from "./Field"
import { FormButton } from "./FormButton"
import { FormError } from "./FormError"
import { rosterFault } from "./fieldChecks"
import { Hint } from "./Hint"
import type { FormPlace } from "./useAuthForm"

/** Newly admitted students, found on the admission roster. */
export function RosterBlock({ form }: { form: FormPlace }) {
  const t = useText()
  const { signInRivuru } = useAuth()
  // A string, not a number, so that "0123" keeps its zero.
  const [last4, setLast4] = useState("")
  const [name, setName] = useState("")

  // The check gets the raw values, as the button counts a lone space as filled and the action keys
  // don't ask the button at all.
  const submit = () =>
    form.signIn({
      fault: rosterFault({ last4, name }),
      // Trimmed only on the way out: " Lin " is sent as "Lin" while the field keeps its spaces.
      send: () => signInRivuru({ method: "roster", last4: last4.trim(), name: name.trim() }),
      failure: "auth.signin.err_roster_fail",
    })

  return (
    <>
      <Field
        label={t("auth.signin.roster_last4_label")}
        placeholder={t("auth.signin.roster_last4_placeholder")}
        value={last4}
        onChangeText={setLast4}
        onSubmit={submit}
        keyboardType="number-pad"
        autoComplete="off"
        maxLength={4}
      />
      <Field
        label={t("auth.signin.roster_name_label")}
        placeholder={t("auth.signin.roster_name_placeholder")}
        value={name}
        onChangeText={setName}
        onSubmit={submit}
        autoComplete="name"
        autoCorrect={false}
      />
      <FormError text={form.error} />
      <FormButton
        label={t("auth.signin.verify_identity")}
        onPress={submit}
        isDisabled={form.isBusy || !last4 || !name}
        isHeldBack={!form.areTermsAccepted}
        isWaiting={form.isWaitingHere}
      />
      <Hint>{t("auth.signin.roster_hint")}</Hint>
    </>
  )
}
