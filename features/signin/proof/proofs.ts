/*
 * Describes each photo proof as plain data and runs any of them through one function. submitProof
 * posts the address and the photo to the proof's path, then turns the reply into a notice. A
 * passed review leads either to a code in the mail, which the caller is told of, or to an invite
 * code in the reply, which is redeemed immediately. The review and the sign-in fail in different
 * ways: a review without an answer throws, while a failed sign-in becomes a notice.
 */
import { Keyboard } from "react-native"
import { PHOTO_TIME_LIMIT_MS, requestDirectly } from "@/core/api/directRequest"
import { presentableServerText } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import type { HeldIdentity } from "@/core/session/session"
import { MARITIME } from "@/ui/palette"
import { lookUpText, type TextKey } from "@/ui/texts/locale"
import { mailboxOf } from "../methods/schoolMail"
import type { ProofPhoto } from "./useProofPhoto"

/** A way in by a photo, which the service reviews and answers with an invite code. */
export type Proof = {
  path: string
  photoLabel: TextKey
  photoHint: TextKey
  noPhoto: TextKey
  /**
   * Used when the service refuses without presentable words of its own.
   */
  refused: TextKey
  /** For a review that passed without a word of its own. */
  passedText: (reply: Record<string, unknown>) => string
  passedColor: string
}

export const ALUMNI_PROOF: Proof = {
  path: "/api/invite/alumni-verify",
  photoLabel: "auth.signin.alumni_id_label",
  photoHint: "auth.signin.alumni_id_hint",
  noPhoto: "auth.signin.err_need_id_image",
  refused: "auth.signin.err_alumni_fail",
  // The wording depends on whether the reply carries an invite code.
  passedText: ({ code }) => (code ? lookUpText("auth.signin.alumni_ok_default") : "核验通过"),
  passedColor: MARITIME.purple,
}

export const FRESHMAN_PROOF: Proof = {
  path: "/api/invite/freshman-verify",
  photoLabel: "auth.signin.freshman_id_label",
  photoHint: "auth.signin.freshman_id_hint",
  noPhoto: "auth.signin.err_freshman_need_image",
  refused: "auth.signin.err_freshman_fail",
  // The reply is unchecked data, so each value is tested before use: a school that is missing,
  // empty or not a string gives the default name, and a year that is neither number nor string is
  // left blank.
  passedText: ({ school, year }) =>
    lookUpText("auth.signin.freshman_ok_template", {
      school: (typeof school === "string" && school) || lookUpText("auth.signin.freshman_school_default"),
      year: typeof year === "number" || typeof year === "string" ? year : "",
    }),
  passedColor: MARITIME.red,
}

type Submission = {
  address: string
  photo: ProofPhoto | undefined
  identity: HeldIdentity
  signIn: (invitation: { email: string; code: string }) => Promise<unknown>
  showNotice: (text: string) => void
  /** The address has an account, which opens to whoever reads its mail. */
  onCodeMailed: (email: string) => void
}

/** Has the photo reviewed and redeems its code at once. Throws only when the review brought no answer. */
export async function submitProof(proof: Proof, submission: Submission): Promise<void> {
  const { address, photo, identity, signIn, showNotice, onCodeMailed } = submission
  const email = mailboxOf(address)
  const { response, reply } = await requestDirectly(proof.path, {
    body: { email, imageBase64: photo?.base64, mediaType: photo?.mediaType },
    timeLimitMs: PHOTO_TIME_LIMIT_MS,
    unreachableText: lookUpText("auth.signin.err_network"),
  })
  const message = presentableServerText(reply.msg)
  // Both the HTTP status and the ok flag must agree. A refusal is an answer, so it is shown and
  // not thrown.
  if (!response.ok || reply.ok !== true) return showNotice(message || lookUpText(proof.refused))

  // NoticeBand recognises success by this leading tick.
  const passed = `✓ ${message || proof.passedText(reply)}`
  // Comes before the invite code is looked at: an address that has an account is never signed in
  // from the photo alone, even if the reply held a code as well.
  if (reply.codeMailed === true) {
    showNotice(passed)
    return onCodeMailed(email)
  }
  const { code } = reply
  // The review did pass, so the notice keeps its tick but says that the code is missing.
  if (typeof code !== "string" || !code) return showNotice(`${passed} · 但没拿到邀请码，请联系管理员`)
  showNotice(`${passed} · 正在登录…`)
  // The review may take a while. If the identity has changed by then, redeeming the code would
  // sign in over the newer one.
  if (!identity.isCurrent()) return
  // Caught here because the proof has already passed; if thrown on, the failure would look like
  // one of the review itself.
  try {
    await signIn({ email, code })
    Keyboard.dismiss()
  } catch (reason) {
    const cause = failureText(reason, "登录失败")
    showNotice(`✓ 已通过 · 但自动登录失败：${cause} · 你可以用「手机+密码」继续`)
  }
}
