import sharp from "sharp"
import { FIGURE, type Pens, penStyles } from "./pens"
import { type Drawing, el } from "./svg"

/** In pixels, from its top left corner. */
export type PrintedLine = {
  text: string
  left: number
  top: number
  size: number
  colour: string
  heavy?: boolean
}

export type Picture = {
  /** From the root of the repository; ends in .png, .jpg or .webp. */
  file: string
  /** In pixels. */
  width: number
  /** The part of the drawing to show, in its own measure: left, top, width and height. */
  view?: readonly [number, number, number, number]
  pens?: Pens
  /** Without one, the picture is transparent where nothing is drawn. */
  ground?: string
  /** How many colours a PNG may keep. */
  colours?: number
  drawing: Drawing
  /** Pango markup, brushed over the middle as large as the box of pixels allows: for a title that is itself a picture. */
  lettering?: { text: string; width: number; height: number }
  /** Lines of type, for a picture that is itself a printed page. */
  print?: readonly PrintedLine[]
  /** Takes the finished picture when it does not ship as `file`. */
  store?: (picture: Buffer) => void
}

export function svgOf({ width, view = [0, 0, 400, 400], pens = FIGURE, ground, drawing }: Picture): string {
  const [x, y, across, down] = view
  const size = { width, height: Math.round((width * down) / across) }
  return el(
    "svg",
    { xmlns: "http://www.w3.org/2000/svg", viewBox: view.join(" "), ...size },
    penStyles(pens),
    ground ? el("rect", { x, y, width: across, height: down, fill: ground }) : "",
    drawing,
  )
}

const BRUSH = {
  font: "Ma Shan Zheng",
  fontfile: "assets/fonts/MaShanZheng-400.ttf",
  wrap: "none",
  rgba: true,
} as const

function typeset({ text, left, top, size, colour, heavy }: PrintedLine) {
  const [style, weight] = heavy ? ["Black", 900] : ["SemiBold", 600]
  const face = { font: `Noto Serif SC ${style}, ${size}`, fontfile: `assets/fonts/NotoSerifSC-${weight}.ttf` }
  return {
    input: { text: { ...face, text: `<span color="${colour}">${text}</span>`, rgba: true } },
    left,
    top,
  }
}

/** The finished file: flat colours need no more than a few, and no dither between them. */
export function render(picture: Picture): Promise<Buffer> {
  const image = sharp(Buffer.from(svgOf(picture)))
  if (picture.lettering) image.composite([{ input: { text: { ...BRUSH, ...picture.lettering } } }])
  if (picture.print) image.composite(picture.print.map(typeset))
  if (picture.file.endsWith(".webp")) return image.webp({ quality: 82, effort: 6 }).toBuffer()
  if (picture.file.endsWith(".jpg")) return image.jpeg({ quality: 68, mozjpeg: true }).toBuffer()
  return image.png({ palette: true, colours: picture.colours ?? 64, dither: 0, effort: 10 }).toBuffer()
}

/** All pictures side by side, each large and at the size of a thumb: the quickest way to judge them. */
export async function contactSheet(pictures: readonly Picture[]): Promise<Buffer> {
  const columns = Math.min(pictures.length, 4)
  const size = Math.floor(1600 / columns)
  const box = { width: size - 16, height: size - 80, fit: "inside" } as const
  const tiles = await Promise.all(
    pictures.map(async (picture, index) => {
      const [left, top] = [(index % columns) * size + 8, Math.floor(index / columns) * size + 8]
      const file = await render(picture)
      return [
        { input: await sharp(file).resize(box).png().toBuffer(), left, top },
        {
          input: await sharp(file).resize(56, 56, { fit: "cover" }).png().toBuffer(),
          left,
          top: top + size - 72,
        },
      ]
    }),
  )
  const height = Math.ceil(pictures.length / columns) * size
  const paper = { width: 1600, height, channels: 3, background: "#b8b2a6" } as const
  return sharp({ create: paper }).composite(tiles.flat()).png().toBuffer()
}
