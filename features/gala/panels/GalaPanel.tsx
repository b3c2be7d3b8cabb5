import type { ComponentType } from "react"
import { View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { useGala, useGalaActions } from "../page/GalaContext"
import { useGalaDayKey } from "../page/useGalaClock"
import { useGalaText } from "../texts/galaText"
import { type GalaPanelName, PANEL_INPUTS } from "./panelInputs"
import { countPanelLoad } from "./panelLoads"
import { GALA_PANELS } from "./panelTable"

/** The table's type has matched each component with its own props. */
type AnyPanel = ComponentType<object>

const COMPONENTS = Object.fromEntries(
  Object.entries(GALA_PANELS).map(([name, { load }]) => [
    name,
    loadOnDemand(() => countPanelLoad(load() as Promise<AnyPanel>)),
  ]),
)

/** The place of a panel of the table: it loads when first drawn, and its failure costs no more than itself. */
export function GalaPanel({ name }: { name: GalaPanelName }) {
  const { anchor } = GALA_PANELS[name]
  const panel = (
    <ErrorCatcher resetKey={name}>
      <WithInputs name={name} Panel={COMPONENTS[name] as AnyPanel} />
    </ErrorCatcher>
  )
  return anchor ? <View nativeID={anchor}>{panel}</View> : panel
}

function WithInputs({ name, Panel }: { name: GalaPanelName; Panel: AnyPanel }) {
  const gala = useGala()
  const actions = useGalaActions()
  const moment = { t: useGalaText(), dayKey: useGalaDayKey() }
  return <Panel {...PANEL_INPUTS[name](gala, actions, moment)} />
}
