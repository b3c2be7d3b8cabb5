import { cutText } from "@/core/cutText"

/** The text, or its beginning and "…" where it is longer than the limit. */
export const shortened = (text: string, limit: number): string =>
  text.length > limit ? `${cutText(text, limit)}…` : text
