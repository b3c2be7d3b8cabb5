/*
 * Gives a browser the same calls, none of which does anything.
 */
import type { Haptics } from "./types"

const nothing = () => {}

export const haptics: Haptics = {
  lightTap: nothing,
  mediumTap: nothing,
  heavyTap: nothing,
  selectionTick: nothing,
  success: nothing,
  warning: nothing,
}
