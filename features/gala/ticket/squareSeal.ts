import type { GroupStep, Point, Shape, Steps } from "@/features/posters/scene"

const RED = "#a8342c"
const DARK_RED = "#8f2620"
const CREAM = "#fdf6e8"

type Seal = { x: number; y: number; size: number; text: string; alpha?: number; rotate?: number }

/** Numbers from 0 to 1 by a linear congruential generator: one text always gives one seal. */
function drawsFor(characters: readonly string[]): () => number {
  let state = characters.reduce((hash, character) => (hash * 31 + character.charCodeAt(0)) >>> 0, 0) || 7
  return () => {
    state = (state * 1_664_525 + 1_013_904_223) >>> 0
    return state / 2 ** 32
  }
}

const repeated = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index))

/** A hand-cut seal of four characters, with a rough edge, uneven ink and wear. Any other text gives none. */
export function squareSeal({ x, y, size, text, alpha = 0.9, rotate = -4 }: Seal): GroupStep | undefined {
  const characters = [...text]
  if (characters.length !== 4) return undefined
  const draw = drawsFor(characters)
  const half = size / 2
  /** On the top, right, bottom or left side: `along` counts rightwards or downwards, `depth` inwards. */
  const onSide = (side: number, along: number, depth: number): Point => {
    const inset = side === 0 || side === 3 ? depth - half : half - depth
    return side % 2 === 0 ? [along * size - half, inset] : [inset, along * size - half]
  }

  const edge = repeated(44, (index) => {
    const [side, share] = [Math.floor(index / 11), (index % 11) / 11]
    return onSide(side, side < 2 ? share : 1 - share, (draw() - 0.5) * 2 * size * 0.035)
  })
  const outline: Shape = { kind: "path", d: `M${edge.join("L")}Z` }
  const blotches = repeated(7, () => ({
    kind: "ellipse" as const,
    opacity: 0.1 + draw() * 0.14,
    fill: draw() > 0.5 ? DARK_RED : RED,
    rx: size * (0.14 + draw() * 0.3),
    cx: draw() * size - half,
    cy: draw() * size - half,
  }))
  const wear = repeated(26, (index) => {
    const opacity = 0.18 + draw() * 0.3
    const [cx, cy] = onSide(index % 4, draw(), size * draw() * 0.1)
    return { kind: "ellipse" as const, opacity, cx, cy, rx: size * (0.012 + draw() * 0.026) }
  })
  return {
    kind: "group",
    origin: [x + half, y + half],
    turn: rotate,
    erase: wear,
    steps: [
      { ...outline, fill: RED, opacity: alpha },
      { kind: "group", clip: outline, steps: blotches },
      ...carving(characters, size),
    ],
  }
}

/** The frame and the characters, which a seal reads down the right column and then down the left. */
function carving(characters: readonly string[], size: number): Steps {
  const cell = size * 0.4
  const type = cell * 0.68
  return [
    {
      kind: "rect",
      x: -cell,
      y: -cell,
      width: 2 * cell,
      height: 2 * cell,
      stroke: CREAM,
      strokeWidth: Math.max(1, size * 0.032),
    },
    {
      kind: "path",
      d: `M0 ${-cell}V${cell}M${-cell} 0H${cell}`,
      stroke: CREAM,
      strokeWidth: Math.max(0.7, size * 0.02),
    },
    ...characters.map((text, index) => ({
      kind: "text" as const,
      text,
      x: (index < 2 ? 0.5 : -0.5) * cell,
      y: ((index % 2) - 0.5) * cell + type * 0.04,
      size: type,
      weight: 900,
      color: CREAM,
      anchor: "middle" as const,
      baseline: "middle" as const,
    })),
  ]
}
