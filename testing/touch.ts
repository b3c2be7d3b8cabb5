import { fireEvent, type screen } from "@testing-library/react-native"
import { wordsOf } from "./wordsOf"

type Control = ReturnType<typeof screen.getByText>

const PLACE = { pageX: 300, pageY: 200 }
const BOX = { left: 280, right: 320, top: 180, bottom: 220 }

/** What the phone names as the pressed view: one for each control. */
const views = new WeakMap<Control, object>()

function viewOf(control: Control): object {
  const known = views.get(control)
  if (known) return known
  const view = {
    getBoundingClientRect: () => BOX,
    get textContent() {
      return wordsOf(control)
    },
  }
  views.set(control, view)
  return view
}

/** Presses a control by a finger, always in the same place. `fireEvent.press` alone is a screen reader's press. */
export const touch = (control: Control): void =>
  void fireEvent.press(control, { nativeEvent: PLACE, currentTarget: viewOf(control) })
