import * as v from "valibot"
import { listOrNone, looseText } from "@/core/queries/recordFields"
import { GalaTicketSchema } from "./wall"

export const GALA_DRAW_PATH = "/api/gala/draw"
export const GALA_LAST_ROUND = 99

const GalaDrawSchema = v.object({
  round: v.number(),
  ticketId: looseText,
  ...v.pick(GalaTicketSchema, ["name", "classLabel", "serial", "color"]).entries,
})

/** In the order in which they were drawn, the latest last. */
export const GalaDrawsSchema = v.object({ draws: listOrNone(GalaDrawSchema) })

export type GalaDraw = v.InferOutput<typeof GalaDrawSchema>
