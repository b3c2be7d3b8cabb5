/*
 * Fetches a portrait for a list of answers and checks its shape, and holds a sample to show in its
 * place.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { listOrNone, looseText } from "@/core/queries/recordFields"

/**
 * A reply whose label isn't a string makes the parse throw, so the request rejects instead of
 * handing on half a portrait.
 */
const TraitPortraitSchema = v.object({
  label: v.string(),
  description: looseText,
  /** Each value lies between 0 and 100. */
  bars: listOrNone(v.object({ label: v.string(), value: v.number() })),
})

export type TraitPortrait = v.InferOutput<typeof TraitPortraitSchema>

/** `answers` holds the index of the option chosen for each question. */
export const requestTraitPortrait = async (answers: number[]): Promise<TraitPortrait> =>
  v.parse(TraitPortraitSchema, await postAction("/api/trait", { answers }))

/**
 * Share this object as it is: the card recognises the sample by identity.
 */
export const SAMPLE_TRAIT_PORTRAIT: TraitPortrait = {
  label: "探索者",
  description:
    '决策速度偏快，愿意为兴奋感付出代价，但对方向的确定性要求比平均水平高——典型的"愿意冒险但不想瞎冒"。',
  bars: [
    { label: "驱动力", value: 78 },
    { label: "探索性", value: 65 },
    { label: "稳定感", value: 42 },
    { label: "连接倾向", value: 71 },
    { label: "决策速度", value: 83 },
  ],
}
