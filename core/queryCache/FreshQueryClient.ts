import {
  type InvalidateOptions,
  type InvalidateQueryFilters,
  type Query,
  QueryClient,
  type QueryKey,
} from "@tanstack/react-query"

/**
 * Where a record is invalidated during its very first read, React Query joins that read and takes its answer for fresh,
 * though it may be older than the change. Here the answer is shown, and the record read once more.
 */
export class FreshQueryClient extends QueryClient {
  override async invalidateQueries<Key extends QueryKey = QueryKey>(
    filters: InvalidateQueryFilters<Key> = {},
    options: InvalidateOptions = {},
  ): Promise<void> {
    const firstReads = this.getQueryCache()
      .findAll({ ...filters, fetchStatus: "fetching" })
      .filter(({ state }) => state.data === undefined)
    const readAgain = async ({ promise, queryKey }: Query): Promise<void> => {
      const hasAnswer = await promise?.then(
        () => true,
        () => false,
      )
      if (!hasAnswer) return
      await super.invalidateQueries({ queryKey, exact: true, refetchType: filters.refetchType }, options)
    }
    await Promise.all([super.invalidateQueries(filters, options), ...firstReads.map(readAgain)])
  }
}
