import { Switch, type SwitchProps } from "react-native"
import { MARITIME } from "@/ui/palette"
import { CONTROL_COLORS } from "./controlColors"

/** react-native-web's Switch takes the colour of its knob here. */
const BROWSER_KNOB = { activeThumbColor: MARITIME.surface }

/** A switch in the colours of this screen. */
export function Toggle(props: Pick<SwitchProps, "aria-label" | "value" | "disabled" | "onValueChange">) {
  return (
    <Switch
      {...props}
      trackColor={{ true: CONTROL_COLORS.on, false: CONTROL_COLORS.off }}
      thumbColor={MARITIME.surface}
      {...BROWSER_KNOB}
    />
  )
}
