import type { Community } from "./community"

const isData = (value: object) => Object.getPrototypeOf(value) === Object.prototype

/** As JSON can hold it. What is no data, such as an open socket, is left out. */
function plain(value: unknown): unknown {
  if (typeof value !== "object" || value === null) return value
  if (Array.isArray(value) || value instanceof Map || value instanceof Set) return [...value].map(plain)
  if (!isData(value)) return undefined
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, plain(field)]))
}

/** Everything that the community holds, an entry of a collection at a time. */
export const storedRecords = ({ members, tokens, lastSeenAt, states }: Community): unknown[] =>
  [members, tokens, lastSeenAt, ...states.values()].flatMap(plain)
