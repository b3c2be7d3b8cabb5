import { matchQuery, type Query, type QueryKey } from "@tanstack/react-query"

/**
 * What is out of date once somebody is blocked or unblocked: every record, since hardly one shows nobody.
 * `closing` names those of a page that closes with the block: read at once, they would show a refusal.
 */
export const changedByBlock = (...closing: Array<{ queryKey: QueryKey }>) => [
  { queryKey: [], refetchType: "none" as const },
  { queryKey: [], predicate: (query: Query) => !closing.some((page) => matchQuery(page, query)) },
]
