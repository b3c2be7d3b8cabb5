import { infiniteQueryOptions, type QueryKey, queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { assertDone } from "../api/actions"
import { api } from "../api/api"

type Schema<Output> = v.GenericSchema<unknown, Output>

/** Reads a record from the service. A refusal and an answer that doesn't fit the schema are thrown. */
export const readFromService = async <Output>(path: string, schema: Schema<Output>): Promise<Output> =>
  v.parse(schema, assertDone(await api(path)))

type RecordMeta = {
  /**
   * The device keeps a copy for a day, which the next start of the app shows until the service has answered. Not for the
   * member's account (`/api/me`), invite code, check-ins, reflections and reports, nor for what tells where somebody stands,
   * lies behind a pass or must be read afresh, nor for a list of everybody: in a large community that fills the device.
   * "at once" is for what no answer brings back: a reload right after a change must still find it.
   */
  keptOnDevice?: true | "at once"
}

declare module "@tanstack/react-query" {
  interface Register {
    queryMeta: RecordMeta
  }
}

type ServerRecord<Output> = RecordMeta & {
  key: QueryKey
  schema: Schema<Output>
  staleTime?: number
  enabled?: boolean
  retry?: boolean | number
}

/** The one definition of a server record: key, request and reader. */
export const serverQuery = <Output>({
  key,
  path,
  schema,
  keptOnDevice,
  ...freshness
}: ServerRecord<Output> & {
  /** A function where it holds an id from an address: one that `apiPath` refuses then fails the read, not the screen. */
  path: string | (() => string)
}) =>
  queryOptions({
    queryKey: key,
    queryFn: async () => readFromService(typeof path === "string" ? path : path(), schema),
    meta: { keptOnDevice },
    ...freshness,
  })

export type ServerQuery<Output> = ReturnType<typeof serverQuery<Output>>

type PagedRecord<Page> = ServerRecord<Page> & {
  /** The first page has no cursor. */
  path: (cursor: string | null) => string
  /** Null after the last page. */
  nextCursor: (page: Page, pages: Page[]) => string | null
}

/** A server record that comes page by page. */
export const pagedQuery = <Page>({
  key,
  path,
  schema,
  nextCursor,
  keptOnDevice,
  ...freshness
}: PagedRecord<Page>) =>
  infiniteQueryOptions({
    queryKey: key,
    queryFn: ({ pageParam }) => readFromService(path(pageParam), schema),
    initialPageParam: null as string | null,
    getNextPageParam: nextCursor,
    meta: { keptOnDevice },
    ...freshness,
  })

export type PagedQuery<Page> = ReturnType<typeof pagedQuery<Page>>
