/*
 * Draws the laid-out class flower as one SVG and puts its legend beside or below it. The places
 * and colours of petals and stars arrive ready in `flower`; what happens here is sorting the stars
 * into lit, unlit and marked and painting them in layers. SVG paints in document order, so paper,
 * petals, faint stars, lit stars, marks, the caller's children and class labels cover one another
 * in that order.
 */
import { type ReactNode, useId } from "react"
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Defs, G, Path, RadialGradient, Rect, Stop, Text as SvgText } from "react-native-svg"
import { FONT } from "@/ui/fonts"
import { ARC, CARD, GOLD, INK, PAPER } from "../../../look/palette"
import { GALA_FLOWER_MAX_H, GALA_FLOWER_VIEW, type GalaFlower } from "../geometry/flowerLayout"
import { galaStarHash } from "../geometry/numbers"
import { GALA_FLOWER_LABEL_SIZE } from "../geometry/petalLabel"
import { useStarText } from "../starText"
import { FlowerLegend } from "./FlowerLegend"

const { width: WIDTH, height: HEIGHT } = GALA_FLOWER_VIEW

/**
 * The grain is computed once, when the module loads, and from hashes instead of random numbers, so
 * that it doesn't flicker between renders. A hash ending in 2500 gives a share of 0.25, thus x =
 * 85 of 340. Radii run from 0.5 to just under 1.4.
 */
const GRAIN = Array.from({ length: 42 }, (_, index) => {
  const share = (of: string) => (galaStarHash(`gala:grain:${of}:${index}`) % 10_000) / 10_000
  return { cx: share("x") * WIDTH, cy: share("y") * HEIGHT, r: 0.5 + share("r") * 0.9 }
})

type ClassFlowerProps = {
  /** Laid out by the caller: here React Compiler would do it anew with every other prop. */
  flower: GalaFlower
  highlightIds: readonly string[]
  isWide: boolean
  /** Drawn over the stars, in the flower's view units. */
  children: ReactNode
}

/** A still picture of the roster, with its legend. */
export function ClassFlower({ flower: { petals, nodes }, highlightIds, isWide, children }: ClassFlowerProps) {
  const t = useStarText()
  // These counts come from the nodes, so they include stars of no class, which the petals' own
  // totals leave out.
  const lit = nodes.filter((node) => node.lit)
  const unlit = nodes.filter((node) => !node.lit)
  // A highlighted id without a star in the flower simply draws no mark.
  const marked = nodes.filter(({ id }) => highlightIds.includes(id))
  // To a screen reader the canvas is one image, described by its label with the two counts. The
  // SVG inside is hidden so that its texts aren't read out one by one.
  return (
    <View style={isWide ? styles.beside : styles.stacked}>
      <View
        role="img"
        aria-label={t("gala.star.a11y", { total: nodes.length, lit: lit.length })}
        style={styles.canvas}
      >
        <Svg aria-hidden width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
          <Paper />
          {petals.map(({ classLabel, polygon, color }) => (
            <Path key={classLabel} d={`M${polygon.join("L")}Z`} fill={color} stroke={color} {...PETAL} />
          ))}
          {unlit.map(({ id, x, y, color }) => (
            <Circle key={id} cx={x} cy={y} r={1.15} fill={color} opacity={0.42} />
          ))}
          {lit.map(({ id, x, y, color }) => (
            <G key={id}>
              <Circle cx={x} cy={y} r={1.6} fill={color} />
              <Circle cx={x} cy={y} stroke={color} {...HALO} />
            </G>
          ))}
          {marked.map(({ id, x, y }) => (
            <Circle key={id} cx={x} cy={y} {...MARK} />
          ))}
          {children}
          {petals.map(({ label: { text, x, y, anchor }, color }) => (
            <SvgText key={text} x={x} y={y + BASELINE} textAnchor={anchor} fill={color} {...LABEL}>
              {text}
            </SvgText>
          ))}
        </Svg>
      </View>
      <FlowerLegend petals={petals} isWide={isWide} />
    </View>
  )
}

function Paper() {
  // The gradient needs an id of its own, or two flowers on one page would share a definition.
  // React's ids contain punctuation that could break the `url(#…)` reference, hence the
  // replacement.
  const id = useId().replace(/\W/g, "")
  return (
    <>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="48%" r="72%">
          <Stop offset={0} stopColor={CARD} />
          <Stop offset={1} stopColor={PAPER} />
        </RadialGradient>
      </Defs>
      <Rect width={WIDTH} height={HEIGHT} fill={`url(#${id})`} />
      {GRAIN.map((dot) => (
        <Circle key={`${dot.cx} ${dot.cy}`} {...dot} fill={INK} opacity={0.045} />
      ))}
      <Circle cx={WIDTH / 2} cy={HEIGHT / 2} r={160} fill="none" stroke={ARC.gold} strokeWidth={1.4} />
    </>
  )
}

const PETAL = { fillOpacity: 0.18, strokeOpacity: 0.72, strokeWidth: 1.25 }
/**
 * It has no stroke colour because the halo takes that of its star.
 */
const HALO = { r: 3, fill: "none", strokeWidth: 0.7, opacity: 0.35 }
/**
 * The ring's inner edge lies at 4.4 - 0.6 = 3.8, outside the halo's outer edge at 3.35, so a lit
 * star can carry both.
 */
const MARK = { r: 4.4, fill: "none", stroke: GOLD, strokeWidth: 1.2, opacity: 0.95 }
/**
 * The size comes from the label geometry. Changing it here alone would make the drawn text differ
 * from the boxes that were laid out for it.
 */
const LABEL = { fontFamily: FONT.serif, fontSize: GALA_FLOWER_LABEL_SIZE, fontWeight: 700, opacity: 0.92 }
/** From a label's middle down to the line that it stands on. */
const BASELINE = 0.36 * GALA_FLOWER_LABEL_SIZE

/**
 * At the full width of 440 the ratio of 340 to 300 gives a height of about 388, so the width limit
 * is reached before the height limit.
 */
const styles = StyleSheet.create({
  stacked: { gap: 14 },
  beside: { flexDirection: "row", alignItems: "flex-start", gap: 22 },
  canvas: {
    width: "100%",
    maxWidth: 440,
    maxHeight: GALA_FLOWER_MAX_H,
    aspectRatio: WIDTH / HEIGHT,
    marginHorizontal: "auto",
    borderRadius: 8,
    backgroundColor: PAPER,
    overflow: "hidden",
    userSelect: "none",
  },
})
