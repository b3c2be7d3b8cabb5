/**
 * The fixed choices of a canteen review, shared by the form and the schemas that read stored
 * reviews. The keys are also the field names of the saved record.
 */
export const REVIEW_DIMENSIONS = [
  { key: "taste", label: "口味", low: "一般", high: "很惊喜" },
  { key: "value", label: "性价比", low: "偏贵", high: "很划算" },
  { key: "queue", label: "排队体验", low: "久等", high: "很顺" },
  { key: "social", label: "约饭氛围", low: "快吃", high: "好聊" },
] as const

/**
 * Derived from the list, so a dimension added there also becomes a required field of each
 * byDimension record.
 */
export type ReviewDimension = (typeof REVIEW_DIMENSIONS)[number]["key"]

/** A record with a field for each dimension, in their order. */
export const byDimension = <Value>(read: (key: ReviewDimension) => Value) =>
  Object.fromEntries(REVIEW_DIMENSIONS.map(({ key }) => [key, read(key)])) as Record<ReviewDimension, Value>

export const RATINGS = [1, 2, 3, 4, 5] as const

export const COMMENT_LIMIT = 280

export const REVIEW_VISIBILITIES = ["anon", "private"] as const
