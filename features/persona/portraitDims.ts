import { type PersonaCacheScope, readPersonaTestsDone } from "@/core/persona/personaCache"

const idsIn = (list: unknown): string[] =>
  Array.isArray(list) ? list.flatMap((id) => (typeof id === "string" && id.trim()) || []) : []

/** The ids of the finished tests, each once: those that the device knows, then the service's further ones. */
export const mergePortraitDims = (
  remoteDims?: readonly unknown[],
  localDims?: readonly unknown[],
): string[] => [...new Set([...idsIn(localDims), ...idsIn(remoteDims)])]

/** The same, with the list that this device holds for the scope. */
export const mergedPortraitDims = (remoteDims: readonly unknown[] | undefined, scope: PersonaCacheScope) =>
  mergePortraitDims(remoteDims, readPersonaTestsDone(scope))
