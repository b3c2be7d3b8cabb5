import learnt from "./weights.json"

export { SOUNDS } from "../sentences/sounds"

/** With the sounds a script of its own on the web. */
export const PLAN_WEIGHTS = learnt
