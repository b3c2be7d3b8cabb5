/*
 * Draws one rounded control of the deck, with an icon when one is given and its label otherwise.
 * Whatever the caller passes for pressing goes straight to Pressable, while the look is fixed
 * here.
 */
import { StyleSheet } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { Pressable, type PressableProps } from "@/ui/Pressable"
import { BROADCAST } from "../../look/palette"
import { ScreenText } from "./ScreenText"

type DeckButtonProps = Pick<PressableProps, "onPress" | "takesFastTaps"> & {
  icon?: IconName
  label?: string
  /**
   * Required, since a button with only an icon has no text to be read out.
   */
  a11y: string
}

export function DeckButton({ icon, label, a11y, ...press }: DeckButtonProps) {
  return (
    <Pressable {...press} aria-label={a11y} style={styles.button}>
      {icon ? (
        <Icon name={icon} size={18} color={BROADCAST.ink} />
      ) : (
        <ScreenText kind="note">{label}</ScreenText>
      )}
    </Pressable>
  )
}

/**
 * An icon of 18 with 11 of padding and 1 of border on both sides makes 42, so with a radius of 21
 * it sits in a circle; a longer label stretches that to a pill.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 42,
    height: 42,
    paddingHorizontal: 11,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: BROADCAST.line,
    borderRadius: 21,
    backgroundColor: BROADCAST.panel,
  },
})
