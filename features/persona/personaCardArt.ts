/*
 * Ties each poster dimension to a bundled picture, gives the shape in which such a card is drawn,
 * and picks which finished tests get one. The record is keyed by the full `PosterDimension` union,
 * so a dimension without a picture fails the type check instead of leaving a blank card. Every
 * `require` takes a literal path because the bundler collects assets before the app runs; a path
 * built from the id would not be found. `litCardDims` narrows plain strings to `PosterDimension`,
 * so what it returns can index `DIM_CARD_ART` directly.
 */
import type { ImageRequireSource } from "react-native"
import { isPosterDimension, type PosterDimension } from "@/features/posters/dimensionLines"
import { PROFILE_POSTER_HEIGHT, PROFILE_POSTER_WIDTH } from "@/features/posters/profilePosterLayout"

/** The small picture of each test's card. Unlike the posters' backgrounds these ship, so a card draws at once. */
export const DIM_CARD_ART: Readonly<Record<PosterDimension, ImageRequireSource>> = {
  social: require("@/assets/result-templates/dim-social-template.jpg"),
  dinner: require("@/assets/result-templates/dim-dinner-template.jpg"),
  decide: require("@/assets/result-templates/dim-decide-template.jpg"),
  hustle: require("@/assets/result-templates/dim-hustle-template.jpg"),
  learn: require("@/assets/result-templates/dim-learn-template.jpg"),
  anchor: require("@/assets/result-templates/dim-anchor-template.jpg"),
  love: require("@/assets/result-templates/dim-love-template.jpg"),
  battery: require("@/assets/result-templates/dim-battery-template.jpg"),
  conflict: require("@/assets/result-templates/dim-conflict-template.jpg"),
  friendship: require("@/assets/result-templates/dim-friendship-template.jpg"),
  comm: require("@/assets/result-templates/dim-comm-template.jpg"),
  trust: require("@/assets/result-templates/dim-trust-template.jpg"),
  intake: require("@/assets/result-templates/dim-intake-template.jpg"),
  breadth: require("@/assets/result-templates/dim-breadth-template.jpg"),
  curiosity: require("@/assets/result-templates/dim-curiosity-template.jpg"),
  express: require("@/assets/result-templates/dim-express-template.jpg"),
  review: require("@/assets/result-templates/dim-review-template.jpg"),
  chrono: require("@/assets/result-templates/dim-chrono-template.jpg"),
  risk: require("@/assets/result-templates/dim-risk-template.jpg"),
  motiv: require("@/assets/result-templates/dim-motiv-template.jpg"),
  resilience: require("@/assets/result-templates/dim-resilience-template.jpg"),
  team: require("@/assets/result-templates/dim-team-template.jpg"),
  action: require("@/assets/result-templates/dim-action-template.jpg"),
  emotion: require("@/assets/result-templates/dim-emotion-template.jpg"),
  emoexpr: require("@/assets/result-templates/dim-emoexpr-template.jpg"),
  innervoice: require("@/assets/result-templates/dim-innervoice-template.jpg"),
  security: require("@/assets/result-templates/dim-security-template.jpg"),
  vuln: require("@/assets/result-templates/dim-vuln-template.jpg"),
  empathy: require("@/assets/result-templates/dim-empathy-template.jpg"),
  values: require("@/assets/result-templates/dim-values-template.jpg"),
  ethics: require("@/assets/result-templates/dim-ethics-template.jpg"),
  optimism: require("@/assets/result-templates/dim-optimism-template.jpg"),
  futurefear: require("@/assets/result-templates/dim-futurefear-template.jpg"),
  idol: require("@/assets/result-templates/dim-idol-template.jpg"),
  humor: require("@/assets/result-templates/dim-humor-template.jpg"),
  label: require("@/assets/result-templates/dim-label-template.jpg"),
  money: require("@/assets/result-templates/dim-money-template.jpg"),
  aesthetic: require("@/assets/result-templates/dim-aesthetic-template.jpg"),
  city: require("@/assets/result-templates/dim-city-template.jpg"),
  body: require("@/assets/result-templates/dim-body-template.jpg"),
  leisure: require("@/assets/result-templates/dim-leisure-template.jpg"),
  content: require("@/assets/result-templates/dim-content-template.jpg"),
  travel: require("@/assets/result-templates/dim-travel-template.jpg"),
  ritual: require("@/assets/result-templates/dim-ritual-template.jpg"),
}

/**
 * Taken from the poster's own layout, so cards follow when its size changes. A view with a known
 * width and this `aspectRatio` gets the height width / ratio: a layout of 3 by 4 would give 0.75,
 * and a card 90 wide would be 120 high. `PosterImage` builds its frame from the same quotient. In
 * `litCardDims` below, an undefined list makes an empty set, and the filter runs before the slice
 * so that ids without a card don't use up the limit: love, love, constructor, trust with a limit
 * of 2 gives love and trust.
 */
export const DIM_CARD_ASPECT_RATIO = PROFILE_POSTER_WIDTH / PROFILE_POSTER_HEIGHT

/** The first finished tests that have a card, each once. */
export const litCardDims = (dims: readonly string[] | undefined, limit: number): PosterDimension[] =>
  [...new Set(dims)].filter(isPosterDimension).slice(0, limit)
