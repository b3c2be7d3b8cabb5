import type { Read } from "@/ui/Loaded"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

type CardNotLoadedProps = { read: Read<unknown>; loading?: string; failed: string }

/** Stands in a card in place of its record: a line while that is on its way, a retry once the read has failed. */
export function CardNotLoaded({ read, loading, failed }: CardNotLoadedProps) {
  const t = useOwnTexts({ loading: ["加载中…", "Loading…"] })
  if (read.isError && !read.isFetching)
    return <LoadFailedNotice compact label={failed} onRetry={read.refetch} />
  return (
    <Text variant="small" tone="dim">
      {loading ?? t.loading}
    </Text>
  )
}
