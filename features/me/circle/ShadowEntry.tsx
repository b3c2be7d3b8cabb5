/*
 * Draws the shadow switch with its label and hint, and sends each change through a write. The
 * position comes from the `isOn` prop alone, so the switch moves for good only when the caller
 * passes a new value. While the write runs, the row pales, the hint says so and the switch takes
 * no further change.
 */
import { StyleSheet, View } from "react-native"
import { shadowWrite } from "@/features/profile/shadowWrite"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Toggle } from "@/ui/Toggle"
import { useWrite } from "@/ui/useWrite"
import { ENTRY_STYLES, Entry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"

type ShadowEntryProps = {
  /** The switch waits while this is unknown. */
  isOn: boolean | undefined
  /** Stands in place of a switch whose position couldn't be read. */
  missing: string | undefined
}

export function ShadowEntry({ isOn, missing }: ShadowEntryProps) {
  const t = useMeText()
  const shadow = useWrite({
    ...shadowWrite,
    done: ({ words }) => words ?? t("shadow_toast_default"),
    failed: () => t("shadow_toast_error"),
  })
  // An unknown position gets the "off" hint, in step with the switch, which is then drawn as off
  // but disabled.
  const hint = isOn ? "shadow_hint_on" : "shadow_hint_off"
  // `missing` takes the switch's place altogether, so no change can be sent from a position that
  // couldn't be read.
  return (
    <Entry style={[ENTRY_STYLES.row, shadow.isRunning && styles.switching]}>
      <View style={ENTRY_STYLES.texts}>
        <Text variant="reading" bold>
          {t("shadow_label")}
        </Text>
        <Text variant="caption" tone="dim">
          {t(shadow.isRunning ? "shadow_pending" : hint)}
        </Text>
      </View>
      {missing ? (
        <Text variant="heading" tone="brass">
          {missing}
        </Text>
      ) : (
        <Toggle
          aria-label={t("shadow_label")}
          color={MARITIME.vermilion}
          value={isOn ?? false}
          disabled={isOn === undefined || shadow.isRunning}
          onValueChange={shadow.run}
        />
      )}
    </Entry>
  )
}

const styles = StyleSheet.create({ switching: { opacity: 0.5 } })
