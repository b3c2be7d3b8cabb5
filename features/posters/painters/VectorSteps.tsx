/*
 * Draws a scene's steps as react-native-svg elements. Each step goes by its kind to a component of
 * its own; groups and QR codes come back to VectorSteps with further steps, so groups can nest.
 * The id grows by an index at each level, which keeps the names of gradients, clips and masks
 * apart.
 */
import { ClipPath, Defs, G, Image, Mask, Path, Rect } from "react-native-svg"
import { type GroupStep, type PictureStep, type ShapeStep, type Step, type Steps, stepsIn } from "../scene"
import { outlineOf } from "./geometry"
import { imageSourceOf } from "./pictures"
import { qrShapesOf } from "./qrCode"
import { paintValue, VectorPaint } from "./VectorPaint"
import { VectorText } from "./VectorText"

/** `id` begins the names of gradients, clips and masks, which all drawings of a page share. */
export function VectorSteps({ steps, id }: { steps: Steps; id: string }) {
  // With the id "p" the second step is "p-1", and if that is a group, its first step is "p-1-0".
  return stepsIn(steps).map((step, index) => <VectorStep key={index} step={step} id={`${id}-${index}`} />)
}

function VectorStep({ step, id }: { step: Step; id: string }) {
  switch (step.kind) {
    case "text":
      return <VectorText line={step} id={id} />
    case "picture":
      return <VectorPicture picture={step} />
    case "qr":
      return <VectorSteps steps={qrShapesOf(step)} id={id} />
    case "group":
      return <VectorGroup group={step} id={id} />
    default:
      return <VectorShape shape={step} id={id} />
  }
}

/**
 * A gradient is defined under the same id that `paintValue` refers to, so the two suffixes must
 * stay in step. For a plain colour VectorPaint draws nothing.
 */
function VectorShape({ shape, id }: { shape: ShapeStep; id: string }) {
  return (
    <>
      <VectorPaint paint={shape.fill} id={`${id}-fill`} />
      <VectorPaint paint={shape.stroke} id={`${id}-stroke`} />
      <Path
        d={outlineOf(shape)}
        fill={paintValue(shape.fill, `${id}-fill`)}
        stroke={paintValue(shape.stroke, `${id}-stroke`)}
        strokeWidth={shape.strokeWidth ?? 1}
        strokeLinecap={shape.rounded ? "round" : "butt"}
        strokeLinejoin={shape.rounded ? "round" : "miter"}
        opacity={shape.opacity}
      />
    </>
  )
}

/**
 * "slice" fills the box and cuts off what hangs over, "meet" shows the whole picture inside the
 * box, and "none" distorts it to fit. The canvas painter works out the same three cases by hand.
 */
const ASPECTS = { cover: "xMidYMid slice", contain: "xMidYMid meet", stretch: "none" }

function VectorPicture({
  picture: { source, x, y, width, height, fit = "cover" },
}: {
  picture: PictureStep
}) {
  return (
    <Image href={imageSourceOf(source)} {...{ x, y, width, height }} preserveAspectRatio={ASPECTS[fit]} />
  )
}

/** Wider than any poster, wherever a group's origin lies. */
const EVERYWHERE = { x: -2000, y: -2000, width: 4000, height: 4000 }

/**
 * The transform acts from right to left: with scale 2, turn 90 and origin (100, 50), the point
 * (10, 0) becomes (20, 0), then (0, 20), then (100, 70). The clip and the holes are given in the
 * group's own coordinates, before this transform. In the mask white keeps and black removes, so
 * what lies below the group shows through its holes.
 */
function VectorGroup({ group, id }: { group: GroupStep; id: string }) {
  const { origin: [x, y] = [0, 0], turn = 0, scale = 1, opacity, clip, erase, steps } = group
  return (
    <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${scale})`} opacity={opacity}>
      {(clip || erase) && (
        <Defs>
          {clip && (
            <ClipPath id={`${id}-clip`}>
              <Path d={outlineOf(clip)} />
            </ClipPath>
          )}
          {erase && (
            <Mask id={`${id}-mask`} maskUnits="userSpaceOnUse" {...EVERYWHERE}>
              <Rect {...EVERYWHERE} fill="#fff" />
              <VectorSteps steps={erase.map((hole) => ({ ...hole, fill: "#000" }))} id={`${id}-hole`} />
            </Mask>
          )}
        </Defs>
      )}
      <G clipPath={clip && `url(#${id}-clip)`} mask={erase && `url(#${id}-mask)`}>
        <VectorSteps steps={steps} id={id} />
      </G>
    </G>
  )
}
