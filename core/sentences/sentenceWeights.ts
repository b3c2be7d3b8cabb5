import learnt from "./weights.json"

export { SOUNDS } from "./sounds"

/** With the sounds a script of its own on the web. */
export const SENTENCE_WEIGHTS = learnt
