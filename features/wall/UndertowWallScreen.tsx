/*
 * Shows the whole wall as a paged list with filters, and opens the form for a new post. The chosen
 * filter drives the list's query and also presets the topic of a new post. The form can be opened
 * from the floating button or from the empty list, and both go through `compose`.
 */
import { useState } from "react"
import { FloatingButton } from "@/ui/FloatingButton"
import { useIsHidden } from "@/ui/hiddenItems"
import { Page } from "@/ui/Page"
import { PagedList } from "@/ui/PagedList"
import { ListHero } from "@/ui/panels/ListHero"
import { TopBar } from "@/ui/TopBar/TopBar"
import { ComposeModal } from "./composer/ComposeModal"
import { PostCard } from "./list/PostCard"
import { WallFilters } from "./list/WallFilters"
import { EVERY_WALL, type WallFilter, wallQuery } from "./record/undertowPost"

/**
 * The words make clear that posts couldn't be fetched, so a failure isn't mistaken for an empty
 * wall.
 */
const FAILED = { title: "潮下没读出来", note: "这不代表这里很静 · 只是这次没取到帖子", retry: "重新读取 →" }

/** The anonymous wall, where everybody asks everybody. */
export function UndertowWallScreen() {
  // Hidden posts are filtered out while the pages are flattened, so hiding one takes effect
  // without reading the wall again.
  const isHidden = useIsHidden()
  // An empty object sets no filter, and `filter.topic` is then undefined, so the form opens
  // without a preset topic.
  const [filter, setFilter] = useState<WallFilter>({})
  const [isComposing, setIsComposing] = useState(false)
  const compose = () => setIsComposing(true)

  // The form exists only while `isComposing` is true. Keeping it mounted and merely hidden would
  // hold on to the topic it was first opened with. The list refreshes by `EVERY_WALL`, not just by
  // the query of the current filter.
  return (
    <Page header={<TopBar back />} textureOpacity={0.23} membersOnly>
      <PagedList
        testID="undertow-wall"
        query={wallQuery(filter)}
        refreshes={[EVERY_WALL]}
        items={(pages) =>
          pages.flatMap(({ items }) => items).filter(({ id }) => !isHidden("undertow_post", id))
        }
        keyExtractor={({ id }) => id}
        renderItem={(post) => <PostCard post={post} />}
        gap={10}
        initialNumToRender={5}
        maxToRenderPerBatch={2}
        windowSize={7}
        header={(refreshButton) => (
          <>
            <ListHero
              plate="潮下 · UNDERTOW"
              title="潮面上递名片，潮下说真话"
              line="所有人问所有人 · 匿名只对同学、后台永远知道你是谁 · 一句「我也是」价值千金"
              refreshButton={refreshButton}
            />
            <WallFilters filter={filter} onChange={setFilter} />
          </>
        )}
        failed={FAILED}
        empty={{
          title: "潮下还很静",
          note: "第一个把面具摘下来的人，往往被最多人「我也是」",
          action: { label: "丢第一句真话 →", onPress: compose },
        }}
      />
      <FloatingButton icon="add" label="问所有人" description="发帖 · 问所有人" onPress={compose} />
      {isComposing && <ComposeModal presetTopic={filter.topic} onClose={() => setIsComposing(false)} />}
    </Page>
  )
}
