/*
 * Dresses the shared `Choices` in the colours of the settings screen. Two looks are built from the
 * common `boxes` look by spreading, where later keys win, and `SegBtn` picks one by name and
 * passes the rest of its props through.
 */
import { Choices, type ChoicesProps } from "@/ui/Choices"
import { CHOICES_LOOKS, type ChoicesLook } from "@/ui/choicesLooks"
import { MARITIME } from "@/ui/palette"
import { CONTROL_COLORS } from "@/ui/Toggle"

const { boxes } = CHOICES_LOOKS
/**
 * Options that aren't chosen get the border colour that a switch has when off.
 */
const option = { ...boxes.option, borderColor: CONTROL_COLORS.off }

/**
 * `satisfies` checks the shape yet keeps the keys "dark" and "green", from which the `look` prop
 * takes its type.
 */
const LOOKS = {
  dark: {
    ...boxes,
    option,
    chosen: { borderColor: MARITIME.nearBlack, backgroundColor: MARITIME.nearBlack },
  },
  green: {
    ...boxes,
    option: { ...option, flexBasis: 0, paddingHorizontal: 4 },
    chosen: { borderColor: CONTROL_COLORS.on, backgroundColor: MARITIME.successSoft },
    chosenText: { ...boxes.chosenText, color: MARITIME.success },
  },
} satisfies Record<string, ChoicesLook>

/**
 * The `look` of `Choices` is taken out first, because here the prop is a name and not a look
 * object.
 */
type SegBtnProps<Value> = Omit<ChoicesProps<Value>, "look"> & { look?: keyof typeof LOOKS }

/** A segmented button: the few values of a setting side by side. */
export function SegBtn<Value>({ look = "dark", ...choices }: SegBtnProps<Value>) {
  return <Choices {...choices} look={LOOKS[look]} />
}
