/*
 * Answers a set of trait questions with the portrait computed from them, after checking the
 * answers' shape.
 */
import * as v from "valibot"
import { TRAIT_Q } from "@/features/cards/kit/cardContents"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { portraitFrom } from "./portraitFrom"

/**
 * One option index from 0 to 3 per question, which keeps the lookups in `portraitFrom` within its
 * table.
 */
const AnswersSchema = v.object({
  answers: v.pipe(v.array(v.picklist([0, 1, 2, 3])), v.length(TRAIT_Q.length)),
})

const router = memberRouter()

router.post("/api/trait", async (c) => c.json(portraitFrom((await readBody(c, AnswersSchema)).answers)))

/** Keeps nothing: the portrait follows from the answers alone. */
export const traits: Feature = { endpoints: [router] }
