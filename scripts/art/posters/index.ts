/*
 * Lists the pictures to render, as plain records that pair a drawing with its size, pens and
 * output file. Drawings are built while the module loads, but publishing waits in a callback until
 * a rendered picture is handed over.
 */
import { captain } from "../motifs/captain"
import type { CaptainRole } from "../motifs/captainRoles"
import { POSTER } from "../pens"
import type { Picture } from "../render"
import type { Drawing } from "../svg"
import { CAPTAIN_SCENES } from "./captainScenes"
import { framed } from "./frame"
import { PUBLISHED, publishBackground, type Shelf } from "./publish"
import { TEST_SCENES } from "./scenes"

/** In pixels: the app writes the texts of these tests higher than those of the others. */
const LIFTS: Record<string, number> = { conflict: 16, friendship: 16 }

/**
 * An id without an entry in the lifts gives undefined, so the frame falls back to its default of
 * 0.
 */
function background(shelf: Shelf, id: string, layers: Drawing[]): Picture {
  const name = `${shelf === "captains" ? "captain" : "dim"}-${id}-template.png`
  return {
    file: `${PUBLISHED}/${name}`,
    width: 688,
    view: [0, 0, 688, 1096],
    pens: POSTER,
    colours: 128,
    drawing: framed(layers.join(""), LIFTS[id]),
    store: (picture) => publishBackground(shelf, id, name, picture),
  }
}

const tests = Object.entries(TEST_SCENES).flatMap(([id, scene]): Picture[] => {
  // The JPEG reuses this drawing at a smaller width. Clearing the store callback matters, because
  // the spread would otherwise carry it over and publish the copy too.
  const full = background("dimensions", id, scene())
  return [
    full,
    { ...full, file: `assets/result-templates/dim-${id}-template.jpg`, width: 430, store: undefined },
  ]
})

const captains = (Object.keys(CAPTAIN_SCENES) as CaptainRole[]).flatMap((role): Picture[] => [
  background("captains", role, CAPTAIN_SCENES[role]()),
  {
    file: `assets/captain-variants/captain-${role}.png`,
    width: 320,
    view: [-240, -455, 480, 480],
    pens: POSTER,
    drawing: captain(role, { at: [0, 0], left: { paw: [-136, -300] } }),
  },
])

export const POSTER_PICTURES = [...tests, ...captains]
