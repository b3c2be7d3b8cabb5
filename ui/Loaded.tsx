import { isValidElement, type ReactElement, type ReactNode } from "react"
import { EmptyState } from "./EmptyState"
import { ErrorCatcher } from "./ErrorCatcher"
import { LoadFailedNotice } from "./LoadFailedNotice"
import { LoadingLine } from "./LoadingLine"
import { useOwnTexts } from "./texts/locale"

const TEXTS = { loading: ["加载中…", "Loading…"], retry: ["重试 →", "Retry →"] } as const

export type WaitingTexts = {
  loading?: string | ReactElement
  /** One line for the small notice, the texts of a whole panel, or a panel with a retry of its own. */
  failed: string | { title: string; note?: string; retry?: string } | ReactElement
  failedTestID?: string
}

/** What `useQuery` and `useInfiniteQuery` tell of a read. */
export type Read<Data> = {
  data: Data | undefined
  isError: boolean
  isFetching: boolean
  refetch: () => unknown
}

/** Stands in place of a record that isn't there: still on its way, or failed with a retry. */
export function NotLoaded({ read, loading, failed, failedTestID }: WaitingTexts & { read: Read<unknown> }) {
  const t = useOwnTexts(TEXTS)
  if (!read.isError || read.isFetching) {
    return typeof loading === "object" ? loading : <LoadingLine text={loading ?? t.loading} />
  }
  if (isValidElement(failed)) return failed
  const retry = () => void read.refetch()
  if (typeof failed === "string")
    return <LoadFailedNotice testID={failedTestID} label={failed} onRetry={retry} />
  const action = { label: failed.retry ?? t.retry, onPress: retry }
  return (
    <EmptyState role="alert" testID={failedTestID} title={failed.title} note={failed.note} action={action} />
  )
}

type LoadedProps<Data> = WaitingTexts & { read: Read<Data>; children: (data: Data) => ReactNode }

/** Draws a record once it is there. What was read stays when a later read fails. */
export function Loaded<Data>({ read, children, ...texts }: LoadedProps<Data>) {
  if (read.data === undefined) return <NotLoaded read={read} {...texts} />
  const unreadable = { ...read, isError: true }
  return (
    <ErrorCatcher resetKey={read.data} fallback={<NotLoaded read={unreadable} {...texts} />}>
      <Drawn data={read.data} draw={children} />
    </ErrorCatcher>
  )
}

/** Calls `draw` below the error boundary, which catches only what its descendants throw. */
export function Drawn<Data>({ data, draw }: { data: Data; draw: (data: Data) => ReactNode }) {
  return draw(data)
}
