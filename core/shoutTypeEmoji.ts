/**
 * Pairs each of the five shout types with its emoji.
 */
export const SHOUT_TYPE_EMOJI = { campus: "🎫", meal: "🍚", coffee: "☕️", find: "🔍", custom: "📣" }
