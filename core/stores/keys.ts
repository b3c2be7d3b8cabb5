/**
 * Keys of the app's key-value store. Owned lists and owned preferences name their member; every other value
 * belongs to the device.
 */
export const KEYS = {
  /** Owned list: stances whose upload failed. */
  mind: "qb_mind",
  /** Owned list: the invitations that the chat's cards have sent, by turn. */
  directInvitations: "qb_direct_invitations",
  /** Owned list: the request ids of the latest writes that the offline queue has sent. */
  sentFromQueue: "qb_offline_sent",
  badges: "qb_badges",
  capsules: "qb_capsules",
  /** Owned list: memos about other members whose upload failed. */
  memos: "qb_memos",
  popQuiz: "qb_pq_bonus",
  trait: "qb_trait_done",
  /** Owned preference: true while shadow mode is on. */
  shadow: "qb_shadow",
  /** Owned preference: when shadow mode ends, in milliseconds. */
  shadowUntil: "qb_shadow_until",
  /** Owned preference: ids of members not to be shown again. */
  nearMissDismissed: "qb_nearmiss_dismissed",
  /** Owned preference: whether near-miss pings are on. */
  nearMissEnabled: "nearmiss.enabled",
  /** Owned preference: true where the member has switched the phone's notices off. */
  pushSwitchedOff: "qb_push_switched_off",
  /** Ids of skipped members. */
  fateHistory: "qb_fate_history",
  weeklyRecapMuted: "qb_weekly_muted",
} as const
