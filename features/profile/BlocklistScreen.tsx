/*
 * Reads the blocked members with one query and hands the result to ReadList, along with the words
 * for an empty and for a failed read. Heading and rows draw on the same items, so the count agrees
 * with the rows. The failed text says outright that blocks still hold, because a list that
 * couldn't be read must not pass for an empty one.
 */
import { useQuery } from "@tanstack/react-query"
import { blocklistQuery } from "@/core/queries/blocklist"
import { Icon } from "@/ui/Icon"
import { Page } from "@/ui/Page"
import { ListHero } from "@/ui/panels/ListHero"
import { ReadList } from "@/ui/ReadList"
import { TopBar } from "@/ui/TopBar/TopBar"
import { BlockedRow } from "./blocklist/BlockedRow"

/** Whom the member has blocked, and the way to lift a block. */
export function BlocklistScreen() {
  const read = useQuery(blocklistQuery())
  // Undefined until there is data. The title treats that like an empty list, 你的黑名单; three items
  // give 你拉黑了 3 位同学.
  const blocked = read.data?.items
  return (
    <Page header={<TopBar back />} width="narrow" textureOpacity={0.23}>
      <ReadList
        testID="blocklist"
        read={read}
        refreshes={[blocklistQuery()]}
        items={blocked}
        gap={10}
        renderItem={(member) => <BlockedRow member={member} />}
        header={(refreshButton) => (
          <ListHero
            plate="黑名单 · BLOCKED"
            title={blocked?.length ? `你拉黑了 ${blocked.length} 位同学` : "你的黑名单"}
            line="被拉黑的人在匹配 / 搜索 / 想法池 / 频道里都对你不可见 · 解除后重新可见"
            refreshButton={refreshButton}
          />
        )}
        empty={{
          picture: <Icon name="shield-checkmark" size={36} />,
          title: "你还没有拉黑任何人",
          note: "在任何人的档案页底部\n都能拉黑 / 举报，拉黑后会出现在这里",
        }}
        failed={{
          title: "黑名单没读出来",
          note: "这不代表名单是空的 · 已拉黑的人仍然生效",
          retry: "重新读取 →",
        }}
      />
    </Page>
  )
}
