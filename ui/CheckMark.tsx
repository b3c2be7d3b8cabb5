import { StyleSheet, View } from "react-native"
import { Icon } from "./Icon"
import { MARITIME } from "./palette"

const UNCHECKED_BORDER = "#8a8378"

/** The square of a checkbox. The row around it takes the press and has the role. */
export function CheckMark({ checked }: { checked: boolean }) {
  return (
    <View style={[styles.square, checked && styles.checked]}>
      {checked && <Icon name="checkmark" color={MARITIME.onDark} />}
    </View>
  )
}

const styles = StyleSheet.create({
  square: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderColor: UNCHECKED_BORDER,
    borderRadius: 4,
  },
  checked: { borderColor: MARITIME.success, backgroundColor: MARITIME.success },
})
