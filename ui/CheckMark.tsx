import { StyleSheet, View } from "react-native"
import { Icon } from "./Icon"
import { MARITIME } from "./palette"

const UNCHECKED_BORDER = "#8a8378"

export type CheckMarkProps = {
  checked: boolean
  /** Red while it is empty: for a box that must be ticked. */
  warns?: boolean
  small?: boolean
}

/** The square of a checkbox. The row around it takes the press and has the role. */
export function CheckMark({ checked, warns, small }: CheckMarkProps) {
  return (
    <View style={[styles.square, small && styles.small, warns && styles.warning, checked && styles.checked]}>
      {checked && <Icon name="checkmark" size={small ? 12 : 16} color={MARITIME.onDark} />}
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
  small: { width: 16, height: 16, borderWidth: 1 },
  warning: { borderColor: MARITIME.danger },
  checked: { borderColor: MARITIME.success, backgroundColor: MARITIME.success },
})
