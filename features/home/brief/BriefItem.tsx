/*
 * Renders one numbered entry of the brief: a marker with a coloured bar, the text with its bold
 * runs, and a row of buttons for its actions. The text is split by a pattern with a capture group,
 * so plain and bold runs alternate and the odd indexes are the bold ones. That holds for a text
 * that opens in bold too, because an empty run then comes first. Presses all pass through one
 * handler, which turns the kind of action into a question, a profile or the inbox.
 */
import { createElement } from "react"
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { ownValue } from "@/core/ownValue"
import type { BriefingAction, BriefingItem } from "@/core/queries/briefing"
import { haptics } from "@/platform/haptics"
import type { AskText } from "@/shell/handOffs"
import { Button } from "@/ui/Button"
import { ChipRow } from "@/ui/ChipRow"
import { openPage, openProfile } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * A tone without an entry here gets the yellow bar, so an unknown tone from the service still
 * draws a marker.
 */
const MARKERS = { yellow: MARITIME.brass, blue: MARITIME.purple, red: MARITIME.red }

/** Bold runs within one line are the only markup; any other tag shows as it was written. */
const renderHtml = (html: string) =>
  html
    .split(/<b>(.*?)<\/b>/)
    .map((run, key) => (key % 2 ? createElement(Text, { key, bold: true }, run) : run))

/**
 * The number counts from 1: it is shown with two digits, and only entries after the first get a
 * dividing line above them.
 */
type BriefItemProps = { number: number; item: BriefingItem; onAsk: AskText }

export function BriefItem({ number, item: { tone, html, actions }, onAsk }: BriefItemProps) {
  // Any kind other than "ask" and "profile" ends in the inbox. A new kind therefore needs its own
  // branch before the last one, or its button will lead there without an error.
  function act(action: BriefingAction): void {
    haptics.selectionTick()
    if (action.kind === "ask") onAsk(action.prompt)
    else if (action.kind === "profile") openProfile(action.userId)
    else openPage("/(tabs)/inbox")
  }
  return (
    <View style={[styles.item, number > 1 && styles.divided]}>
      <View style={styles.marker}>
        <Text variant="meta" tone="brass" bold>
          {twoDigits(number)}
        </Text>
        <View style={[styles.bar, { backgroundColor: ownValue(MARKERS, tone) ?? MARKERS.yellow }]} />
      </View>
      <View style={styles.body}>
        <Text variant="body" tone="soft">
          {renderHtml(html)}
        </Text>
        {actions.length > 0 && (
          <ChipRow>
            {actions.map((action) => (
              <Button
                key={JSON.stringify(action)}
                look="outline"
                size="small"
                label={action.label}
                onPress={() => act(action)}
                style={styles.action}
              />
            ))}
          </ChipRow>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  item: { flexDirection: "row", gap: 12, paddingVertical: 12 },
  divided: { borderTopWidth: 1, borderColor: MARITIME.hairline },
  marker: { gap: 3, paddingTop: 2 },
  bar: { height: 3, borderRadius: 2 },
  body: { flex: 1, gap: 8 },
  action: { maxWidth: "100%" },
})
