/**
 * Tells a signed-out user that greeting someone needs a sign-in first.
 */
export const personTexts = {
  greetNeedLogin: ["打招呼要先登录 —— 登录一下再试", "Saying hi needs a sign-in — sign in and try again"],
} as const
