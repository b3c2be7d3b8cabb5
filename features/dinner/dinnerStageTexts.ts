/** In place of the date, and of the buttons for an answer. */
export const DINNER_STAGE_TEXTS = {
  undated: ["日期待定", "Date to be announced"],
  over: ["今年的晚宴已经散场", "This year's dinner is over"],
} as const
