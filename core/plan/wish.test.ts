/*
 * Checks which English requests wishInEnglish turns into a "could you" question and for which it
 * gives undefined.
 */
import { wishInEnglish } from "./wish"

test.each([
  [
    "I wrote a cover letter in Chinese. Is there someone who could read it over before friday?",
    "could you read my cover letter over",
  ],
  // For the captain alone.
  ["I need someone to cheer me up after my breakup", undefined],
])("%s says to whoever is found: %s", (text, wish) => {
  expect(wishInEnglish(text)).toBe(wish)
})
