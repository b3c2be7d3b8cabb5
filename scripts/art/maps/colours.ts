import { INK, type Pens } from "../pens"

export const MAP_PENS: Pens = { ink: 0.95, thin: 0.7, fine: 0.45 }

/** Softer than the posters' colours, so that pins and labels stand out on any part of a map. */
export const TINT = {
  paper: "#f6eedd",
  town: "#ebe0c8",
  grass: "#dde2b4",
  park: "#c3d3a0",
  lawn: "#b1cb8b",
  turf: "#8fb77c",
  leaf: "#9dba7c",
  leafDeep: "#749a6c",
  ginkgo: "#ebc766",
  blossom: "#f0bfc0",
  water: "#9fcbd3",
  shallows: "#c6e2e0",
  ripple: "#5f98ab",
  road: "#fdf8ea",
  kerb: "#b8a27a",
  sand: "#f3e6c3",
  stone: "#e6dfd0",
  plaster: "#fbf3df",
  brick: "#cf8465",
  clay: "#dc9070",
  tile: "#8b9296",
  slate: "#6f93a8",
  copper: "#7fb0a0",
  glass: "#b7d3dc",
  window: "#566f80",
  lacquer: "#b5443a",
  awning: INK.ochre,
  shadow: "rgba(74,72,36,0.17)",
} as const
