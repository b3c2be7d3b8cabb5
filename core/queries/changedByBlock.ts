import { matchQuery, type Query, type QueryKey } from "@tanstack/react-query"

/**
 * What is out of date once somebody is blocked or unblocked: every record, since hardly one shows nobody. Those of a page
 * that closes with the block are read at its next opening: until then it would show the service's refusal.
 */
export const changedByBlock = (...closing: Array<{ queryKey: QueryKey }>) => [
  { queryKey: [], refetchType: "none" as const },
  { queryKey: [], predicate: (query: Query) => !closing.some((page) => matchQuery(page, query)) },
]
