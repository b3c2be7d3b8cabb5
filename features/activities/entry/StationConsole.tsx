/*
 * Lists the stations on a paper panel, under a heading with a button of its own. A press on a
 * card's ask button goes through `onRelay`, which is passed on unchanged, so it reaches this
 * component's parent directly. The heading's button bypasses that callback: it calls `askCaptain`
 * with a seed text in the current language and the `match` card.
 */
import { StyleSheet, View } from "react-native"
import { askCaptain } from "@/shell/askCaptain"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useText } from "@/ui/texts/locale"
import { FAINT_TEXTURE, IndexLabel } from "./pieces"
import { SignalStation } from "./SignalStation"
import { STATIONS, type StationId } from "./stations"

export function StationConsole({ onRelay }: { onRelay: (station: StationId) => void }) {
  const text = useText(activitiesTexts)
  // Each card is told its position, since it can't see by itself whether it comes first. The `03`
  // in the index label is fixed text and doesn't follow the length of the list.
  return (
    <View style={styles.console}>
      <View>
        <View style={styles.heading}>
          <View style={styles.name}>
            <IndexLabel color={MARITIME.brassDeep} label="SIGNAL INDEX / 03" />
            <Text role="heading" variant="title">
              {text("tabs.activities.map_title")}
            </Text>
          </View>
          <Button
            size="small"
            icon="sparkles"
            label={text("tabs.activities.relay_cta")}
            onPress={() => askCaptain(text("tabs.activities.relay_seed"), { card: "match" })}
          />
        </View>
        <Text variant="caption" tone="dim">
          {text("tabs.activities.map_subtitle")}
        </Text>
      </View>
      <PaperPanel textureOpacity={FAINT_TEXTURE} screws={false} contentStyle={styles.stations}>
        {STATIONS.map((station, position) => (
          <SignalStation key={station.id} station={station} position={position} onRelay={onRelay} />
        ))}
      </PaperPanel>
    </View>
  )
}

const styles = StyleSheet.create({
  console: { gap: 10, marginTop: 4 },
  heading: { flexDirection: "row", alignItems: "center", gap: 12, marginBottom: 4 },
  name: { flex: 1 },
  stations: { padding: 5 },
})
