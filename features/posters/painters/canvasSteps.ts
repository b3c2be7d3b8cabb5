/*
 * Paints a scene's steps on a canvas in order, so that later ones cover earlier ones. The context
 * is saved and restored around each step, which lets the single painters change alpha, clip and
 * transform without undoing it. Groups and QR codes call back into `paintSteps`. Pictures must be
 * loaded beforehand, under the keys of `pictureKeyOf`.
 */
import { type GroupStep, type PictureStep, type ShapeStep, type Steps, stepsIn } from "../scene"
import { canvasPaintOf, paintText } from "./canvasText"
import { outlineOf } from "./geometry"
import { pictureKeyOf } from "./pictures"
import { qrShapesOf } from "./qrCode"

export type LoadedPictures = ReadonlyMap<string, HTMLImageElement>

export function createCanvas({ width, height }: { width: number; height: number }): CanvasRenderingContext2D {
  const context = Object.assign(document.createElement("canvas"), { width, height }).getContext("2d")
  if (!context) throw new Error("Canvas 2D context is unavailable")
  context.imageSmoothingQuality = "high"
  return context
}

export function paintSteps(context: CanvasRenderingContext2D, steps: Steps, pictures: LoadedPictures): void {
  for (const step of stepsIn(steps)) {
    context.save()
    if (step.kind === "text") paintText(context, step)
    else if (step.kind === "picture") paintPicture(context, step, pictures)
    else if (step.kind === "qr") paintSteps(context, qrShapesOf(step), pictures)
    else if (step.kind === "group") paintGroup(context, step, pictures)
    else paintShape(context, step)
    context.restore()
  }
}

function paintShape(context: CanvasRenderingContext2D, shape: ShapeStep): void {
  const outline = new Path2D(outlineOf(shape))
  context.globalAlpha = shape.opacity ?? 1
  if (shape.fill) {
    context.fillStyle = canvasPaintOf(context, shape.fill)
    context.fill(outline)
  }
  if (shape.stroke) {
    context.strokeStyle = canvasPaintOf(context, shape.stroke)
    context.lineWidth = shape.strokeWidth ?? 1
    context.lineCap = shape.rounded ? "round" : "butt"
    context.lineJoin = shape.rounded ? "round" : "miter"
    context.stroke(outline)
  }
}

function paintPicture(
  context: CanvasRenderingContext2D,
  picture: PictureStep,
  pictures: LoadedPictures,
): void {
  const { source, x, y, width, height, fit = "cover" } = picture
  const image = pictures.get(pictureKeyOf(source))
  // A picture that isn't in the map leaves its place empty.
  if (!image) return
  // A 200×100 image in a 100×100 box has the ratios 0.5 and 1. Cover takes 1 and starts 50 left of
  // the box, with the clip cutting both sides; contain takes 0.5 and leaves 25 free above and
  // below.
  const scale = (fit === "cover" ? Math.max : Math.min)(width / image.width, height / image.height)
  const drawn = fit === "stretch" ? picture : { width: image.width * scale, height: image.height * scale }
  context.clip(new Path2D(outlineOf({ kind: "rect", x, y, width, height })))
  context.drawImage(
    image,
    x + (width - drawn.width) / 2,
    y + (height - drawn.height) / 2,
    drawn.width,
    drawn.height,
  )
}

function paintGroup(context: CanvasRenderingContext2D, group: GroupStep, pictures: LoadedPictures): void {
  const { origin = [0, 0], turn = 0, scale = 1, opacity = 1, clip, erase, steps } = group
  // The same order as in VectorGroup's transform; another order would put the group elsewhere.
  context.translate(...origin)
  context.rotate((turn * Math.PI) / 180)
  context.scale(scale, scale)
  if (clip) context.clip(new Path2D(outlineOf(clip)))
  // Shapes and text set `globalAlpha` outright instead of multiplying it, so a faded group can't
  // hand its opacity down and needs the layer below.
  if (opacity === 1 && !erase) {
    paintSteps(context, steps, pictures)
    return
  }

  // On a layer of its own the group fades as a whole, and its holes spare what lies below.
  const layer = createCanvas(context.canvas)
  // The layer is as large as the canvas and takes over its transform, so each pixel lies where it
  // would have lain there. The clip stays behind on `context` and acts when the layer is drawn
  // back.
  layer.setTransform(context.getTransform())
  paintSteps(layer, steps, pictures)
  // From here on a shape removes what it covers; its fill counts only by being opaque.
  layer.globalCompositeOperation = "destination-out"
  for (const hole of erase ?? []) paintShape(layer, { ...hole, fill: "#000" })
  // The layer is already in canvas pixels, and the group's transform would otherwise apply twice.
  context.resetTransform()
  context.globalAlpha = opacity
  context.drawImage(layer.canvas, 0, 0)
}
