/*
 * A link-styled button that adds an arrow to the visible label and passes the plain label as
 * description.
 */
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"

export function TextButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Button look="link" label={`${label} →`} description={label} onPress={onPress} style={styles.place} />
  )
}

const styles = StyleSheet.create({ place: { alignSelf: "flex-start" } })
