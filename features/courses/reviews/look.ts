/**
 * Holds the page title and the colours that the review components share.
 */
export const REVIEWS_PAGE_TITLE = "dad · 选课参考"

export const REVIEW_COLORS = { school: "#94070a", share: "#8a6d2f" } as const
