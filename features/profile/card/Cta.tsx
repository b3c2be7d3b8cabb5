import { StyleSheet, View } from "react-native"
import { Button, type ButtonProps } from "@/ui/Button"

type CtaButton = Pick<ButtonProps, "label" | "onPress" | "disabled">

/** The two ways on, at the end of a profile. */
export function Cta({ primary, secondary }: { primary: CtaButton; secondary: CtaButton }) {
  return (
    <View style={styles.line}>
      <Button {...primary} size="large" style={styles.button} />
      <Button {...secondary} size="large" look="outline" style={styles.button} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 10 },
  button: { flex: 1, paddingHorizontal: 8 },
})
