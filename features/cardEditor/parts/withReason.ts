import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import { joinFacts } from "@/core/textLine"

/** "Upload failed · " and the beginning of the failure's own words, where it has any. */
export const withReason = (what: string, error: unknown, length: number, otherwise = ""): string =>
  joinFacts(what, cutText(failureText(error, otherwise), length))
