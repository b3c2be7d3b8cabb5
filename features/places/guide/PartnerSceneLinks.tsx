/*
 * Draws the links from one guide to the others, as cards or as chips. Both forms take their
 * entries from `linksFrom` and wrap them in `SceneLink`, which does the colouring, the label for
 * screen readers and the navigation. `SceneRailPanel` puts the chip form on a panel and takes the
 * campus from the guide's context, where the other two exported components expect it as a prop.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import type { CampusId } from "@/core/campuses"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuidePanel } from "./GuidePanel"
import { RailTrail } from "./RailTrail"
import { openScene, PARTNER_SCENE_LINKS, type PartnerSceneLink } from "./sceneLinks"
import { useGuide } from "./useGuide"

/**
 * Without a `campus` the links open their guides with no campus parameter.
 */
type LinksProps = { current: PartnerSceneLink["key"]; campus?: CampusId }

/**
 * Keeps the order of `PARTNER_SCENE_LINKS`: from "walk" it gives spots, study, sport, boardgame,
 * music.
 */
const linksFrom = (current: string) => PARTNER_SCENE_LINKS.filter(({ key }) => key !== current)

/** The other five guides as cards, at a guide's foot. */
export function PartnerSceneLinks({ current, campus }: LinksProps) {
  return (
    <GuidePanel testID="partner-scene-links-bottom">
      <Caption />
      <View style={styles.links}>
        {linksFrom(current).map((link) => (
          <SceneLink key={link.key} link={link} campus={campus} style={styles.card}>
            <Text variant="kicker" bold style={{ color: link.color }}>
              {link.eyebrow}
            </Text>
            <Text variant="small" style={styles.label}>
              {link.label} →
            </Text>
            <Text variant="caption" tone="dim" numberOfLines={1} style={styles.desc}>
              {link.desc}
            </Text>
          </SceneLink>
        ))}
      </View>
    </GuidePanel>
  )
}

/** The same as chips, near a guide's top. */
export function PartnerSceneRail({ current, campus, style }: LinksProps & { style?: StyleProp<ViewStyle> }) {
  const { wide } = useGuide()
  return (
    <View testID="partner-scene-links-top" style={[styles.rail, style]}>
      {/* On a phone the chips fill their lines from the left. */}
      <Caption style={wide && styles.toTheRight} />
      <View style={styles.links}>
        {linksFrom(current).map((link) => (
          <SceneLink key={link.key} link={link} campus={campus} style={styles.chip}>
            <Text variant="caption" style={[styles.label, { color: link.color }]}>
              {link.label} →
            </Text>
            <Text variant="kicker" tone="dim" style={styles.chipEyebrow}>
              {link.eyebrow}
            </Text>
          </SceneLink>
        ))}
      </View>
    </View>
  )
}

/** The rail on a panel of its own, with the campus on screen. */
export function SceneRailPanel({ current }: Pick<LinksProps, "current">) {
  const { campus, wide } = useGuide()
  // In a wide window the rail takes 72% of the line and the trail, with `flex: 1`, the rest. In a
  // narrow one the trail is left out and the rail has the full width.
  return (
    <GuidePanel style={wide && styles.sideBySide}>
      {wide && <RailTrail />}
      <PartnerSceneRail current={current} campus={campus} style={wide && styles.wideRail} />
    </GuidePanel>
  )
}

function Caption({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.caption, style]}>
      <Text variant="kicker" tone="brass" bold>
        换个场景，继续逛
      </Text>
      <Text variant="small" tone="soft" style={styles.serif}>
        先选场景，再邀请同路人。
      </Text>
    </View>
  )
}

type SceneLinkProps = { link: PartnerSceneLink; campus?: CampusId; style: ViewStyle; children: ReactNode }

/**
 * Cards and chips for the same scene share one test id, such as `scene-link-walk`, so a test has
 * to look inside the top or bottom container to tell them apart.
 */
function SceneLink({ link: { key, label, route, color }, campus, style, children }: SceneLinkProps) {
  // The tints come last in the style list, so the card or chip style passed in can't override
  // them.
  return (
    <Pressable
      role="link"
      aria-label={`打开${label}`}
      testID={`scene-link-${key}`}
      onPress={() => openScene(route, campus)}
      style={[
        styles.link,
        style,
        { borderColor: withAlpha(color, 0.33), backgroundColor: withAlpha(color, 0.03) },
      ]}
    >
      {children}
    </Pressable>
  )
}

/**
 * A card's basis of 46% lets two share a line with the gap of 8 between them, but not three. Five
 * cards thus make lines of 2, 2 and 1, and `flexGrow` stretches the last across its line.
 */
const styles = StyleSheet.create({
  toTheRight: { justifyContent: "flex-end" },
  caption: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 10 },
  serif: { fontFamily: FONT.serif },
  links: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  link: { justifyContent: "center", paddingHorizontal: 10, borderWidth: 1, borderRadius: 10 },
  label: { fontFamily: FONT.serif, fontWeight: "800" },
  card: { flexGrow: 1, flexBasis: "46%", minHeight: 58, gap: 1, paddingVertical: 9 },
  desc: { fontSize: 11 },
  rail: { gap: 8 },
  sideBySide: { flexDirection: "row", alignItems: "center" },
  wideRail: { width: "72%" },
  chip: { flexGrow: 1, minWidth: 116, minHeight: 42, paddingVertical: 4 },
  chipEyebrow: { fontSize: 9, letterSpacing: 0.6 },
})
