import { SportPlaceGuide } from "./sport/SportPlaceGuide"
import { StudyPlaceGuide } from "./study/StudyPlaceGuide"
import { WalkPlaceGuide } from "./walk/WalkPlaceGuide"

const GUIDES = { study: StudyPlaceGuide, walk: WalkPlaceGuide, sport: SportPlaceGuide }

/** The guides that work from built-in tables alone. They load as one, since members go from one to the next. */
export function IndependentPlaceGuide({ kind }: { kind: keyof typeof GUIDES }) {
  const Guide = GUIDES[kind]
  return <Guide />
}
