// Draws the app's pictures and writes them where they ship:
//
//     npx tsx scripts/art/draw.ts                     all of them
//     npx tsx scripts/art/draw.ts wolf-coffee         those whose path holds the word
//     npx tsx scripts/art/draw.ts wolf --sheet a.png  nothing but a sheet with all of them, to look at
//
// `pictures/` has the pictures and their list, `motifs/` what they share, `pens.ts` colours and lines, `svg.ts` shapes.
// `posters/` has the tests' scenes; drawing one (`dim-social`) also renews its line in the posters' manifest.
// A clip is a drawing for each moment of a loop (`clip.ts`), and needs `ffmpeg`.
// A picture is a text of SVG, drawn 400 units wide unless its `view` says otherwise; only its `lettering` and `print` hold words.
import { mkdirSync, writeFileSync } from "node:fs"
import { dirname } from "node:path"
import { parseArgs } from "node:util"
import { renderClip } from "./clip"
import { CLIPS, PICTURES } from "./pictures"
import { contactSheet, render } from "./render"

const { positionals, values } = parseArgs({ allowPositionals: true, options: { sheet: { type: "string" } } })
const [word = ""] = positionals
const wanted = PICTURES.filter(({ file }) => file.includes(word))

const report = (path: string, file: Buffer) =>
  console.log(`${(file.length / 1024).toFixed(0).padStart(5)} KB  ${path}`)

async function draw() {
  if (values.sheet) return writeFileSync(values.sheet, await contactSheet(wanted))
  const drawn = await Promise.all(wanted.map(async (picture) => ({ picture, file: await render(picture) })))
  for (const { picture, file } of drawn) {
    mkdirSync(dirname(picture.file), { recursive: true })
    if (picture.store) picture.store(file)
    else writeFileSync(picture.file, file)
    report(picture.file, file)
  }
  for (const clip of CLIPS.filter(({ file }) => file.includes(word))) {
    const file = await renderClip(clip)
    writeFileSync(clip.file, file)
    report(clip.file, file)
  }
}

draw().catch((error) => {
  console.error(error)
  process.exitCode = 1
})
