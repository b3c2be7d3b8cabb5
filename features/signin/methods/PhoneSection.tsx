import { useState } from "react"
import { Keyboard, StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { mobileDigits } from "@/core/typedNumber"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { SignInButton } from "../form/SignInButton"
import type { AuthFormState } from "../form/useAuthForm"
import { phoneFault } from "./fieldChecks"

/** Members who gave their account a phone number and a password. */
export function PhoneSection({ form }: { form: AuthFormState }) {
  const t = useText()
  const { signInRivuru } = useAuth()
  const [phone, setPhone] = useState("")
  const [password, setPassword] = useState("")

  const signIn = useWrite({
    check: () => form.termsFault ?? phoneFault({ phone, password }),
    send: () => signInRivuru({ method: "phone", phone, password }).then(Keyboard.dismiss),
    failed: t("auth.signin.err_login_fail"),
    showsFailure: "inline",
    // Shared with the tabs above, so that one sign-in runs at a time. A form on its own needs no `state`.
    state: form.writeState,
  })

  return (
    // A form of its own in the browser, so that password managers find the pair.
    <View role="form" style={styles.section}>
      <Field
        size="large"
        label={t("auth.signin.phone_label")}
        placeholder={t("auth.signin.phone_placeholder")}
        value={phone}
        takes={mobileDigits}
        onChangeText={setPhone}
        onSubmit={signIn.run}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <Field
        size="large"
        label={t("auth.signin.password_label")}
        placeholder={t("auth.signin.password_placeholder")}
        value={password}
        onChangeText={setPassword}
        onSubmit={signIn.run}
        autoComplete="current-password"
        autoCapitalize="none"
        secureTextEntry
      />
      <Notice tone="danger" text={signIn.failure} />
      <SignInButton
        label={t("auth.signin.login_btn")}
        onPress={signIn.run}
        disabled={!phone || !password}
        busy={signIn.isRunning}
        areTermsAccepted={form.terms.accepted}
      />
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 16 } })
