import { askCaptain } from "./askCaptain"

/**
 * Has the assistant go on with the member's own card. Such a question tells what is missing and what it opens, and by
 * those words alone the reply would get any card: a rating, a dinner, an opener.
 */
export const askAboutOwnCard = (seed: string, more?: { draftsBio: true }): void =>
  askCaptain(seed, { ...more, card: "profile_build" })
