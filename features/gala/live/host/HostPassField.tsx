import { Field } from "@/ui/Field"
import type { HostPass } from "./useHostPass"

type HostPassFieldProps = { hostPass: HostPass; label: string; placeholder?: string; onSubmit?: () => void }

/** Masked, since the host's screen may be the one that the hall sees. */
export function HostPassField({ hostPass, label, placeholder, onSubmit }: HostPassFieldProps) {
  return (
    <Field
      label={label}
      placeholder={placeholder}
      value={hostPass.typed}
      onChangeText={hostPass.setTyped}
      onSubmit={onSubmit}
      secureTextEntry
      autoCapitalize="none"
      autoComplete="off"
      autoCorrect={false}
    />
  )
}
