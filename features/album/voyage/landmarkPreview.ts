import type { Campus, ExpeditionArchive, Landmark } from "@/core/queries/expeditionArchive"

const CAMPUSES: readonly Campus[] = ["zur", "dod"]
const USUAL_TOTAL = 24

export type PreviewLandmark = Landmark & { campus: Campus }

/** The landmarks of both campuses in turn, the lit ones first, and how many there are of each. */
export function landmarkPreview(pokedex: ExpeditionArchive["pokedex"] = {}) {
  const inTurn = CAMPUSES.flatMap((campus) =>
    (pokedex[campus]?.landmarks ?? []).map((landmark, place) => ({ ...landmark, campus, place })),
  ).sort((one, other) => one.place - other.place)
  const sumOf = (count: "collected" | "total") => (pokedex.zur?.[count] ?? 0) + (pokedex.dod?.[count] ?? 0)
  const landmarks: PreviewLandmark[] = [
    ...inTurn.filter(({ collected }) => collected),
    ...inTurn.filter(({ collected }) => !collected),
  ]
  return { landmarks, lit: sumOf("collected"), total: sumOf("total") || USUAL_TOTAL }
}
