/*
 * Lays out the inputs of a photo proof with its outcome below them. Everything is controlled by
 * the form around it, which keeps the values and runs the pick and the submit.
 */
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { useText } from "@/ui/texts/locale"
import { NoticeBand } from "./NoticeBand"
import { PhotoBox } from "./PhotoBox"
import type { Proof } from "./proofs"

type ProofFieldsProps = {
  /**
   * Supplies the photo's label and hint and the colour of success, so one set of fields serves
   * each kind of proof. The texts of the address field are the same for all of them.
   */
  proof: Proof
  address: string
  onChangeAddress: (address: string) => void
  photoUri: string | undefined
  isPicking: boolean
  onPick: () => void
  onSubmit: () => void
  /**
   * The review's own answer, shown in the band; failure is shown separately below it, so both can
   * be visible at once.
   */
  notice: string | undefined
  failure: string | undefined
}

/** The address and the photo of a proof, and what became of them. */
export function ProofFields({ proof, ...props }: ProofFieldsProps) {
  const t = useText()
  return (
    <>
      <Field
        size="large"
        label={t("auth.signin.alumni_email_label")}
        placeholder={t("auth.signin.alumni_email_placeholder")}
        value={props.address}
        onChangeText={props.onChangeAddress}
        onSubmit={props.onSubmit}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <PhotoBox
        label={t(proof.photoLabel)}
        hint={t(proof.photoHint)}
        uri={props.photoUri}
        isPicking={props.isPicking}
        onPress={props.onPick}
      />
      <NoticeBand text={props.notice} passedColor={proof.passedColor} />
      <Notice tone="danger" text={props.failure} />
    </>
  )
}
