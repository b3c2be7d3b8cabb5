import * as v from "valibot"
import { isRecord, parseJson, readRecord } from "../json"
import { createListeners } from "../listeners"
import { KEYS } from "../stores/keys"
import { kv } from "../stores/kv"

/** Whose results: a member's, the visitor's (null), or nobody's while that isn't known. */
export type PersonaCacheScope = string | null | undefined

/** The result of a test, as its screen keeps it. */
export type PersonaSnapshot = Record<string, unknown>

type PersonaSnapshots = Readonly<Record<string, PersonaSnapshot>>

/** A result as the service takes it. */
export type PersonaDim = {
  /** The test's id. */
  dim: string
  /** The persona that came out. */
  key: string
}

export const PERSONA_LOCAL_CACHE_KEYS = {
  snapshots: KEYS.personaSnapshots,
  testsDone: KEYS.personaTestsDone,
  dimsFlushed: KEYS.personaDimsFlushed,
  anonymousSnapshots: KEYS.visitorSnapshots,
  anonymousTestsDone: KEYS.visitorTestsDone,
} as const

const MAX_TESTS = 44
const TEST_ID_MAX_LENGTH = 80
const PERSONA_KEY_MAX_LENGTH = 200
const UNSAFE_IDS = ["__proto__", "constructor", "prototype"]

const safeDimId = (id: unknown): id is string =>
  typeof id === "string" && id !== "" && id.length <= TEST_ID_MAX_LENGTH && !UNSAFE_IDS.includes(id)

const OwnerSchema = v.pipe(v.string(), v.trim(), v.minLength(1), v.maxLength(256))
/** The service has every result, or all but the `unsent` ones. Without a record it has none. */
const UploadSchema = v.union([
  v.strictObject({ complete: v.literal(true) }),
  v.strictObject({ unsent: v.array(v.custom<string>(safeDimId)) }),
])

const ownerOf = (userId: unknown): string | undefined => readRecord(OwnerSchema, userId)

const tidyTestIds = (ids: readonly unknown[]): string[] =>
  [...new Set(ids.filter(safeDimId))].slice(0, MAX_TESTS)

function tidySnapshots(snapshots: Record<string, unknown>): PersonaSnapshots {
  const entries = Object.entries(snapshots).slice(0, MAX_TESTS)
  return Object.fromEntries(
    entries.filter((entry): entry is [string, PersonaSnapshot] => safeDimId(entry[0]) && isRecord(entry[1])),
  )
}

/** A kind of record: one for the member who used the device last, and one for the visitor. */
type Shelf<Data> = {
  memberKey: string
  visitorKey: string
  none: Data
  read: (data: unknown) => Data | undefined
}

const TESTS_DONE: Shelf<readonly string[]> = {
  memberKey: PERSONA_LOCAL_CACHE_KEYS.testsDone,
  visitorKey: PERSONA_LOCAL_CACHE_KEYS.anonymousTestsDone,
  none: [],
  read: (data) => (Array.isArray(data) ? tidyTestIds(data) : undefined),
}

const SNAPSHOTS: Shelf<PersonaSnapshots> = {
  memberKey: PERSONA_LOCAL_CACHE_KEYS.snapshots,
  visitorKey: PERSONA_LOCAL_CACHE_KEYS.anonymousSnapshots,
  none: {},
  read: (data) => (isRecord(data) ? tidySnapshots(data) : undefined),
}

/** What a member's record holds, and whose it is. A damaged one is removed. */
function readOwned<Data>(key: string, read: Shelf<Data>["read"]): { owner: string; data: Data } | undefined {
  const text = kv.getString(key)
  if (text === undefined) return undefined
  const envelope = parseJson(text)
  if (isRecord(envelope) && envelope.version === 2) {
    const owner = ownerOf(envelope.ownerUserId)
    const data = read(envelope.data)
    if (owner && data) return { owner, data }
  }
  kv.delete(key)
  return undefined
}

function readAnonymous<Data>(key: string, read: Shelf<Data>["read"]): Data | undefined {
  const text = kv.getString(key)
  if (text === undefined) return undefined
  const envelope = parseJson(text)
  const isWhole = isRecord(envelope) && envelope.version === 2 && envelope.scope === "anonymous"
  const data = isWhole ? read(envelope.data) : undefined
  if (!data) kv.delete(key)
  return data
}

function readShelf<Data>(scope: PersonaCacheScope, { memberKey, visitorKey, none, read }: Shelf<Data>): Data {
  if (scope === null) return readAnonymous(visitorKey, read) ?? none
  const owner = ownerOf(scope)
  const kept = owner && readOwned(memberKey, read)
  return kept && kept.owner === owner ? kept.data : none
}

const writeOwned = (key: string, ownerUserId: string, data: unknown): void =>
  kv.setOrThrow(key, JSON.stringify({ version: 2, ownerUserId, data }))

const changes = createListeners()
let revision = 0

/** For `useSyncExternalStore`: a number that grows whenever a done list or a result is written. */
export const personaCacheRevision = { subscribe: changes.subscribe, getSnapshot: () => revision }

