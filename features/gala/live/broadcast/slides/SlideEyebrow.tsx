/*
 * Sets a gold eyebrow text in a row, after a dot if a colour is given; without one the text stands
 * alone.
 */
import { View } from "react-native"
import { Dot } from "../../../look/Dot"
import { ScreenText } from "../ScreenText"
import { slideStyles } from "./slideStyles"

/** `dot` is the colour of one before it. */
export function SlideEyebrow({ dot, children }: { dot?: string; children: string }) {
  return (
    <View style={slideStyles.row}>
      {!!dot && <Dot color={dot} size={11} />}
      <ScreenText kind="eyebrow" ink="gold">
        {children}
      </ScreenText>
    </View>
  )
}
