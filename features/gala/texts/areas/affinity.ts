/**
 * Labels two people as alike or complementary, as [Chinese, English] pairs that as const keeps
 * readonly and in that order.
 */
export const affinityTexts = {
  same: ["和你同款", "same as you"],
  complement: ["和你互补", "complements you"],
} as const
