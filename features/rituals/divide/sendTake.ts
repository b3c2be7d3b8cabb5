import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { ApiError, MemberLeftError } from "@/core/api/errors"
import { readFromService } from "@/core/queries/serverQuery"
import { track } from "@/core/telemetry/track"
import type { WriteCall } from "@/ui/useWrite"
import {
  mineIsMinority,
  RevealSchema,
  type Side,
  type Stance,
  type StanceReveal,
  TakeReplySchema,
  type TodayDivide,
} from "./divideRecords"

export type Take = { propId: string; stance: Stance; predictSide?: Side }

export type Settled = {
  stance: Stance
  reveal: StanceReveal
  echo: string[]
  /** The service had a take already, which holds over the one just sent. */
  already?: boolean
}

/** The result of a take that was made before the card was. */
export const earlierResult = ({ done, reveal }: TodayDivide): Settled | undefined =>
  done && reveal ? { stance: reveal.me.stance ?? "note", reveal, echo: [] } : undefined

/** Takes a side and reads the result. Undefined where an earlier take stands but its result can't be read. */
export async function sendTake(take: Take, { identity }: WriteCall): Promise<Settled | undefined> {
  const { propId, stance, predictSide = null } = take
  const readReveal = () =>
    readFromService(`/api/opinion/reveal?propId=${encodeURIComponent(propId)}`, RevealSchema)
  try {
    const echo = v.parse(TakeReplySchema, await postAction("/api/opinion/take", take)).echo.sample
    if (!identity.isCurrent()) throw new MemberLeftError()
    track("stance_take", { propId, stance, predictSide, hasPredictShare: false })
    if (echo.length > 0) track("stance_echo", { propId, echoCount: echo.length })
    return { stance, echo, reveal: await readReveal() }
  } catch (error) {
    if (!identity.isCurrent() || !(error instanceof ApiError && error.statusCode === 409)) throw error
    const reveal = await readReveal().catch(() => undefined)
    return reveal && { stance: reveal.me.stance ?? stance, reveal, echo: [], already: true }
  }
}

export const trackReveal = (propId: string, { stance, reveal }: Settled) =>
  track("stance_reveal", {
    propId,
    correct: reveal.me.correct,
    minority: mineIsMinority(stance, reveal.split),
  })
