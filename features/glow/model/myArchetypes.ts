import { isRecord } from "@/core/json"
import { ownValue } from "@/core/ownValue"
import { type PersonaCacheScope, readPersonaSnapshots } from "@/core/persona/personaCache"

/** The titles of the member's first three distinct results on this device. */
export function deriveMyArchetypes(doneIds: readonly string[], scope: PersonaCacheScope): string[] {
  const snapshots = readPersonaSnapshots(scope)
  const titles = doneIds.flatMap((id) => {
    const persona = ownValue(snapshots, id)?.persona
    return (isRecord(persona) && typeof persona.title === "string" && persona.title.trim()) || []
  })
  return [...new Set(titles)].slice(0, 3)
}
