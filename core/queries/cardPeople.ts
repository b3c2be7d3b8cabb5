/** What the chat's cards read about other members: the beginning of each record's key. */
export const CARD_PEOPLE = {
  fate: ["fate"],
  nearMiss: ["nearmiss"],
  snapshot: ["snapshot"],
  silent: ["fake-asleep"],
  brokers: ["broker"],
  bridges: ["intro-bridge-candidates"],
} as const
