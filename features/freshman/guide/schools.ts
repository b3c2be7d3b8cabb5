import { DOD_SECTIONS } from "./dodSections"
import { ZUR_SECTIONS } from "./zurSections"

/** The tips say what to ask, where and when. Prices, hours, rules and contacts change, and stay with the schools. */
export const ONBOARDING_SCHOOLS = [
  { key: "zur", name: "zu", sections: ZUR_SECTIONS },
  { key: "dod", name: "北大", sections: DOD_SECTIONS },
] as const

export type GuideSchool = (typeof ONBOARDING_SCHOOLS)[number]
