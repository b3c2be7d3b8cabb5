import type { Read } from "@/ui/Loaded"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Text } from "@/ui/Text"

type CardNotLoadedProps = { read: Read<unknown>; loading?: string; failed: string }

/** Stands in a card in place of its record: a line while that is on its way, a retry once the read has failed. */
export function CardNotLoaded({ read, loading = "加载中…", failed }: CardNotLoadedProps) {
  if (read.isError && !read.isFetching)
    return <LoadFailedNotice compact label={failed} onRetry={read.refetch} />
  return (
    <Text variant="small" tone="dim">
      {loading}
    </Text>
  )
}
