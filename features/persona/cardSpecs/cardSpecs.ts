import { AMBITION_CARDS } from "./ambition"
import type { CardSpecs } from "./cardSpec"
import { DRIVE_CARDS } from "./drive"
import { FEELINGS_CARDS } from "./feelings"
import { FREE_TIME_CARDS } from "./freeTime"
import { LIFESTYLE_CARDS } from "./lifestyle"
import { OUTLOOK_CARDS } from "./outlook"
import { RELATIONSHIP_CARDS } from "./relationships"
import { SELF_IMAGE_CARDS } from "./selfImage"
import { THINKING_CARDS } from "./thinking"

/** The themed card of every dimension test. They are a brief for illustrators: no bundle carries them. */
export const CARD_SPECS: CardSpecs = {
  ...AMBITION_CARDS,
  ...RELATIONSHIP_CARDS,
  ...THINKING_CARDS,
  ...DRIVE_CARDS,
  ...FEELINGS_CARDS,
  ...OUTLOOK_CARDS,
  ...SELF_IMAGE_CARDS,
  ...LIFESTYLE_CARDS,
  ...FREE_TIME_CARDS,
}
