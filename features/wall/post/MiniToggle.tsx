/*
 * A small check row with a caption; a missing or empty hint takes its separating dot away with it.
 */
import { CheckRow } from "@/ui/CheckRow"
import { Text } from "@/ui/Text"

type MiniToggleProps = { label: string; hint?: string; isOn: boolean; onChange: (isOn: boolean) => void }

export function MiniToggle({ label, hint, isOn, onChange }: MiniToggleProps) {
  return (
    <CheckRow small checked={isOn} onChange={onChange}>
      <Text variant="caption">
        {label}
        {!!hint && <Text tone="dim"> · {hint}</Text>}
      </Text>
    </CheckRow>
  )
}
