import { spawnSync } from "node:child_process"
import { mkdtempSync, readFileSync, rmSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import sharp from "sharp"
import { type Picture, svgOf } from "./render"
import { type Drawing, times } from "./svg"

const FRAMES_A_SECOND = 24

/** A silent loop. Its file ends in .mp4, which has no transparency and needs an even width and height. */
export type Clip = Omit<Picture, "drawing" | "colours" | "store"> & {
  ground: string
  seconds: number
  /** The drawing at a moment from 0 to 1; at 1 it is the same as at 0. */
  frame: (moment: number) => Drawing
}

/** Goes from 0 to 1, to -1 and back, so many times in a loop. */
export const swing = (moment: number, count = 1) => Math.sin(moment * count * 2 * Math.PI)

/** H.264 as every phone and browser plays it. Without the named colour space, each would guess its own. */
const ENCODING = `-vf scale=out_color_matrix=bt709,format=yuv420p -colorspace bt709 -color_primaries bt709
  -color_trc iec61966-2-1 -c:v libx264 -preset veryslow -tune animation -crf 26 -movflags +faststart -bitexact`

/** The finished file. Needs `ffmpeg` on the path. */
export async function renderClip({ seconds, frame, ...look }: Clip): Promise<Buffer> {
  const folder = mkdtempSync(join(tmpdir(), "clip-"))
  const count = Math.round(seconds * FRAMES_A_SECOND)
  try {
    await Promise.all(
      times(count, (index) =>
        sharp(Buffer.from(svgOf({ ...look, drawing: frame(index / count) }))).toFile(
          join(folder, `${index}.png`),
        ),
      ),
    )
    const command = `-v error -framerate ${FRAMES_A_SECOND} -i %d.png ${ENCODING} clip.mp4`
    const { status } = spawnSync("ffmpeg", command.split(/\s+/), { cwd: folder, stdio: "inherit" })
    if (status !== 0) throw new Error(`ffmpeg is missing, or could not encode ${look.file}`)
    return readFileSync(join(folder, "clip.mp4"))
  } finally {
    rmSync(folder, { recursive: true })
  }
}
