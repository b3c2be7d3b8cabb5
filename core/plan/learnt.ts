import { takeWeights } from "./readMessage"
import learnt from "./weights.json"

// For whatever runs outside the app, which fetches them by itself.
takeWeights(learnt)
