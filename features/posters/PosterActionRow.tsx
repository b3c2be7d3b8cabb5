import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { ShareActionBtn, type ShareActionBtnProps } from "./ShareActionBtn"
import type { PosterAction, PosterActions } from "./usePosterActions"

/** One of the poster's actions, disabled until it is ready, or a button of the screen's own. */
type RowButton = ShareActionBtnProps | (Omit<ShareActionBtnProps, "onPress"> & { action: PosterAction })

type PosterActionRowProps = {
  actions: PosterActions
  /** What is false is left out. */
  buttons: readonly (RowButton | false)[]
  style?: StyleProp<ViewStyle>
}

/** The centred, wrapping line of pills below a poster. */
export function PosterActionRow({ actions, buttons, style }: PosterActionRowProps) {
  const withHandler = (button: RowButton): ShareActionBtnProps => {
    if (!("action" in button)) return button
    const { action, ...words } = button
    return { disabled: !actions.isReady, ...words, onPress: actions[action] }
  }
  return (
    <View style={[styles.row, style]}>
      {buttons.map((button) => button && <ShareActionBtn key={button.label} {...withHandler(button)} />)}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 9 },
})
