import type { UseQueryResult } from "@tanstack/react-query"

/** For records that speak of today, read with `refetchOnMount: "always"`: the cached one may be yesterday's. */
export const answerOfThisStay = <Data>({ data, isFetchedAfterMount, isError }: UseQueryResult<Data>) =>
  isFetchedAfterMount && !isError ? data : undefined
