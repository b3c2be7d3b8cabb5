import { useQuery } from "@tanstack/react-query"
import type { ServerQuery } from "@/core/queries/serverQuery"
import { type ListProps, ReadList } from "./ReadList"

type QueryListProps<Data, Item> = ListProps<Item> & {
  query: ServerQuery<Data>
  items: (data: Data) => readonly Item[]
}

/** A page's list of server records, with all its states: loading, failed with a retry, empty, refreshing. */
export function QueryList<Data, Item>({
  query,
  items,
  refreshes = [query],
  ...list
}: QueryListProps<Data, Item>) {
  const read = useQuery(query)
  const shown = read.data === undefined ? undefined : items(read.data as Data)
  return <ReadList refreshes={refreshes} {...list} read={read} items={shown} />
}
