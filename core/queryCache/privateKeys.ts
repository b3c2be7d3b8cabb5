import { isRecord } from "../json"

const ANY = Symbol("any element")
const END = undefined
type Place = string | readonly string[] | typeof ANY | typeof END

const REFLECTION_PHASES = ["source", "pending", "saved", "save", "delete"]

/**
 * What belongs to one member alone, by how its cache key begins, and where that key names the member. The first
 * row that fits decides.
 */
const PRIVATE_KEYS: ReadonlyArray<{ begins: readonly Place[]; ownerAt?: number }> = [
  { begins: ["exploration-reflection", ANY, REFLECTION_PHASES], ownerAt: 1 },
  { begins: ["exploration-reflection"] },
  { begins: ["expedition-report"], ownerAt: 1 },
  { begins: ["voyage-report"], ownerAt: 1 },
  { begins: ["expedition", ANY, "report"] },
  { begins: ["me", END] },
  { begins: ["me", "highlights"] },
  { begins: ["me", ANY, ["profile", "highlights"]], ownerAt: 1 },
  { begins: ["me", "invite-code"], ownerAt: 2 },
  { begins: ["me", ANY, "invite-code"], ownerAt: 1 },
  { begins: ["me", "deed-checkins"] },
  { begins: ["me", ANY, "deed-checkins"], ownerAt: 1 },
]

/**
 * Belongs to nobody in particular, and still must not rest in this cache: the day's rituals are read afresh,
 * a shout may quote an ID number, an expedition's presence and ambient keys tell where somebody stands, the gala's
 * roster lies behind a pass and its record holds private notes, and the schedule, which keeps a copy of its own,
 * is too large to be read at every start.
 */
const PASSING_KEYS: readonly Place[][] = [
  ["capabilities", "exploration-reflection"],
  ["daily-ritual"],
  ["dm-shout"],
  ["expedition", ANY, "presence"],
  ["expedition", "lobby-ambient"],
  ["gala"],
  ["probe-same-side"],
  ["schedule"],
]

const fits = (place: Place, element: unknown) =>
  place === ANY || (Array.isArray(place) ? place.includes(element) : place === element)

const beginsWith = (key: readonly unknown[], places: readonly Place[]) =>
  places.every((place, index) => fits(place, key[index]))

/** The member whom a cache key belongs to; null when it is private and names none, undefined when it isn't private. */
export function privateOutcomeKeyOwner(key: unknown): string | null | undefined {
  if (!Array.isArray(key)) return undefined
  const rule = PRIVATE_KEYS.find(({ begins }) => beginsWith(key, begins))
  if (!rule) return undefined
  const owner: unknown = rule.ownerAt === undefined ? null : key[rule.ownerAt]
  return typeof owner === "string" ? owner : null
}

const isPrivateOutcomeQueryKey = (key: unknown): boolean => privateOutcomeKeyOwner(key) !== undefined

const mayRest = (key: unknown) =>
  !isPrivateOutcomeQueryKey(key) &&
  !(Array.isArray(key) && PASSING_KEYS.some((places) => beginsWith(key, places)))

function withoutPrivateEntries(entries: unknown, keyName: "queryKey" | "mutationKey"): unknown {
  if (!Array.isArray(entries)) return entries
  return entries.filter((entry) => {
    if (!isRecord(entry)) return true
    const state = isRecord(entry.state) ? entry.state : {}
    return mayRest(entry[keyName] ?? state[keyName])
  })
}

/** The cache as it may rest on the device; whatever else it holds stays as it is. */
export function filterPersistedQueryClient<Cache>(cache: Cache): Cache {
  if (!isRecord(cache) || !isRecord(cache.clientState)) return cache
  const { queries, mutations } = cache.clientState
  const clientState = {
    ...cache.clientState,
    queries: withoutPrivateEntries(queries, "queryKey"),
    mutations: withoutPrivateEntries(mutations, "mutationKey"),
  }
  return { ...cache, clientState }
}
