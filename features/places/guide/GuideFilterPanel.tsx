/*
 * Shows a row of filter chips beside a heading and reports which one is pressed. It filters
 * nothing itself: the caller works out the counts, holds `value` and hands back a new one after
 * `onChange`.
 */
import { StyleSheet } from "react-native"
import { ChipRow } from "@/ui/ChipRow"
import { GuideChip } from "./GuideChip"
import { GuideHeading } from "./GuideHeading"
import { GuidePanel } from "./GuidePanel"
import { useGuide } from "./useGuide"

type GuideFilterPanelProps<Key> = {
  eyebrow: string
  title: string
  /**
   * Keys must be unique, as they serve both as React keys and to tell which chip is selected.
   */
  filters: ReadonlyArray<{ key: Key; label: string; count: number }>
  /**
   * If it matches no filter's key, no chip is drawn as selected.
   */
  value: Key
  onChange: (key: Key) => void
}

/** Narrows a campus's places; each chip says how many it would leave. */
export function GuideFilterPanel<Key extends string>({
  eyebrow,
  title,
  filters,
  value,
  onChange,
}: GuideFilterPanelProps<Key>) {
  const { accent } = useGuide()
  return (
    <GuidePanel>
      <GuideHeading eyebrow={eyebrow} title={title}>
        <ChipRow role="group" aria-label={title} style={styles.chips}>
          {filters.map(({ key, label, count }) => (
            <GuideChip
              key={key}
              label={label}
              count={count}
              accent={accent}
              selected={key === value}
              onPress={() => onChange(key)}
            />
          ))}
        </ChipRow>
      </GuideHeading>
    </GuidePanel>
  )
}

const styles = StyleSheet.create({ chips: { flexShrink: 1, paddingVertical: 4 } })
