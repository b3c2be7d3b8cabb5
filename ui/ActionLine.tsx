import type { ReactNode } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import { SideBySide } from "./SideBySide"

/** A button, and the gap above it. */
const LINE_BELOW = 58

export type ActionPlaceProps = {
  children: ReactNode
  /**
   * A copy of the button in the line below the place, which joins the others in the bar. Keyboard and screen readers have
   * the button itself: the copy takes `tabIndex={-1}`.
   */
  beside?: ReactNode
}

/** The buttons of an `ActionPlace`. */
export const ActionLine = ({ children, beside, isInBar }: ActionPlaceProps & { isInBar: boolean }) =>
  beside === undefined ? (
    children
  ) : (
    <SideBySide wide gap={10}>
      {children}
      {isInBar && beside && <View aria-hidden>{beside}</View>}
    </SideBySide>
  )

/** What has to be in sight before the bar goes: with a copy in it, also the line below. */
export const placeArea = (beside: ReactNode): ViewStyle => ({
  ...StyleSheet.absoluteFill,
  bottom: beside ? -LINE_BELOW : 0,
  pointerEvents: "none",
})
