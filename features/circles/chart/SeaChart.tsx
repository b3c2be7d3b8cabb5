/*
 * Draws the map in fixed units of `MAP` and shrinks it as a whole where the window is too narrow,
 * so islands, rings and captain keep their places to each other. The grid and the rings lie at the
 * bottom as one SVG, the islands above them and the captain on top. Text size is fixed, since
 * larger letters would break the layout.
 */
import { Image, StyleSheet, View, type ViewStyle } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { goldA, MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { FixedTextSize } from "@/ui/textScale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { IslandNode } from "./IslandNode"
import { type Island, MAP, RINGS } from "./islands"

const CAPTAIN = require("@/assets/captain/wolf-wave.png")
const FACE = "#f6f4ec"
const GRID_STEP = 28
/** Beside the map, on both sides together. */
const MARGINS = 32

/**
 * Starts at 0 and stays short of `extent`: 100 gives four lines, at 0, 28, 56 and 84.
 */
const gridLines = (extent: number, line: (at: number) => string) =>
  Array.from({ length: Math.ceil(extent / GRID_STEP) }, (_, index) => line(index * GRID_STEP)).join("")
/**
 * Built once when the module loads, as a single path instead of an element for each line.
 */
const GRID =
  gridLines(MAP.height, (y) => `M0 ${y}H${MAP.width}`) + gridLines(MAP.width, (x) => `M${x} 0V${MAP.height}`)

/** `isEmpty`: the service has answered, and named nobody. */
export function SeaChart({ islands, isEmpty }: { islands: readonly Island[]; isEmpty: boolean }) {
  // Never above 1, so a wide window doesn't enlarge the map. At 0.8 a map 400 wide would show as
  // 320, and `shrunk` takes back 40 on either side.
  const scale = Math.min(1, (useResponsiveWidth() - MARGINS) / MAP.width)
  // Three islands get the `zIndex` 3, 2 and 1, and the captain 4. An island's key is its place, so
  // two islands must not share the same `left` and `top`.
  return (
    <FixedTextSize>
      <View style={[styles.map, scale < 1 && shrunk(scale)]}>
        <Svg aria-hidden width={MAP.width} height={MAP.height} style={StyleSheet.absoluteFill}>
          <Path d={GRID} stroke={MARITIME.hairline} strokeWidth={0.5} />
          {RINGS.map(({ radius, turn }) => (
            <Circle
              key={radius}
              cx={MAP.x}
              cy={MAP.y}
              r={radius}
              fill="none"
              stroke={MARITIME.frame}
              strokeDasharray={turn ? "5 5" : undefined}
            />
          ))}
        </Svg>
        <Text aria-hidden variant="meta" bold centered style={styles.north}>
          N
        </Text>
        {/* Where islands overlap the better suggestion lies on top; it is also read out first. */}
        {islands.map((island, index) => (
          <IslandNode key={`${island.left} ${island.top}`} island={island} zIndex={islands.length - index} />
        ))}
        <View style={[styles.captain, { zIndex: islands.length + 1 }]}>
          <View style={styles.disc}>
            <Image aria-hidden source={CAPTAIN} style={styles.picture} />
          </View>
          <Text variant="caption" bold style={styles.you}>
            你 · 船长
          </Text>
        </View>
        {isEmpty && (
          <View style={styles.empty}>
            <Text variant="heading">尚未发现岛屿</Text>
            <Text variant="caption" tone="dim">
              海图还空着 · 让船长替你打捞清北同路人
            </Text>
          </View>
        )}
      </View>
    </FixedTextSize>
  )
}

/** The whole map in a narrow window. A transform leaves its room as it was, which the margins take back. */
const shrunk = (scale: number): ViewStyle => ({
  transform: [{ scale }],
  marginHorizontal: (MAP.width * (scale - 1)) / 2,
  marginVertical: (MAP.height * (scale - 1)) / 2,
})

/**
 * The captain's box is 82 wide and starts 41 left of `MAP.x`, which centres it on the rings. Its
 * disc, 73 high, has its middle 13.5 above `MAP.y`, leaving room for the label below. As it lies
 * over the islands, it lets touches through to any beneath it. The radius of 37 is just over half
 * of 73, which makes the disc round.
 */
const styles = StyleSheet.create({
  map: {
    alignSelf: "center",
    width: MAP.width,
    height: MAP.height,
    backgroundColor: FACE,
    boxShadow: `0 0 0 1.5px ${MARITIME.nearBlack}, 2px 4px 0 1.5px ${MARITIME.nearBlack}`,
  },
  north: { marginTop: 12 },
  captain: {
    position: "absolute",
    left: MAP.x - 41,
    top: MAP.y - 50,
    width: 82,
    alignItems: "center",
    gap: 4,
    pointerEvents: "none",
  },
  disc: {
    width: 73,
    height: 73,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderColor: MARITIME.nearBlack,
    borderRadius: 37,
    backgroundColor: MARITIME.surface,
    boxShadow: `2px 2.5px 0 ${MARITIME.nearBlack}`,
  },
  picture: { width: 58, height: 58 },
  you: { paddingHorizontal: 6, borderRadius: 3, backgroundColor: goldA(0.18) },
  empty: { position: "absolute", top: 262, left: 0, right: 0, alignItems: "center", gap: 2 },
})
