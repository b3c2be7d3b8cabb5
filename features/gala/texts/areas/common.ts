/**
 * Holds general button labels that are not tied to one feature, so a wording change here should
 * suit any screen using them.
 */
export const commonTexts = {
  cancel: ["取消", "Cancel"],
  gotIt: ["知道了", "Got it"],
  retry: ["重试", "Retry"],
  signInAgain: ["重新登录", "Sign in again"],
} as const
