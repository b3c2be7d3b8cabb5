import { takeSounds } from "../sentences/heard"
import { PLAN_WEIGHTS, SOUNDS } from "./planWeights"
import { takeWeights } from "./readMessage"

// For whatever runs outside the app, which fetches them by itself.
takeWeights(PLAN_WEIGHTS)
takeSounds(SOUNDS)
