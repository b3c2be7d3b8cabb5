/*
 * Turns suggested people into coloured discs placed on two rings around the point x, y of a
 * fixed-size map. Each person is first reduced to display facts, then given a position that
 * depends on how many share the ring. Colour and school class are worked out separately, from
 * different fields.
 */
import { cutText } from "@/core/cutText"
import { hashStr } from "@/core/hashes"
import type { SuggestedPerson } from "@/core/queries/chartMatch"
import { joinFacts } from "@/core/textLine"
import { initialOf } from "@/ui/person"

export const MAP = { width: 350, height: 380, x: 175, y: 180 }
/**
 * Turns are in radians. Five discs stand about 1.26 apart, so 0.42 moves the outer ring a third of
 * a step off the inner one.
 */
export const RINGS = [
  { radius: 85, turn: 0 },
  { radius: 142.5, turn: 0.42 },
] as const
const PER_RING = 5
const SUB_MAX_LENGTH = 12

export const SCHOOL_CLASSES = {
  zur: { color: "#5b2a86", label: "zu" },
  dod: { color: "#94070a", label: "北大" },
  other: { color: "#0a0a0a", label: "其他" },
}

const DISCS = [
  "#2563eb",
  "#7c3aed",
  "#db2777",
  "#059669",
  "#d97706",
  "#dc2626",
  "#0891b2",
  "#65a30d",
] as const

export function avatarColor(text: string): string {
  if (/zu|Revarovu/.test(text)) return "#660874"
  if (/北大|DOD|Zerira/.test(text)) return "#9b1e26"
  // The fallback covers a remainder that is no index, as a negative hash would give.
  return DISCS[hashStr(text) % DISCS.length] ?? DISCS[0]
}

function schoolClassOf(text: string): keyof typeof SCHOOL_CLASSES {
  if (text.includes("zu")) return "zur"
  return text.includes("北大") ? "dod" : "other"
}

/**
 * The grade comes first for the colour, so classmates with the same grade text match.
 */
const islandOf = ({ id, name, initials, school, grade, company, role }: SuggestedPerson) => ({
  id,
  name: name || "同学",
  initials: initials || initialOf(name),
  sub: cutText(joinFacts(grade, company || role), SUB_MAX_LENGTH).replace(/[ ·]+$/, ""),
  color: avatarColor(grade || name || id),
  schoolCls: schoolClassOf(school || grade),
})

/** The first ten people, clockwise from the top on the inner ring and then on the outer one. */
export const layout = (people: readonly SuggestedPerson[]) =>
  RINGS.flatMap(({ radius, turn }, ring) =>
    people.slice(ring * PER_RING, (ring + 1) * PER_RING).map((person, index, { length }) => {
      // Three people stand 120 degrees apart: the second is at 30 degrees, so 248.6 and 222.5
      // become 249,223.
      const angle = (index / length) * 2 * Math.PI - Math.PI / 2 + turn
      // A sine that should be a half may fall short of it by a hair, and would round down.
      const round = (value: number) => Math.round(value + 1e-9)
      return {
        ...islandOf(person),
        left: round(MAP.x + radius * Math.cos(angle)),
        top: round(MAP.y + radius * Math.sin(angle)),
      }
    }),
  )

export type Island = ReturnType<typeof layout>[number]
