import { type ComponentType, useDeferredValue } from "react"
import { View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { useGala, useGalaActions } from "../page/GalaContext"
import { useGalaDayKey } from "../page/useGalaClock"
import { useGalaText } from "../texts/galaText"
import { type GalaPanelName, PANEL_INPUTS } from "./panelInputs"
import { GALA_PANELS } from "./panelTable"
import { usePanelTurn } from "./panelTurns"

/** The table's type has matched each component with its own props. */
type AnyPanel = ComponentType<object>

const COMPONENTS = Object.fromEntries(
  Object.entries(GALA_PANELS).map(([name, { load }]) => [
    name,
    loadOnDemand(load as () => Promise<AnyPanel>),
  ]),
) as Record<GalaPanelName, ReturnType<typeof loadOnDemand<object>>>

/** The place of a panel of the table: it loads when first drawn, and its failure costs no more than itself. */
export function GalaPanel({ name }: { name: GalaPanelName }) {
  const { anchor } = GALA_PANELS[name]
  const Panel = COMPONENTS[name]
  const panel = usePanelTurn(Panel.preload) && (
    <ErrorCatcher resetKey={name}>
      <WithInputs name={name} Panel={Panel} />
    </ErrorCatcher>
  )
  return anchor ? <View nativeID={anchor}>{panel}</View> : panel
}

function WithInputs({ name, Panel }: { name: GalaPanelName; Panel: AnyPanel }) {
  const present = { gala: useGala(), actions: useGalaActions() }
  const deferred = useDeferredValue(GALA_PANELS[name].lags ? present : undefined)
  const { gala, actions } = deferred ?? present
  const moment = { t: useGalaText(), dayKey: useGalaDayKey() }
  return <Panel {...PANEL_INPUTS[name](gala, actions, moment)} />
}
