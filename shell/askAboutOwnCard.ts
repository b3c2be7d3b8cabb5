import { askCaptain } from "./askCaptain"

/**
 * Has the assistant go on with the member's own card. The card is named, since such a question also tells
 * what it opens (a rating, a dinner, an opener), and by these words the reply would get another one.
 */
export const askAboutOwnCard = (
  seed: string,
  more?: { draftsBio: true },
  options?: { replace: true },
): void => askCaptain(seed, { ...more, card: "profile_build" }, options)
