import learnt from "./weights.json"

/** A script of its own on the web. */
export const PLAN_WEIGHTS = learnt
