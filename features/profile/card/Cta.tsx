import { StyleSheet, View } from "react-native"
import { Button, type ButtonProps } from "@/ui/Button"

type CtaButton = Pick<ButtonProps, "label" | "onPress" | "disabled">

/** The two ways on, at the end of a profile. */
/** A button that isn't known yet leaves its place free. */
export function Cta({ primary, secondary }: { primary: CtaButton; secondary: CtaButton | false }) {
  return (
    <View style={styles.line}>
      <Button {...primary} size="large" style={styles.button} />
      {secondary ? (
        <Button {...secondary} size="large" look="outline" style={styles.button} />
      ) : (
        <View style={styles.button} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 10 },
  button: { flex: 1, paddingHorizontal: 8 },
})
