/*
 * Draws one station's card: its mark, its texts and tags, two actions and, where the station has
 * them, links to pages inside the app. The station's id does double duty, building the dictionary
 * keys and telling the parent which station was asked. The two actions lead different ways:
 * opening goes to the station's own site through a hook, while asking stays in the app and hands
 * the id to `onRelay`.
 */
import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useText } from "@/ui/texts/locale"
import type { EntryStation, StationId } from "./stations"
import { useOpenSite } from "./useOpenSite"
import { VexoZhaWordmark } from "./VexoZhaWordmark"

/**
 * `position` counts from 0. Each card after the first draws a line above itself, so the list needs
 * no separators.
 */
type SignalStationProps = { station: EntryStation; position: number; onRelay: (station: StationId) => void }

export function SignalStation({ station, position, onRelay }: SignalStationProps) {
  // A station with no `mark`, or an empty one, gets the wordmark in its place. `tone` colours the
  // mark, the subtitle and the ask button's text.
  const { id, index, mark, tone: color, url, inApp } = station
  const text = useText(activitiesTexts)
  const openSite = useOpenSite()
  // The keys are built from the id, so a new station needs its own `open_`, `ask_`, `_subtitle`,
  // `_title`, `_desc` and `_tags` entries in the dictionary. For `vexo` this one is
  // `tabs.activities.open_vexo`. The tags entry has to be a list, as it is joined with slashes.
  const openLabel = text(`tabs.activities.open_${id}`)
  const askLabel = text(`tabs.activities.ask_${id}`)
  // The arrows are added to the visible labels only. The accessible names stay without them, and
  // the tests find the buttons by those names.
  return (
    <View style={[styles.card, position > 0 && styles.following]}>
      <View style={styles.head}>
        {mark ? (
          <Text aria-hidden allowFontScaling={false} variant="display" style={[styles.mark, { color }]}>
            {mark}
          </Text>
        ) : (
          <VexoZhaWordmark testID="vexo-zha-station-wordmark" />
        )}
        <View style={styles.labels}>
          <Text variant="kicker" tone="dim" style={styles.right}>
            {index}
          </Text>
          <Text variant="meta" style={[styles.right, { color }]}>
            {text(`tabs.activities.${id}_subtitle`)}
          </Text>
        </View>
      </View>
      <FittedLine smallestScale={0.8} style={[TEXT_VARIANTS.title, styles.title]}>
        {text(`tabs.activities.${id}_title`)}
      </FittedLine>
      <Text variant="small" tone="soft" style={styles.description}>
        {text(`tabs.activities.${id}_desc`)}
      </Text>
      <Text variant="meta" tone="brass">
        {text(`tabs.activities.${id}_tags`).join(" / ")}
      </Text>
      <View style={[styles.ruled, styles.actions]}>
        <TextLink
          label={`${openLabel} ↗`}
          bold
          tone="ink"
          role="link"
          description={openLabel}
          onPress={() => openSite(url)}
          style={styles.half}
        />
        <Pressable aria-label={askLabel} onPress={() => onRelay(id)} style={[styles.half, styles.second]}>
          <Text variant="small" bold style={[styles.right, { color }]}>
            {askLabel} →
          </Text>
        </Pressable>
      </View>
      {inApp.length > 0 && (
        <View style={[styles.ruled, styles.links]}>
          {inApp.map(({ label, href }) => (
            <TextLink
              key={href}
              label={text(label)}
              variant="meta"
              description={text(label)}
              onPress={() => openPage(href)}
            />
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * The description keeps room for two lines even when its text fills one, and grows if it needs
 * more. `ruled` gives the action row and the link row their direction and top line, and stands
 * first in both style lists so that the more specific style after it wins. The halves share the
 * row equally, and the second one draws the line between them.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 13, paddingTop: 12 },
  following: { borderTopWidth: 1, borderColor: MARITIME.line },
  head: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 42 },
  mark: { fontSize: 38, lineHeight: 42 },
  labels: { flex: 1 },
  right: { textAlign: "right" },
  title: { marginTop: 6, color: MARITIME.ink, fontSize: 18 },
  description: { minHeight: 2 * TEXT_VARIANTS.small.lineHeight, marginTop: 4 },
  ruled: { flexDirection: "row", borderTopWidth: 1, borderColor: MARITIME.hairline },
  actions: { marginTop: 10, paddingVertical: 3 },
  half: { flex: 1, justifyContent: "center" },
  second: { borderLeftWidth: 1, borderColor: MARITIME.hairline },
  links: { flexWrap: "wrap", columnGap: 14 },
})
