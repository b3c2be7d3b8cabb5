import { StyleSheet } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { BROADCAST } from "../../look/palette"
import { ScreenText } from "./ScreenText"

type DeckButtonProps = { icon?: IconName; label?: string; a11y: string; onPress: () => void }

export function DeckButton({ icon, label, a11y, onPress }: DeckButtonProps) {
  return (
    <Pressable aria-label={a11y} onPress={onPress} style={styles.button}>
      {icon ? (
        <Icon name={icon} size={18} color={BROADCAST.ink} />
      ) : (
        <ScreenText kind="note">{label}</ScreenText>
      )}
    </Pressable>
  )
}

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
