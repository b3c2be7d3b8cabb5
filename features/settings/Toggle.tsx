import { Switch, type SwitchProps } from "react-native"
import { MARITIME } from "@/ui/palette"

/** The browser's switch takes the colour of its knob here. */
const BROWSER_KNOB = { activeThumbColor: MARITIME.surface }

/** A switch in the colours of this screen. */
export function Toggle(props: Pick<SwitchProps, "aria-label" | "value" | "disabled" | "onValueChange">) {
  return (
    <Switch
      {...props}
      trackColor={{ true: "#1d9e75", false: "#d4d4d4" }}
      thumbColor={MARITIME.surface}
      {...BROWSER_KNOB}
    />
  )
}
