/*
 * Keeps the typed phone number and password in its own state and hands each attempt to
 * form.signIn: a fault found beforehand, a function that sends, and the text key for a failure.
 * Error, busy and waiting states come back through the form prop.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useText } from "@/ui/texts/locale"
import { Field } from "./Field"
import { FormButton } from "./FormButton"
import { FormError } from "./FormError"
import { phoneFault } from "./fieldChecks"
import type { FormPlace } from "./useAuthForm"

/** Members who gave their account a phone number and a password. */
export function PhoneSection({ form }: { form: FormPlace }) {
  const t = useText()
  const { signInRivuru } = useAuth()
  const [phone, setPhone] = useState("")
  const [password, setPassword] = useState("")

  // Shared by the button and both fields' action keys. Those keys work even while the button is
  // disabled, so phoneFault has to cope with empty values.
  const submit = () =>
    form.signIn({
      fault: phoneFault({ phone, password }),
      // Both values go out as typed, without trimming here.
      send: () => signInRivuru({ method: "phone", phone, password }),
      failure: "auth.signin.err_login_fail",
    })

  // Missing terms only hold the button back, so that a press still reaches form.signIn.
  return (
    // A form of its own in the browser, so that password managers find the pair.
    <View role="form" style={styles.section}>
      <Field
        label={t("auth.signin.phone_label")}
        placeholder={t("auth.signin.phone_placeholder")}
        value={phone}
        onChangeText={setPhone}
        onSubmit={submit}
        keyboardType="phone-pad"
        autoComplete="tel"
        maxLength={11}
      />
      <Field
        label={t("auth.signin.password_label")}
        placeholder={t("auth.signin.password_placeholder")}
        value={password}
        onChangeText={setPassword}
        onSubmit={submit}
        autoComplete="current-password"
        autoCapitalize="none"
        secureTextEntry
      />
      <FormError text={form.error} />
      <FormButton
        label={t("auth.signin.login_btn")}
        onPress={submit}
        isDisabled={form.isBusy || !phone || !password}
        isHeldBack={!form.areTermsAccepted}
        isWaiting={form.isWaitingHere}
      />
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 16 } })
