/*
 * Draws a bordered icon button in one of two looks and hands the remaining props on to Pressable.
 */
import { StyleSheet } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"

/**
 * Only onDark sets a size: 44 by 44 with a radius of 22, which makes a circle. An onPaper button
 * gets none from here.
 */
const LOOKS = {
  onPaper: {
    box: { borderRadius: 6, borderColor: MARITIME.line, backgroundColor: MARITIME.paperSoft },
    color: MARITIME.brassDeep,
  },
  onDark: {
    box: { width: 44, height: 44, borderRadius: 22, borderColor: MARITIME.frameOnDark },
    color: MARITIME.onDark,
  },
}

type IconButtonProps = {
  icon: IconName
  label: string
  look?: keyof typeof LOOKS
  disabled?: boolean
  takesFastTaps?: boolean
  onPress: () => void
}

/** A button where there is no room for words; screen readers hear its label. */
export function IconButton({ icon, label, look = "onPaper", ...press }: IconButtonProps) {
  // The style comes after the spread props, and disabled is read from them once more to fade the
  // button.
  return (
    <Pressable
      aria-label={label}
      {...press}
      style={[styles.box, LOOKS[look].box, press.disabled && styles.faded]}
    >
      <Icon name={icon} size={18} color={LOOKS[look].color} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center", borderWidth: 1 },
  faded: { opacity: 0.4 },
})
