/*
 * Lists the touches the member received and tells useEchoVisit when they have really been read.
 * The one query feeds the heading, which gets the whole answer, and the rows, which get only its
 * touches.
 */
import { useQuery } from "@tanstack/react-query"
import { EVERY_ECHO, echoPageQuery } from "@/core/queries/echo"
import { Icon } from "@/ui/Icon"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { TopBar } from "@/ui/TopBar/TopBar"
import { EchoHeading } from "./echo/EchoHeading"
import { TouchRow } from "./echo/TouchRow"
import { useEchoVisit } from "./echo/useEchoVisit"

/** The signals that pointed at the member while they were away. */
export function EchoScreen() {
  const read = useQuery(echoPageQuery())
  // Success alone isn't enough: an answer cached from an earlier visit is a success too, before
  // this visit has fetched anything. The visit counts as read once a fetch made since mounting has
  // succeeded and none is under way.
  useEchoVisit({ isRead: read.isSuccess && read.isFetchedAfterMount && !read.isFetching })
  return (
    <Page header={<TopBar back />} width="narrow">
      <ReadList
        testID="echo"
        read={read}
        refreshes={[EVERY_ECHO]}
        items={read.data?.touches.items}
        gap={10}
        renderItem={(touch) => <TouchRow touch={touch} />}
        header={(refreshButton) => <EchoHeading echo={read.data} refreshButton={refreshButton} />}
        empty={{
          picture: <Icon name="radio" size={36} />,
          title: "还没有人轻触过你",
          note: "多在圈子里露面、把画像补完整\n被看到的人,回声才会响",
        }}
        failed={{
          title: "回声没读出来",
          note: "这不代表没有人轻触你 · 只是这次没取到数据",
          retry: "重新读取 →",
        }}
      />
    </Page>
  )
}
