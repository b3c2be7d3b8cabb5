import { PLAN_WEIGHTS } from "./planWeights"
import { takeWeights } from "./readMessage"

// For whatever runs outside the app, which fetches them by itself.
takeWeights(PLAN_WEIGHTS)
