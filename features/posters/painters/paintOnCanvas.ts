import { type DrawScene, exportSizeOf, type PosterFont, type Scene, stepsOfKind } from "../scene"
import { createCanvas, type LoadedPictures, paintSteps } from "./canvasSteps"
import { cssFontOf, measureOnCanvas } from "./canvasText"
import { runsOf } from "./geometry"
import { pictureKeyOf, pictureNameOf, withStandIns } from "./pictures"

declare global {
  interface Window {
    /** From public/index.html. Answers once fonts.css has arrived or failed. */
    loadFontSheet(): Promise<unknown>
  }
}

export class MissingPictureError extends Error {
  readonly pictureName: string

  constructor(pictureName: string, address: string) {
    super(`Failed to load poster asset: ${address}`)
    this.pictureName = pictureName
  }
}

/**
 * Paints a scene in the browser and answers the PNG as a data address. The sketch is the same scene by estimated
 * widths: it names the pictures, which so load beside the fonts.
 */
export async function paintOnCanvas(draw: DrawScene, sketch: Scene): Promise<string> {
  const [scene, pictures] = await Promise.all([drawWithFonts(draw), loadPictures(sketch)])
  const size = exportSizeOf(scene)
  const context = createCanvas(size)
  context.scale(size.width / scene.width, size.height / scene.height)
  const steps = withStandIns(scene.steps, (key) => !pictures.has(key))
  paintSteps(context, steps, pictures)
  return encodePng(context.canvas)
}

/**
 * Our fonts load by character, and a canvas does not wait for them. So the scene is drawn again until it neither
 * measures nor shows a character that has not been asked for.
 */
async function drawWithFonts(draw: DrawScene): Promise<Scene> {
  // Until the sheet is there, the families' names stand for the system's fonts, which count as loaded.
  await window.loadFontSheet()
  const ruler = createCanvas({ width: 1, height: 1 })
  const asked = new Set<string>()
  for (;;) {
    const lacking = new Map<string, string>()
    const need = (text: string, font: PosterFont) => {
      const face = cssFontOf({ ...font, size: 10 })
      for (const character of text) {
        if (!asked.has(face + character)) lacking.set(face, (lacking.get(face) ?? "") + character)
        asked.add(face + character)
      }
    }
    const scene = draw({
      painter: "canvas",
      measure: (text, font) => {
        need(text, font)
        return measureOnCanvas(ruler, text, font)
      },
    })
    for (const run of stepsOfKind(scene.steps, "text").flatMap(runsOf)) need(run.text, run)
    if (lacking.size === 0) return scene
    await loadFonts(lacking)
  }
}

/** Never fails: a browser does not ask twice for a font file, so no retry would help. The system's face stands in. */
async function loadFonts(textsByFace: ReadonlyMap<string, string>): Promise<void> {
  await Promise.allSettled([...textsByFace].map(([face, text]) => document.fonts?.load(face, text)))
  // `load` gives up at the first face that fails, such as a stand-in that this system lacks, while ours still load.
  await document.fonts?.ready
}

async function loadPictures({ steps }: Scene): Promise<LoadedPictures> {
  const pictures = new Map<string, HTMLImageElement>()
  await Promise.all(
    stepsOfKind(steps, "picture").map(async (picture) => {
      const address = pictureKeyOf(picture.source)
      // A picture from another origin would otherwise forbid the export.
      const image = Object.assign(new Image(), { crossOrigin: "anonymous", src: address })
      try {
        await image.decode()
        pictures.set(address, image)
      } catch {
        if (!picture.otherwise) throw new MissingPictureError(pictureNameOf(picture), address)
      }
    }),
  )
  return pictures
}

/** By way of a blob, because `toDataURL` holds up the page while it compresses. */
const encodePng = (canvas: HTMLCanvasElement) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    canvas.toBlob((blob) =>
      blob ? reader.readAsDataURL(blob) : reject(new Error("The canvas gave no picture")),
    )
  })
