/*
 * Shows a feed's heading with a link to the sister site beside it. The scope picks one of two sets
 * of texts, the local pairs for the past and the shared dictionary for now, and the loading flag
 * then picks the link's wording from that set.
 */
import { StyleSheet, View } from "react-native"
import { settings } from "@/core/settings"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useOpenSite } from "./useOpenSite"

const PAST = {
  title: ["往期回顾", "Past activities"],
  loading: ["往期回顾 · 加载中…", "Past activities · loading…"],
  source: ["往期回顾 · 来自 Tolva.|渚 ↗", "Past activities · from Tolva.|渚 ↗"],
} as const

export type CatalogHeadingProps = { isLoading: boolean; feedScope: "now" | "past" }

export function CatalogHeading({ isLoading, feedScope }: CatalogHeadingProps) {
  const text = useText(activitiesTexts)
  const openSite = useOpenSite()
  const past = useOwnTexts(PAST)
  // Has the same three keys as the local set, so that one destructuring serves both scopes.
  const now = {
    title: text("tabs.activities.feed_title"),
    loading: text("tabs.activities.week_loading"),
    source: text("tabs.activities.week_from_tolva"),
  }
  const { title, loading, source } = feedScope === "past" ? past : now
  // Only the wording changes while loading: the link can still be pressed and opens the same site.
  // A past feed that is loading gives “往期回顾 · 加载中…”, which is also the link's accessible name.
  const link = isLoading ? loading : source
  return (
    <View style={styles.line}>
      <Text role="heading" variant="title">
        {title}
      </Text>
      <Pressable
        role="link"
        aria-label={link}
        onPress={() => openSite(`${settings.sisterOrigins.tolva}/`)}
        style={styles.link}
      >
        <Text variant="meta" style={styles.linkText}>
          {link}
        </Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 12 },
  link: { flexGrow: 1, flexShrink: 1, justifyContent: "center" },
  linkText: { color: MARITIME.purple, textAlign: "right" },
})
