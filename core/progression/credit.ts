/** The credit tiers as the service names them, each with the meetups from which it is held. */
export const CREDIT_TIERS = [
  { word: "新人", meetups: 0 },
  { word: "活跃", meetups: 3 },
  { word: "可信", meetups: 5 },
  { word: "引荐人", meetups: 10 },
] as const

export const creditTierFor = (meetups: number) =>
  (CREDIT_TIERS.findLast((tier) => meetups >= tier.meetups) ?? CREDIT_TIERS[0]).word
