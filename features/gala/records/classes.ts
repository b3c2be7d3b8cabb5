import { ownValue } from "@/core/ownValue"

/** The seven classes in their fixed order, with the places that each has on the roster. */
export const GALA_CLASSES = [
  { label: "1班", key: "c1", color: "#0DA3B1", total: 6 },
  { label: "2班", key: "c2", color: "#1844A6", total: 22 },
  { label: "3班", key: "c3", color: "#32976C", total: 10 },
  { label: "4班", key: "c4", color: "#EF556D", total: 23 },
  { label: "5班", key: "c5", color: "#F97A16", total: 32 },
  { label: "G班", key: "cg", color: "#4E91F3", total: 55 },
  { label: "师兄师姐", key: "cs", color: "#7949AA", total: 28 },
] as const

export type GalaClass = (typeof GALA_CLASSES)[number]
export type GalaClassLabel = GalaClass["label"]
export type GalaClassKey = GalaClass["key"]

const tableOf = <Key extends string, Value>(entry: (galaClass: GalaClass) => [Key, Value]) =>
  Object.fromEntries(GALA_CLASSES.map(entry)) as Record<Key, Value>

export const CLASS_ORDER = GALA_CLASSES.map(({ label }) => label)
export const CLASS_KEY = tableOf(({ label, key }) => [label, key])
export const CLASS_COLOR = tableOf(({ key, color }) => [key, color])
/** @public No screen calls this yet. */
export const GALA_CLASS_ROSTER_TOTAL = tableOf(({ label, total }) => [label, total])
export const GALA_ROSTER_TOTAL = GALA_CLASSES.reduce((sum, { total }) => sum + total, 0)

/** Whoever has a class: by its label, or by its key in `color`. */
export type OfClass = { classLabel?: string; color?: string }

export const classKeyOf = ({ classLabel = "", color = "" }: OfClass): GalaClassKey | undefined =>
  ownValue(CLASS_KEY, classLabel) ?? GALA_CLASSES.find(({ key }) => key === color)?.key

/** Undefined outside the seven: dots and discs then take `GOLD`, card accents `ZUR_BLUE`. */
export function classColorOf(person: OfClass): string | undefined {
  const key = classKeyOf(person)
  return key && CLASS_COLOR[key]
}
