/*
 * Shows one visitor with the age and number of their visits, and below that a way to respond.
 * `connected` and `userId` decide which one: a visit to the profile, a greeting through
 * `WaveBack`, or a line on what a connection would bring.
 */
import { StyleSheet, View } from "react-native"
import type { VisitorEntry } from "@/core/queries/visitors"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { signalAge } from "../lists/ages"
import { Age, RoundBadge, RowLine, RowNameLine, RowPanel } from "../lists/RowParts"
import { WaveBack } from "./WaveBack"

export function VisitorRow({ visitor }: { visitor: VisitorEntry }) {
  const { name, memberNo, connected, subtitle, identity, lastAt, visits } = visitor
  return (
    <RowPanel>
      <RowLine
        badge={connected ? <RoundBadge look="dark" icon="eye" /> : <RoundBadge icon="eye-off" />}
        end={
          <View style={styles.end}>
            <Age time={lastAt} words={signalAge} />
            {visits > 1 && (
              <Text variant="meta" tone="brass">
                看了 {visits} 次
              </Text>
            )}
          </View>
        }
      >
        <RowNameLine name={name} memberNo={memberNo} />
        <Text variant="small" tone="dim">
          {(connected && subtitle) || identity}
        </Text>
      </RowLine>
      <WayBack {...visitor} />
    </RowPanel>
  )
}

/**
 * `connected` is asked before `userId`, since a visitor who isn't connected can have an id too,
 * and gets a greeting instead of a visit.
 */
function WayBack({ userId, connected }: VisitorEntry) {
  function visitBack(): void {
    // A connected visitor may come without an id; the press then neither tracks nor opens
    // anything.
    if (!userId) return
    track("visitor_open", { connected: true })
    openProfile(userId, { from: "visitors" })
  }

  if (connected) {
    return <Button label="回访 TA 的档案" icon="arrow-redo" look="outline" size="small" onPress={visitBack} />
  }
  if (userId) return <WaveBack to={userId} />
  return (
    <Text variant="caption" tone="dim" centered>
      建立联系后 · 可见真名与回访
    </Text>
  )
}

const styles = StyleSheet.create({ end: { alignItems: "flex-end", gap: 2 } })
