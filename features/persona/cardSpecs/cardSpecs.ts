import { AMBITION_CARDS } from "./ambition"
import type { CardSpecs } from "./cardSpec"

/** The themed card of every dimension test. No screen draws these yet, so no bundle carries them. */
export const CARD_SPECS: CardSpecs = { ...AMBITION_CARDS }
