/**
 * Gives short tags for four kinds of match, which line up with the four longer reasons in
 * matchReasonTexts.
 */
export const matchTexts = {
  tagComplement: ["互补", "Complement"],
  tagFit: ["对口", "Fit"],
  tagMotto: ["同铭文", "Same line"],
  tagTopic: ["同话题", "Same topic"],
} as const
