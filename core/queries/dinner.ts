import * as v from "valibot"
import { messageOf, postAction } from "../api/actions"
import type { DinnerStatus } from "../dinner"
import {
  looseFlag,
  looseNumber,
  looseText,
  orNull,
  peerName,
  readableList,
  statedNumber,
} from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESH_MS = 60_000

/** Null until the tables are seated. */
const tableNo = orNull(v.union([v.number(), v.string()]))

const WarmthSchema = v.object({
  pct: looseNumber,
  perks: readableList(
    v.object({ key: v.string(), label: v.string(), desc: looseText, unlocked: looseFlag, hint: looseText }),
  ),
})

const DinnerSchema = v.object({
  /** Null until the member has answered. */
  mine: v.nullish(v.object({ status: looseText, tableNo }), null),
  stats: v.nullish(v.object({ yes: statedNumber, maybe: looseNumber, no: looseNumber }), {
    yes: 0,
    maybe: 0,
    no: 0,
  }),
  tableNo,
  tablemates: v.fallback(readableList(v.object({ userId: v.string(), name: peerName })), []),
  warmth: v.fallback(WarmthSchema, { pct: 0, perks: [] }),
})

export type AnnualDinnerState = v.InferOutput<typeof DinnerSchema>
/** How far the member's table is prepared, and which of its perks are open. */
export type DinnerWarmth = v.InferOutput<typeof WarmthSchema>

export const ALL_DINNERS = { queryKey: ["dinner"] }

export const dinnerQuery = (year: number) =>
  serverQuery({
    key: [...ALL_DINNERS.queryKey, year],
    path: `/api/dinner?year=${year}`,
    // The service names the table in either place.
    schema: v.pipe(
      DinnerSchema,
      v.transform((dinner) => ({ ...dinner, tableNo: dinner.tableNo || dinner.mine?.tableNo || null })),
    ),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

/** Returns the service's words about the answer, if any. */
export const answerDinner = async (year: number, status: DinnerStatus) =>
  messageOf(await postAction("/api/dinner", { year, status }))

export const swapDinnerTable = async (year: number) =>
  messageOf(await postAction("/api/dinner/swap", { year }))
