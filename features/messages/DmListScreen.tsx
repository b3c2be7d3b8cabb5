/*
 * Lists the member's private conversations, one row each, under a heading that carries the refresh
 * button. `QueryList` runs the query and gets from here what to draw for rows, an empty list and a
 * failure.
 */
import { dmListQuery } from "@/core/queries/dmList"
import { Page } from "@/ui/Page"
import { QueryList } from "@/ui/QueryList"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useOwnTexts } from "@/ui/texts/locale"
import { ConvRow } from "./dmList/ConvRow"
import { DmListHeading } from "./dmList/DmListHeading"
import { EmptyDm } from "./dmList/EmptyDm"
import { useIsWide } from "./lists/useIsWide"

/**
 * Tells the member that the conversations still exist, because a failed read could otherwise be
 * taken for lost messages.
 */
const TEXTS = {
  failed: [
    "私聊列表读取失败 · 已有的对话还在",
    "Could not load messages · your existing conversations are safe",
  ],
} as const

/** The member's conversations with one other member each. */
export function DmListScreen() {
  const t = useOwnTexts(TEXTS)
  const isWide = useIsWide()
  return (
    <Page header={<TopBar />} textureOpacity={isWide ? 0.18 : 0.12}>
      <QueryList
        testID="dm-list"
        query={dmListQuery()}
        items={(list) => list.conversations}
        renderItem={(conversation) => <ConvRow item={conversation} />}
        header={(refreshButton) => <DmListHeading refreshButton={refreshButton} />}
        empty={<EmptyDm />}
        failed={t.failed}
        failedTestID="dm-list-load-failed"
      />
    </Page>
  )
}
