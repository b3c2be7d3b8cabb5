/*
 * Holds the pan, zoom and drag state and stacks everything that depends on it. Star ids go into
 * the orbit, the view hook returns nodes with their dragged places, and these are joined with the
 * stars again for both the drawing and the press targets. The field and the children arrive as
 * finished elements, which React can skip while the parent has not rendered again. Controls and
 * children lie outside the transformed group and so keep their size.
 */
import type { ReactNode } from "react"
import { Image, StyleSheet, View, type ViewStyle } from "react-native"
import Svg, { G } from "react-native-svg"
import { LINE, PAPER } from "../../../look/palette"
import { GALA_RELATIONSHIP_VIEW, galaRelationshipChainOrbit } from "../geometry/orbits"
import { ChainDrawing } from "./ChainDrawing"
import type { ChainStar } from "./chainStar"
import { GraphControls } from "./GraphControls"
import { SelectedHint } from "./GraphNotes"
import { SelfMark } from "./StarField"
import { StarTargets } from "./StarTargets"
import { useGraphView } from "./useGraphView"

const { width: WIDTH, height: HEIGHT } = GALA_RELATIONSHIP_VIEW
/** On a narrower canvas hint and buttons would cover stars, and stand below the drawing instead. */
const ROOMY_FROM = 520

type GraphCanvasProps = {
  label: string
  /** The drawing behind the lines. */
  field: ReactNode
  /** By ticket id. */
  stars: ReadonlyMap<string, ChainStar>
  selectedName: string
  onPressStar: (star: ChainStar) => void
  /** What stands in the canvas's corners. */
  children: ReactNode
}

/** The part of the graph that a gesture moves. It alone is drawn anew on the gesture's frames. */
export function GraphCanvas({ label, field, stars, selectedName, onPressStar, children }: GraphCanvasProps) {
  // The map's order of insertion is the order in which the ids are given to the orbit.
  const orbit = galaRelationshipChainOrbit([...stars.keys()])
  // The hook knows ids only, so a tap is turned back into its star here. Presses on the buttons
  // reach the same handler directly.
  const { surface, onLayout, width, viewport, nodes, zoom, reset } = useGraphView(orbit, (id) => {
    const star = stars.get(id)
    if (star) onPressStar(star)
  })
  // The star object is passed on unchanged beside its new place; copying it here would defeat the
  // memoized links, names and buttons on every gesture frame. A node without a star is dropped.
  const placed = nodes.flatMap(({ id, x, y }) => {
    const star = stars.get(id)
    return star ? { star, x, y } : []
  })
  // Until the first layout is measured, the hook reports the view's own width.
  const isRoomy = width >= ROOMY_FROM
  // In the group's transform the scale applies first and the translation second: with scale 2 and
  // x 10, a star at 100 appears at 210. The targets lie outside the group and are given the
  // viewport to follow it.
  return (
    <View style={styles.column}>
      <View
        testID="gala-relationship-canvas"
        role="group"
        aria-label={label}
        style={[styles.canvas, !isRoomy && styles.withFoot]}
      >
        <Image aria-hidden source={require("@/assets/gala/relationship-field.webp")} style={styles.field} />
        <View ref={surface} onLayout={onLayout} style={styles.surface}>
          <Svg
            testID="gala-relationship-svg"
            aria-hidden
            viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
            style={styles.drawing}
          >
            <G transform={`translate(${viewport.x} ${viewport.y}) scale(${viewport.scale})`}>
              {field}
              <ChainDrawing stars={placed} />
              <SelfMark />
            </G>
          </Svg>
          <StarTargets stars={placed} viewport={viewport} width={width} onPress={onPressStar} />
        </View>
        <GraphControls scale={viewport.scale} onZoom={zoom} onReset={reset} />
        {children}
      </View>
      {!!selectedName && <SelectedHint name={selectedName} isInside={isRoomy} />}
    </View>
  )
}

/**
 * The surface has the view box's proportions, so shares of its width and height match view units.
 * Its `touchAction` keeps the browser from scrolling or zooming in place of the graph's gestures;
 * the cast is there for web-only values.
 */
const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 600, alignSelf: "center", gap: 6 },
  canvas: {
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 10,
    backgroundColor: PAPER,
    overflow: "hidden",
    userSelect: "none",
  },
  withFoot: { paddingBottom: 32 },
  field: { position: "absolute", width: "100%", height: "100%", opacity: 0.62 },
  surface: {
    aspectRatio: WIDTH / HEIGHT,
    overflow: "hidden",
    touchAction: "none",
    cursor: "grab",
  } as object as ViewStyle,
  drawing: { position: "absolute", width: "100%", height: "100%", pointerEvents: "none" },
})
