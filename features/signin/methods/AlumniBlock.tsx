import { useState } from "react"
import { Keyboard } from "react-native"
import { PHOTO_TIME_LIMIT_MS, requestDirectly } from "@/core/api/directRequest"
import { presentableServerText } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { WriteCall } from "@/ui/useWrite"
import { SignInButton } from "../form/SignInButton"
import { type AuthFormState, useTabWrite } from "../form/useAuthForm"
import { NoticeBand } from "../proof/NoticeBand"
import { PhotoBox } from "../proof/PhotoBox"
import { alumniFault } from "./fieldChecks"

/** Alumni, by a photo that the service reviews; it answers with an invite code, which is redeemed at once. */
export function AlumniBlock({ form }: { form: AuthFormState }) {
  const t = useText()
  const auth = useAuth()
  const [address, setAddress] = useState("")
  const { photo, picking } = form.proof
  const showNotice = form.setAlumniNotice

  async function prove(_input: unknown, { identity }: WriteCall): Promise<void> {
    const email = address.trim().toLowerCase()
    const { response, reply } = await requestDirectly("/api/invite/alumni-verify", {
      body: { email, imageBase64: photo?.base64, mediaType: photo?.mediaType },
      timeLimitMs: PHOTO_TIME_LIMIT_MS,
      unreachableText: t("auth.signin.err_network"),
    })
    const message = presentableServerText(reply.msg)
    const { code } = reply
    if (!response.ok || reply.ok !== true) return showNotice(message || t("auth.signin.err_alumni_fail"))
    if (typeof code !== "string" || !code)
      return showNotice(`✓ ${message || "核验通过"} · 但没拿到邀请码，请联系管理员`)
    showNotice(`✓ ${message || t("auth.signin.alumni_ok_default")} · 正在登录…`)
    if (!identity.isCurrent()) return
    try {
      await auth.signIn({ email, code })
      Keyboard.dismiss()
    } catch (reason) {
      const cause = failureText(reason, "登录失败")
      showNotice(`✓ 已通过 · 但自动登录失败：${cause} · 你可以用「手机+密码」继续`)
    }
  }

  const signIn = useTabWrite(form, {
    check: () => form.termsFault ?? alumniFault({ email: address, hasPhoto: photo !== undefined }),
    send: prove,
    failed: t("auth.signin.err_network"),
  })

  function pickPhoto() {
    form.returnToTab()
    picking.run()
  }

  return (
    <>
      <Field
        size="large"
        label={t("auth.signin.alumni_email_label")}
        placeholder={t("auth.signin.alumni_email_placeholder")}
        value={address}
        onChangeText={setAddress}
        onSubmit={signIn.run}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <PhotoBox
        label={t("auth.signin.alumni_id_label")}
        hint={t("auth.signin.alumni_id_hint")}
        uri={photo?.uri}
        isPicking={picking.isRunning}
        onPress={pickPhoto}
      />
      <NoticeBand text={form.alumniNotice} />
      <Notice tone="danger" text={signIn.failure ?? picking.failure} />
      <SignInButton
        label={t("auth.signin.alumni_submit")}
        onPress={signIn.run}
        disabled={signIn.isRunning || picking.isRunning}
        areTermsAccepted={form.terms.accepted}
        busy={signIn.showsSpinner}
      />
      <Text variant="small" tone="dim">
        {t("auth.signin.alumni_disclaimer")}
      </Text>
    </>
  )
}
