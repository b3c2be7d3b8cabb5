/** Starting points for an offer, by the middle of their texts' keys. */
export const LOT_IDEAS = ["Experience", "Visit", "Meal", "Practice"] as const
