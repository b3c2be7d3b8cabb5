/*
 * Takes an address and a photo, has the service review them and signs the member in with the code
 * that comes back. `submit` hands the field check and `prove` to the shared form, which runs them.
 * Progress and refusals of the review go to the notice band, while errors of the form and of
 * picking a photo go to the form's error line.
 */
import { useState } from "react"
import { failureText } from "@/core/failureText"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { holdIdentity } from "@/core/session/session"
import { useText } from "@/ui/texts/locale"
import { PHOTO_TIME_LIMIT_MS, requestDirectly } from "./directRequest"
import { Field } from "./Field"
import { FormButton } from "./FormButton"
import { FormError } from "./FormError"
import { alumniFault } from "./fieldChecks"
import { Hint } from "./Hint"
import { NoticeBand } from "./NoticeBand"
import { PhotoBox } from "./PhotoBox"
import type { FormPlace } from "./useAuthForm"
import { useProofPhoto } from "./useProofPhoto"

/**
 * The notice is held by the parent; this block displays it and asks for changes through
 * `showNotice`.
 */
type AlumniBlockProps = {
  form: FormPlace
  notice: string | undefined
  showNotice: (text: string) => void
}

/**
 * Turns anything but a string into an empty one, so that the `||` fallbacks below take over.
 */
const textOf = (value: unknown) => (typeof value === "string" ? value : "")

/** Alumni, by a photo that the service reviews; it answers with an invite code, which is redeemed at once. */
export function AlumniBlock({ form, notice, showNotice }: AlumniBlockProps) {
  const t = useText()
  const { signIn } = useAuth()
  const [address, setAddress] = useState("")
  const { photo, isPicking, pickPhoto } = useProofPhoto({
    refusedText: t("auth.signin.err_need_photo_perm"),
    showError: form.showError,
  })

  async function prove(): Promise<void> {
    // Held before the request, because the session may change while the review runs.
    const visitor = holdIdentity()
    const email = address.trim().toLowerCase()
    const { response, reply } = await requestDirectly("/api/invite/alumni-verify", {
      body: { email, imageBase64: photo?.base64, mediaType: photo?.mediaType },
      timeLimitMs: PHOTO_TIME_LIMIT_MS,
      unreachableText: t("auth.signin.err_network"),
    })
    const message = textOf(reply.msg)
    const code = textOf(reply.code)
    // Both the HTTP status and an explicit `ok: true` are required; otherwise the service's
    // message or a general one is shown.
    if (!response.ok || reply.ok !== true) return showNotice(message || t("auth.signin.err_alumni_fail"))
    // An approval may come without a code, and then there is nothing to sign in with.
    if (!code) return showNotice(`✓ ${message || "核验通过"} · 但没拿到邀请码，请联系管理员`)
    showNotice(`✓ ${message || t("auth.signin.alumni_ok_default")} · 正在登录…`)
    // If another identity has taken over meanwhile, signing in would replace it.
    if (!visitor.isCurrent()) return
    // Caught here so that the member learns that the proof was accepted and the sign-in alone
    // failed, along with another way in.
    try {
      await signIn({ email, code })
    } catch (reason) {
      const cause = failureText(reason, "登录失败")
      showNotice(`✓ 已通过 · 但自动登录失败：${cause} · 你可以用「手机+密码」继续`)
    }
  }

  // Serves both the button and the address field's submit key, so both run the same check.
  const submit = () =>
    form.signIn({
      fault: alumniFault({ email: address, hasPhoto: photo !== undefined }),
      send: prove,
      failure: "auth.signin.err_network",
    })

  return (
    <>
      <Field
        label={t("auth.signin.alumni_email_label")}
        placeholder={t("auth.signin.alumni_email_placeholder")}
        value={address}
        onChangeText={setAddress}
        onSubmit={submit}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <PhotoBox
        label={t("auth.signin.alumni_id_label")}
        hint={t("auth.signin.alumni_id_hint")}
        uri={photo?.uri}
        isPicking={isPicking}
        onPress={pickPhoto}
      />
      <NoticeBand text={notice} />
      <FormError text={form.error} />
      <FormButton
        label={t("auth.signin.alumni_submit")}
        onPress={submit}
        isDisabled={form.isBusy || isPicking}
        isHeldBack={!form.areTermsAccepted}
        isWaiting={form.isWaitingHere}
      />
      <Hint>{t("auth.signin.alumni_disclaimer")}</Hint>
    </>
  )
}
