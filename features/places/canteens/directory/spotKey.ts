import type { CampusId } from "@/core/campuses"
import type { SpotSeed } from "./spotSeed"
import { SPOT_SEEDS } from "./spotSeeds"

type Place = { school: string; kind: string; name: string }

export const seedCampus = ({ campus, school }: SpotSeed): CampusId => campus ?? school

const seedMatchesName = (seed: SpotSeed, name: string): boolean =>
  seed.name === name || !!seed.aliases?.includes(name)

/** The directory's entry of a place that is given by its name or an alias. */
export const seedFor = ({ school, kind, name }: Place): SpotSeed | undefined =>
  SPOT_SEEDS.find((seed) => seed.school === school && seed.kind === kind && seedMatchesName(seed, name))

/** The same for all records of one place, by whichever of its names they were stored. */
export const spotKey = (place: Place): string =>
  `${place.school}:${place.kind}:${seedFor(place)?.name ?? place.name}`
