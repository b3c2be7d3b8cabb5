import { takeSounds } from "../sentences/heard"
import { takeSentenceWeights } from "../sentences/learnt"
import { SENTENCE_WEIGHTS, SOUNDS } from "../sentences/sentenceWeights"
import { PLAN_WEIGHTS } from "./planWeights"
import { takeWeights } from "./readMessage"

// For whatever runs outside the app, which fetches them by itself.
takeSentenceWeights(SENTENCE_WEIGHTS)
takeSounds(SOUNDS)
takeWeights(PLAN_WEIGHTS)
