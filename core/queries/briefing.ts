import * as v from "valibot"
import { looseFlag, looseText, optionalText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const filled = v.pipe(v.string(), v.trim(), v.minLength(1))

const ActionSchema = v.variant("kind", [
  v.object({ kind: v.literal("ask"), label: filled, prompt: filled }),
  v.object({ kind: v.literal("profile"), label: filled, userId: filled }),
  v.object({ kind: v.literal("open-inbox"), label: filled }),
])

const ItemSchema = v.object({
  /** "yellow", "red", or anything else for blue. */
  tone: looseText,
  /** Plain text but for its `<b>` runs. */
  html: v.string(),
  /** Without those that could do nothing: of an unknown kind, or lacking their field. */
  actions: v.fallback(readableList(ActionSchema), []),
})

const BriefingSchema = v.object({
  /** The headline and the day, in Chinese; the home has its own where they are missing. */
  title: optionalText,
  dateLabel: optionalText,
  items: readableList(ItemSchema),
  /** The items are generic, not drawn from the member's circle. */
  isFallback: looseFlag,
})

export type BriefingAction = v.InferOutput<typeof ActionSchema>
export type BriefingItem = v.InferOutput<typeof ItemSchema>
export type BriefingPayload = v.InferOutput<typeof BriefingSchema>

export const briefingQuery = () =>
  serverQuery({
    key: ["briefing"],
    path: "/api/briefing",
    schema: BriefingSchema,
    staleTime: 1_800_000,
    retry: false,
    keptOnDevice: true,
  })
