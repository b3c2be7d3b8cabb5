/**
 * Separates a follow-up that was not saved from a status change that did not take, so the user
 * knows what to repeat.
 */
export const followupTexts = {
  saveFailed: ["没有记下来，请再试一次", "Not saved — please try again"],
  changeFailed: ["状态没有更新，请再试一次", "The status did not change — please try again"],
} as const
