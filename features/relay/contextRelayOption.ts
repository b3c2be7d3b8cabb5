import * as v from "valibot"
import { filledText, looseText, optionalText, orUndefined } from "@/core/queries/recordFields"

export const ContextRelayOptionSchema = v.object({
  /** "tolva:activity:…", "vexo:course:…" or "brinn:community:…": all that a request takes from the option. */
  itemId: filledText,
  /** Empty where only the id is known. */
  title: looseText,
  /** Only "history" may be presented as the member's interest. */
  origin: v.fallback(v.picklist(["history", "catalog"]), "catalog"),
  /** What in the member's history speaks for it. */
  why: looseText,
  meta: orUndefined(
    v.object({
      topic: optionalText,
      campus: optionalText,
      location: optionalText,
      memberBand: optionalText,
    }),
  ),
})

/** An activity, course or community around which members can meet. */
export type ContextRelayOption = v.InferOutput<typeof ContextRelayOptionSchema>
