/*
 * Wraps the gala's pill button so that a press is reported under `action` before it takes effect;
 * `label` and `busy` pass straight through.
 */
import { StyleSheet } from "react-native"
import { GalaPillButton } from "../../../look/GalaPillButton"
import { trackRelationship } from "../trackRelationship"

type RelationshipButtonProps = {
  label: string
  /** Its name in telemetry. */
  action: string
  onActivate: () => void
  solid?: boolean
  busy?: boolean
}

export function RelationshipButton({ action, onActivate, solid, ...button }: RelationshipButtonProps) {
  function press(): void {
    // Goes first, so that the press is reported even if `onActivate` throws.
    trackRelationship(action)
    onActivate()
  }
  return (
    <GalaPillButton
      {...button}
      tone={solid ? "solid" : "outline"}
      size="small"
      onPress={press}
      style={styles.pill}
    />
  )
}

const styles = StyleSheet.create({ pill: { flexGrow: 1 } })
