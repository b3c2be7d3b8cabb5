import type { ShoutRow } from "../shoutBody"

/** The sheet of paper in the poster's picture, on which the shout stands. */
export const SHOUT_PANEL = { x: 62, y: 304, width: 220, height: 112 }

export const SHOUT_POSTER_INK = {
  light: "#fff8eb",
  body: "#2a1d10",
  label: "#9b1e26",
  trust: "#f0c96f",
  serial: "#c9b07a",
  diamond: "rgba(138,106,31,0.9)",
  qr: "#221a12",
} as const

export const rowPrefix = ({ label }: ShoutRow): string => (label ? `${label}：` : "")
