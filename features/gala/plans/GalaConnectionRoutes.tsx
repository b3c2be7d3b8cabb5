/*
 * Lets the member pick one of four routes and shows beneath them the numbered path that follows.
 * The choice is held by the parent: a press calls onSelect, and the card matching selected is then
 * drawn as open. Below 680 the cards stand one to a line, otherwise two. The tag in the header
 * counts relationships, or shows another text while there are none.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { ARC, GOLD, LINE, ZUR_BLUE } from "../look/palette"
import { Rail } from "../look/Rail"
import { Roundel } from "../look/Roundel"
import { useIsBelow } from "../look/useIsBelow"
import type { GalaRoute } from "../page/anchors"
import { useGalaText } from "../texts/galaText"
import { asBeforeAction } from "./trackBeforeAction"

/**
 * The letters on the cards. The order of the keys is also the order in which the cards appear.
 */
const LETTERS = { match: "A", bottle: "B", aid: "C", codex: "D" } as const
/**
 * Object.keys gives plain strings and the cast is not checked, so the keys above must stay the
 * members of GalaRoute.
 */
const ROUTES = Object.keys(LETTERS) as GalaRoute[]

/**
 * These are both list keys and the ends of text keys under gala.routes. The position gives the
 * number: pathStart is 1 and pathMap is 4. The first stop alone is blue.
 */
const PATH = ["pathStart", "pathReply", "pathAct", "pathMap"] as const

type GalaConnectionRoutesProps = {
  /**
   * Left out, no card is marked as selected.
   */
  selected?: GalaRoute
  onSelect: (route: GalaRoute) => void
  /** The member's relationships so far. */
  directCount: number
}

/** Four ways to a first contact, and the one path that they all lead into. */
export function GalaConnectionRoutes({ selected, onSelect, directCount }: GalaConnectionRoutesProps) {
  const t = useGalaText()
  const isCompact = useIsBelow(680)
  return (
    <GalaCard id="gala-route-picker" arc="gold">
      <View style={styles.header}>
        <View>
          <GalaCopy variant="kicker" tone="blue">
            OPENING
          </GalaCopy>
          <GalaCopy variant="heading" role="heading" aria-level={3}>
            {t("gala.routes.title")}
          </GalaCopy>
        </View>
        <GalaTag
          tone="state"
          label={
            directCount > 0 ? t("gala.routes.directCount", { n: directCount }) : t("gala.routes.oneStep")
          }
        />
      </View>
      <GalaCopy variant="small" tone="dim">
        {t("gala.routes.sub")}
      </GalaCopy>
      <View style={styles.routes}>
        {ROUTES.map((route) => (
          <RouteCard
            key={route}
            route={route}
            isSelected={route === selected}
            isHalf={!isCompact}
            onPress={() => onSelect(route)}
          />
        ))}
      </View>
      <View style={styles.rule} />
      <Rail
        role="img"
        aria-label={t("gala.routes.pathA11y")}
        stops={PATH.map((key, index) => ({
          key,
          node: (
            <Roundel look={index === 0 ? "blue" : "ringed"} size={24}>
              {index + 1}
            </Roundel>
          ),
          label: (
            <GalaCopy variant="caption" tone={index === 0 ? "blue" : "dim"} centered numberOfLines={2}>
              {t(`gala.routes.${key}`)}
            </GalaCopy>
          ),
          onward: index === 0 ? ZUR_BLUE : GOLD,
        }))}
      />
    </GalaCard>
  )
}

/**
 * isHalf comes from the parent, so that the width is measured once for all the cards.
 */
type RouteCardProps = { route: GalaRoute; isSelected: boolean; isHalf: boolean; onPress: () => void }

/**
 * One route as a pressable card. Its texts are found by the route's name, so a new route needs a
 * Title, a Fit and a Body text as well as a letter.
 */
function RouteCard({ route, isSelected, isHalf, onPress }: RouteCardProps) {
  const t = useGalaText()
  // Title and fit are read up front because they serve twice, on the card and in its spoken label.
  const title = t(`gala.routes.${route}Title`)
  const fit = t(`gala.routes.${route}Fit`)
  return (
    <Pressable
      testID={`gala-route-${route}`}
      aria-label={t("gala.routes.routeA11y", { title, fit })}
      aria-current={isSelected}
      onPress={asBeforeAction(`route_${route}`, "route_picker", onPress)}
      style={[styles.route, isHalf && styles.half, isSelected && styles.selected]}
    >
      <Roundel look={isSelected ? "blue" : "ringed"}>{LETTERS[route]}</Roundel>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <GalaCopy tone={isSelected ? "deep" : "ink"} bold style={styles.title}>
            {title}
          </GalaCopy>
          <GalaCopy variant="meta" tone="blue" bold>
            {isSelected ? t("gala.routes.open") : "→"}
          </GalaCopy>
        </View>
        <GalaCopy variant="small" tone="dim">
          {t(`gala.routes.${route}Body`)}
        </GalaCopy>
        <GalaCopy variant="caption" tone="gold">
          {fit}
        </GalaCopy>
      </View>
    </Pressable>
  )
}

/**
 * A half card starts at 45%, not 50%, to leave room for the gap. In a strip 600 wide, two cards
 * take 270 each plus 10 between them, and flexGrow shares out the remaining 50, which makes them
 * 295 each. At 50% the gap would push the second card onto its own line.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
  },
  routes: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  route: {
    flexGrow: 1,
    flexBasis: "100%",
    flexDirection: "row",
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  half: { flexBasis: "45%" },
  selected: { borderColor: ZUR_BLUE, backgroundColor: ARC.blue },
  texts: { flex: 1, gap: 2, paddingTop: 3 },
  titleLine: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  title: { flex: 1 },
  rule: { height: 1, backgroundColor: LINE },
})
