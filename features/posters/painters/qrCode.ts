import { encode } from "uqr"
import type { QrStep, Steps } from "../scene"

type QrMatrix = readonly (readonly boolean[])[]

/** A wall of posters asks for the same link again and again. */
let latest: { link: string; matrix: QrMatrix | undefined } | undefined

/** Dark modules by row; undefined for a link that no QR code holds. */
export function qrMatrixOf(link: string): QrMatrix | undefined {
  if (latest?.link !== link) latest = { link, matrix: encoded(link) }
  return latest.matrix
}

function encoded(link: string): QrMatrix | undefined {
  try {
    // The fewest modules, and so the largest: some posters give their code only 64 pixels.
    return link ? encode(link, { ecc: "L", boostEcc: true, border: 0 }).data : undefined
  } catch {
    return undefined
  }
}

/** The code as plain shapes. Its modules are one path, so that no seams show between them. */
export function qrShapesOf({
  link,
  x,
  y,
  size,
  dark = "#0a0a0a",
  light = "#ffffff",
  quietZone = 0,
  pixel,
}: QrStep): Steps {
  const matrix = qrMatrixOf(link)
  if (!matrix) return []
  const bars = matrix.flatMap((row, top) =>
    [...row.map(Number).join("").matchAll(/1+/g)].map(
      ({ 0: { length }, index }) => `M${quietZone + index} ${quietZone + top}h${length}v1h${-length}z`,
    ),
  )
  const modules = matrix.length + 2 * quietZone
  const snapped = (length: number) => (pixel ? Math.floor(length / pixel) * pixel : length)
  const scale = snapped(size / modules)
  const margin = pixel ? snapped((size - scale * modules) / 2) : 0
  return [
    { kind: "rect", x, y, width: size, height: size, fill: light },
    {
      kind: "group",
      origin: [x + margin, y + margin],
      scale,
      steps: [{ kind: "path", d: bars.join(""), fill: dark }],
    },
  ]
}
