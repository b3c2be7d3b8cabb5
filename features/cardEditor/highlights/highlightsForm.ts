/*
 * Converts highlights between the stored lists and the multi-line text that the member edits,
 * applying the limits to the lists on the way back.
 */
import { cutText } from "@/core/cutText"
import { HIGHLIGHT_LIMITS, type Highlights } from "@/core/highlights"

/** Points and interests stand one to a line. */
export type HighlightsForm = Record<keyof Highlights, string>

export const formOfHighlights = ({ headline, points, interests }: Highlights): HighlightsForm => ({
  headline: cutText(headline, HIGHLIGHT_LIMITS.headline.length),
  points: points.join("\n"),
  interests: interests.join("\n"),
})

/**
 * Blanks are dropped before the list is cut, so they take up no place: with room for 2, the lines
 * "a", "", " b ", "c" give a and b.
 */
const entriesOf = (text: string, { entries, length }: { entries: number; length: number }) =>
  text
    .split("\n")
    .map((line) => cutText(line.trim(), length))
    .filter(Boolean)
    .slice(0, entries)

export const highlightsOfForm = ({ headline, points, interests }: HighlightsForm): Highlights => ({
  headline: headline.trim(),
  points: entriesOf(points, HIGHLIGHT_LIMITS.points),
  interests: entriesOf(interests, HIGHLIGHT_LIMITS.interests),
})
