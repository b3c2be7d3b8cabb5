/*
 * Stacks the sections in a fixed order and keeps no state of its own. The feed's flags go down to
 * the heading at the end, and requests for a relay come up to the parent as a station's id. The
 * desk's start button gives no id, so it is reported as `tolva` here.
 */
import { StyleSheet, View } from "react-native"
import { ActionDesk } from "./ActionDesk"
import { CatalogHeading, type CatalogHeadingProps } from "./CatalogHeading"
import { DeedsIndex } from "./DeedsIndex"
import { EntryLanes } from "./EntryLanes"
import { StationConsole } from "./StationConsole"
import type { StationId } from "./stations"

type HubEntriesProps = CatalogHeadingProps & { onRelay: (station: StationId) => void }

/** The head of the activities tab: the ways into the app's other features and the sister products. */
export function HubEntries({ isLoading, feedScope, onRelay }: HubEntriesProps) {
  return (
    <View testID="hub-entries" style={styles.panel}>
      <ActionDesk onStart={() => onRelay("tolva")} />
      <DeedsIndex />
      <StationConsole onRelay={onRelay} />
      <EntryLanes />
      <CatalogHeading isLoading={isLoading} feedScope={feedScope} />
    </View>
  )
}

const styles = StyleSheet.create({ panel: { gap: 18 } })
