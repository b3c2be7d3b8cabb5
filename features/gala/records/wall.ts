import * as v from "valibot"
import {
  looseFlag,
  looseText,
  numberOrNull,
  optionalText,
  orNull,
  readableList,
} from "@/core/queries/recordFields"
import { galaCount } from "./fields"

export const GalaTicketSchema = v.object({
  id: v.string(),
  /** Absent until the person has joined the app, and for visitors. */
  userId: optionalText,
  name: looseText,
  classLabel: looseText,
  /** The class key. */
  color: looseText,
  serial: v.fallback(v.pipe(v.union([v.string(), v.number()]), v.transform(String)), ""),
  lit: looseFlag,
  /** The place in the order of checking in. */
  litSeq: numberOrNull,
  /** An ISO time or epoch milliseconds. */
  litAt: orNull(v.union([v.string(), v.number()])),
  /** A motto's key or its text. */
  motto: looseText,
  bio: looseText,
  archetype: looseText,
  persona: looseText,
  industry: looseText,
})

export const GalaWallSchema = v.object({
  live: v.optional(v.boolean(), false),
  /** The service's own; `galaPhaseMax` makes the page's of it. */
  phase: looseText,
  lit: galaCount,
  total: galaCount,
  tickets: v.pipe(v.unknown(), v.check(Array.isArray), readableList(GalaTicketSchema)),
  classes: readableList(v.object({ classLabel: v.string(), total: galaCount, lit: galaCount })),
  me: orNull(v.object({ ticket: v.object({ id: v.string() }) })),
})

/** One entry of the roster. */
export type GalaTicket = v.InferOutput<typeof GalaTicketSchema>
export type GalaWall = v.InferOutput<typeof GalaWallSchema>
export type GalaClassCount = GalaWall["classes"][number]

const PLACEHOLDER_NAMES = new Set(["等待区"])

const isGalaRosterNonPersonName = (name: unknown): boolean =>
  typeof name === "string" && PLACEHOLDER_NAMES.has(name.trim())

export const countTickets = (tickets: readonly GalaTicket[]) => ({
  total: tickets.length,
  lit: tickets.filter(({ lit }) => lit).length,
})

/** The wall without the slots that stand for nobody, counted anew. Without any, the service's counts stand. */
export function sanitizeGalaRosterWall(wall: GalaWall): GalaWall {
  const tickets = wall.tickets.filter(({ name }) => !isGalaRosterNonPersonName(name))
  if (tickets.length === wall.tickets.length) return wall
  const classes = wall.classes.map((entry) => ({
    ...entry,
    ...countTickets(tickets.filter(({ classLabel }) => classLabel === entry.classLabel)),
  }))
  return { ...wall, ...countTickets(tickets), tickets, classes }
}
