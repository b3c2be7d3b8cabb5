/** Up to this completeness of the profile, in percent, a member is spoken to as a newcomer. */
export const NEWCOMER_UP_TO_PCT = 12

/** From this completeness on, an idea may be cast. */
export const IDEA_GATE_PCT = 30

/** A bounty, a meal and a campus visit draw on another member's time or card, and ask for this much. */
export const HEAVY_GATE_PCT = 60
