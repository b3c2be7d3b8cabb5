import type { Person } from "./names"

const MOST_REMEMBERED = 400

/** A reader that reads each text once: with every message the whole talk is gone through anew, by each of its cards. */
export function remembered<T>(
  read: (text: string, members: readonly Person[], meant?: Person) => T,
): typeof read {
  const known = new WeakMap<readonly Person[], Map<string, T>>()
  return (text, members, meant) => {
    const ofMembers = known.get(members) ?? new Map<string, T>()
    const key = meant ? `${meant.id}\n${text}` : text
    if (ofMembers.has(key)) return ofMembers.get(key) as T
    const result = read(text, members, meant)
    if (ofMembers.size >= MOST_REMEMBERED) ofMembers.clear()
    known.set(members, ofMembers.set(key, result))
    return result
  }
}
