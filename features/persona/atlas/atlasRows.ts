/*
 * Turns the member's results into the flat list of rows that makes up the wall. atlasCards gives
 * each test a state, and a result where one is found. atlasRows takes those cards, filters them by
 * mode, groups them by cluster, cuts each group into rows and appends the captains. The functions
 * keep no state and change none of their input.
 */
import { TESTS } from "../personaTests"
import { ownResultOf } from "../result/ownResult"
import type { PersonaResult, PersonaTest } from "../scoring/persona"
import type { OwnPersonas } from "../useOwnPersonas"
import {
  ATLAS_CLUSTERS,
  ATLAS_MODES,
  type AtlasMode,
  CAPTAIN_FEATURES,
  type CaptainFeature,
} from "./atlasTables"

/**
 * Testing `state` or `result` narrows the union: a result is present exactly when the card is
 * collected.
 */
export type AtlasCard = { test: PersonaTest } & (
  | { state: "collected"; result: PersonaResult }
  | { state: "recover" | "pending"; result?: undefined }
)

export type ResultCell = { card: AtlasCard; motif: string; tint: string }
export type CaptainCell = { card: AtlasCard; feature: CaptainFeature }

export type AtlasRow = { key: string } & (
  | { kind: "cluster"; name: string; tint: string; count: number }
  | { kind: "profiles"; cells: ResultCell[] }
  | { kind: "empty"; title: string }
  | { kind: "captain-heading" }
  | { kind: "captains"; cells: CaptainCell[] }
)

/** One card for each test, in the tests' order. */
export const atlasCards = (own: Pick<OwnPersonas, "doneIds" | "stored" | "remoteKeys">): AtlasCard[] =>
  TESTS.map((test) => {
    // The list of finished tests decides first: a result that is on hand for a test not listed
    // there is ignored.
    if (!own.doneIds.includes(test.id)) return { test, state: "pending" }
    const result = ownResultOf(test.id, own)
    return result ? { test, state: "collected", result } : { test, state: "recover" }
  })

export const cardsInMode = (cards: readonly AtlasCard[], mode: AtlasMode): AtlasCard[] =>
  cards.filter(({ state }) => mode === "all" || mode === state)

/**
 * Returns a list of no or one card, so that flatMap simply skips an id that was filtered out or
 * has no test.
 */
const cardOf = (cards: readonly AtlasCard[], testId: string) => cards.filter(({ test }) => test.id === testId)

/**
 * With 8 cells and 3 columns the rows start at 0, 3 and 6, and the last holds two cells. `columns`
 * must be at least 1: with 0 the remainder is NaN and no row comes out.
 */
function inRows<Cell>(cells: readonly Cell[], columns: number): { first: number; cells: Cell[] }[] {
  const firsts = cells.map((_, index) => index).filter((index) => index % columns === 0)
  return firsts.map((first) => ({ first, cells: cells.slice(first, first + columns) }))
}

/** The wall from top to bottom. The mode doesn't filter the captains. */
export function atlasRows(cards: readonly AtlasCard[], mode: AtlasMode, columns: number): AtlasRow[] {
  const shown = cardsInMode(cards, mode)
  const rows: AtlasRow[] = []
  for (const { name, tint, motifs } of ATLAS_CLUSTERS) {
    const all = Object.entries(motifs).flatMap(([id, motif]) =>
      cardOf(shown, id).map((card) => ({ card, motif, tint })),
    )
    // The count is of the cards shown in this mode, not of all tests in the cluster.
    if (all.length > 0) rows.push({ kind: "cluster", key: `cluster:${name}`, name, tint, count: all.length })
    for (const { first, cells } of inRows(all, columns)) {
      rows.push({ kind: "profiles", key: `profiles:${name}:${first}`, cells })
    }
  }
  if (shown.length === 0)
    rows.push({ kind: "empty", key: `empty:${mode}`, title: ATLAS_MODES[mode].whenEmpty })

  rows.push({ kind: "captain-heading", key: "captain-heading" })
  // Captains are looked up in `cards`, not in `shown`, which is what keeps them on the wall in
  // every mode.
  const captains = CAPTAIN_FEATURES.flatMap((feature) =>
    cardOf(cards, feature.dim).map((card) => ({ card, feature })),
  )
  for (const { first, cells } of inRows(captains, columns)) {
    rows.push({ kind: "captains", key: `captains:${first}`, cells })
  }
  return rows
}
