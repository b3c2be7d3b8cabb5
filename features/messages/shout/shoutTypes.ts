/** As a thread names them; the channel's cards have words of their own. */
export const SHOUT_TYPE_LABELS = {
  campus: ["约进校", "Campus access"],
  meal: ["约吃饭", "Meal"],
  coffee: ["约咖啡", "Coffee"],
  find: ["找个人", "Find someone"],
  custom: ["一声喊", "Shout"],
} as const
