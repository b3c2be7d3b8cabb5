/*
 * A large, centred field for the mailed code, focused as soon as it appears; the parent holds the
 * value.
 */
import { StyleSheet } from "react-native"
import { typedNumber } from "@/core/typedNumber"
import { Field } from "@/ui/Field"
import { useText } from "@/ui/texts/locale"

type CodeFieldProps = { code: string; onChange: (code: string) => void; onSubmit: () => void }

/** For the six digits that came by mail. */
export function CodeField({ code, onChange, onSubmit }: CodeFieldProps) {
  const t = useText()
  // The limit of 6 matches the six digits mailCodeFault asks for. The code stays a string, so one
  // such as "012345" keeps its leading zero.
  return (
    <Field
      size="large"
      autoFocus
      label={t("auth.signin.otp_code_label")}
      placeholder={t("auth.signin.otp_code_placeholder")}
      value={code}
      takes={typedNumber}
      onChangeText={onChange}
      onSubmit={onSubmit}
      keyboardType="number-pad"
      autoComplete="one-time-code"
      limit={6}
      style={styles.code}
    />
  )
}

/**
 * Tabular figures are all equally wide, so the centred code moves by even steps as digits are
 * added.
 */
const styles = StyleSheet.create({
  code: { textAlign: "center", fontWeight: "700", fontVariant: ["tabular-nums"] },
})