/** Returns false when the scope names neither a member nor the visitor. */
function writeShelf<Data>(scope: PersonaCacheScope, shelf: Shelf<Data>, data: Data): boolean {
  const owner = ownerOf(scope)
  if (owner) writeOwned(shelf.memberKey, owner, data)
  else if (scope === null)
    kv.setOrThrow(shelf.visitorKey, JSON.stringify({ version: 2, scope: "anonymous", data }))
  else return false
  revision++
  changes.tell()
  return true
}

export function personaCacheScope(
  authLoaded: boolean,
  signedIn: boolean,
  userId: string | null | undefined,
): PersonaCacheScope {
  if (!authLoaded) return undefined
  return signedIn ? ownerOf(userId) : null
}

export const readPersonaTestsDone = (scope: PersonaCacheScope) => readShelf(scope, TESTS_DONE)

export const writePersonaTestsDone = (scope: PersonaCacheScope, ids: readonly string[]): boolean =>
  writeShelf(scope, TESTS_DONE, tidyTestIds(ids))

export const readPersonaSnapshots = (scope: PersonaCacheScope) => readShelf(scope, SNAPSHOTS)

export function savePersonaSnapshot(
  scope: PersonaCacheScope,
  test: string,
  snapshot: PersonaSnapshot,
): boolean {
  if (!safeDimId(test) || !isRecord(snapshot)) return false
  const isSaved = writeShelf(scope, SNAPSHOTS, { ...readPersonaSnapshots(scope), [test]: snapshot })
  if (isSaved && scope) noteUnsent(scope, [test])
  return isSaved
}

/** Gives the member who has just signed in what they did as a visitor. */
export function claimAnonymousPersonaDraft(ownerId: string) {
  const owner = ownerOf(ownerId)
  if (!owner) return { claimed: false, testsDone: [], snapshots: {} }
  const drafted = { testsDone: readPersonaTestsDone(null), snapshots: readPersonaSnapshots(null) }
  const claimed = drafted.testsDone.length > 0 || Object.keys(drafted.snapshots).length > 0
  if (claimed) {
    writePersonaTestsDone(owner, [...readPersonaTestsDone(owner), ...drafted.testsDone])
    writeShelf(owner, SNAPSHOTS, { ...readPersonaSnapshots(owner), ...drafted.snapshots })
    noteUnsent(owner, Object.keys(drafted.snapshots))
  }
  kv.delete(PERSONA_LOCAL_CACHE_KEYS.anonymousTestsDone)
  kv.delete(PERSONA_LOCAL_CACHE_KEYS.anonymousSnapshots)
  return { claimed, testsDone: readPersonaTestsDone(owner), snapshots: readPersonaSnapshots(owner) }
}

/** The tests whose results the service lacks, as far as that was noted for this owner. */
function notedUnsent(owner: string): readonly string[] | undefined {
  const kept = readOwned(PERSONA_LOCAL_CACHE_KEYS.dimsFlushed, (data) => readRecord(UploadSchema, data))
  if (kept?.owner !== owner) return undefined
  return "unsent" in kept.data ? kept.data.unsent : []
}

const unsentTests = (owner: string) => notedUnsent(owner) ?? Object.keys(readPersonaSnapshots(owner))

const keepUnsentTests = (owner: string, unsent: readonly string[]): void =>
  writeOwned(PERSONA_LOCAL_CACHE_KEYS.dimsFlushed, owner, unsent.length > 0 ? { unsent } : { complete: true })

function noteUnsent(ownerId: string, tests: readonly string[]): void {
  const owner = ownerOf(ownerId)
  const noted = owner && notedUnsent(owner)
  if (noted) keepUnsentTests(owner, [...new Set([...noted, ...tests])])
}

/** Whether the service has all of the member's results. */
export function personaDimsFlushed(ownerId: string): boolean {
  const owner = ownerOf(ownerId)
  return owner !== undefined && unsentTests(owner).length === 0
}

/** Notes what the service has taken. A result that has been replaced since is still to be sent. */
export function markPersonaDimsFlushed(ownerId: string, taken: readonly PersonaDim[]): void {
  const owner = ownerOf(ownerId)
  if (!owner) return
  const isTaken = ({ dim, key }: PersonaDim) => taken.some((one) => one.dim === dim && one.key === key)
  const left = personaDimsForFlush(owner).filter((result) => !isTaken(result))
  keepUnsentTests(
    owner,
    left.map(({ dim }) => dim),
  )
}

/**
 * The results that the service has yet to get, in the form in which it takes them. What it has had isn't sent
 * again: it may hold a newer one from another device.
 */
export function personaDimsForFlush(ownerId: string): PersonaDim[] {
  const owner = ownerOf(ownerId)
  if (!owner) return []
  const unsent = unsentTests(owner)
  return Object.entries(readPersonaSnapshots(owner))
    .filter(([dim]) => unsent.includes(dim))
    .map(([dim, { persona }]) => {
      const { key, title } = isRecord(persona) ? persona : {}
      const name = key || title
      return { dim, key: typeof name === "string" ? name.trim() : "" }
    })
    .filter(({ key }) => key !== "" && key.length <= PERSONA_KEY_MAX_LENGTH)
}
