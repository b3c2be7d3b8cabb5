import { ApiError, presentableServerText, refusalOf } from "./api/errors"

/** The words for a failed change to what a member keeps in their portrait: a place, a review of one, a course. */
export const portraitFailureText = (error: unknown, otherwise: string): string =>
  error instanceof ApiError && error.statusCode === 401
    ? "登录后才能记进画像"
    : (presentableServerText(refusalOf(error).msg) ?? otherwise)
