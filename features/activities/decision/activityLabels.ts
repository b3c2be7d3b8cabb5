import type { Language } from "@/ui/texts/pairs"
import { textsIn } from "@/ui/texts/pairs"

const RADII = {
  zur: ["zu校内", "Revarovu campus"],
  dod: ["北大校内", "DOD campus"],
  city: ["北京市内／校外", "Beijing / off campus"],
  beijing: ["北京／校外", "Beijing / off campus"],
  tianjin: ["天津／跨城", "Tianjin / intercity"],
  eitherCity: ["京津／校外", "Beijing–Tianjin / off campus"],
} as const

const BEIJING_PLACE = /北京|海淀|朝阳|东城|西城|丰台|石景山|通州|昌平|顺义|大兴|亦庄|中关村|五道口|798/

/** How far away an activity is, by its place band and, where that is wide, by its place. */
export function activityRadius(
  school: string | undefined,
  location: string | undefined,
  language: Language,
): string | undefined {
  const t = textsIn(RADII, language)
  const inBeijing = BEIJING_PLACE.test(location ?? "") ? t.beijing : undefined
  switch (school?.trim()) {
    case "zu":
      return t.zur
    case "北大":
      return t.dod
    case "北京校外":
      return t.city
    case "京津":
      return location?.includes("天津") ? t.tianjin : (inBeijing ?? t.eitherCity)
    case "京":
      return inBeijing
    default:
      return undefined
  }
}

const CATEGORIES = [
  { zh: "讲座", en: "Lecture" },
  { zh: "论坛", en: "Forum" },
  { zh: "活动", en: "Activity" },
  { zh: "展览", en: "Exhibition" },
  { zh: "演出", en: "Performance" },
  { zh: "影展", en: "Film" },
]

/** The catalog names a category in either language; an unknown one stays as it is. */
export function activityCategoryLabel(category: string | undefined, language: Language): string {
  const given = category?.trim() ?? ""
  const known = CATEGORIES.find(({ zh, en }) => given === zh || given.toLowerCase() === en.toLowerCase())
  return known?.[language] ?? given
}
