import { AMBITION_CARDS } from "./ambition"
import type { CardSpecs } from "./cardSpec"
import { DRIVE_CARDS } from "./drive"
import { RELATIONSHIP_CARDS } from "./relationships"
import { THINKING_CARDS } from "./thinking"

/** The themed card of every dimension test. No screen draws these yet, so no bundle carries them. */
export const CARD_SPECS: CardSpecs = {
  ...AMBITION_CARDS,
  ...RELATIONSHIP_CARDS,
  ...THINKING_CARDS,
  ...DRIVE_CARDS,
}
