import { fireEvent, type screen } from "@testing-library/react-native"

type Control = ReturnType<typeof screen.getByText>

const PLACE = { pageX: 300, pageY: 200 }
const BOX = { left: 280, right: 320, top: 180, bottom: 220 }

/** Presses a control by a finger, always in the same place. `fireEvent.press` alone is a screen reader's press. */
export const touch = (control: Control): void =>
  void fireEvent.press(control, {
    nativeEvent: PLACE,
    currentTarget: { getBoundingClientRect: () => BOX },
  })
