/*
 * Reads and sends touches through one endpoint. Two queries ask it how things stand with a member
 * and how many flares are left; a POST sends a touch and returns a checked answer.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { looseFlag, looseNumber, looseText } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const PATH = "/api/touch"
const STATUS_FRESH_MS = 30_000
const QUOTA_FRESH_MS = 60_000

/** The viewer's touches to one member, and whether the two have answered each other. */
export const touchStatusQuery = (memberId: string) =>
  serverQuery({
    key: ["touch", memberId],
    path: `${PATH}?with=${encodeURIComponent(memberId)}`,
    schema: v.object({ sent: looseNumber, mutual: looseNumber, convId: looseText }),
    staleTime: STATUS_FRESH_MS,
    keptOnDevice: true,
  })

/**
 * The count is strict: a reply without a numeric flareLeft fails the parse.
 */
export const flareQuotaQuery = () =>
  serverQuery({
    key: ["flare-quota"],
    path: `${PATH}?quota=1`,
    schema: v.object({ flareLeft: v.number() }),
    staleTime: QUOTA_FRESH_MS,
    keptOnDevice: true,
  })

/**
 * A reply of another shape is read as these defaults instead of throwing. A rejected postAction is
 * not covered and still reaches the caller of sendTouch.
 */
const AnswerSchema = v.fallback(v.object({ already: looseFlag, mutual: looseFlag, convId: looseText }), {
  already: false,
  mutual: false,
  convId: "",
})

export type TouchAnswer = v.InferOutput<typeof AnswerSchema>

type Touch = {
  to: string
  kind: "poke" | "echo" | "flare"
  /** What of the member's the touch is about. */
  anchor?: string
}

export const sendTouch = async (touch: Touch): Promise<TouchAnswer> =>
  v.parse(AnswerSchema, await postAction(PATH, touch))
