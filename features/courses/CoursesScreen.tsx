/*
 * Shows the searchable course directory, and keeps it usable when the service can't be read. The
 * answer is merged with the built-in catalog, the relay looks for its course in that merged list,
 * and the filters then decide which rows are shown. The filter state lives here because the filter
 * bar, the list and the button of the empty state all depend on it.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { Notice } from "@/ui/Notice"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { Text } from "@/ui/Text"
import { DirectoryBar } from "./directory/DirectoryBar"
import { DirectoryCard } from "./directory/DirectoryCard"
import { DirectoryFilters } from "./directory/DirectoryFilters"
import { DirectoryHero } from "./directory/DirectoryHero"
import { directoryOf, visibleCourses, WHOLE_DIRECTORY } from "./directory/directoryRules"
import { RelayPanel } from "./directory/RelayPanel"
import { useRelayLanding } from "./directory/useRelayLanding"
import { coursesQuery } from "./record/queries"

/** Each count is a request of its own. */
const COUNTED_ROWS = 20

/**
 * Used twice: in the notice above the rows, and as the list's own failure text.
 */
const FAILED = "课程目录没读到 · 下面是内置清单，可能不是最新的"

export function CoursesScreen() {
  const read = useQuery(coursesQuery())
  // Runs without an answer too, so everything below works on a list and never on undefined.
  const courses = directoryOf(read.data?.courses)
  const relay = useRelayLanding(courses)
  // The empty state's button sets this same starting value again, which clears the search and the
  // filters in one step.
  const [narrowing, setNarrowing] = useState(WHOLE_DIRECTORY)
  // The relay's target goes in beside the filters, so it must be worked out before this line.
  const shown = visibleCourses(courses, narrowing, relay.target)
  // One element for two places in the list below. The title looks at the search text alone:
  // filters that leave nothing without a search get the second wording.
  const empty = (
    <EmptyState
      title={narrowing.search ? "没找到这门课" : "课程目录正在准备"}
      note="换一个课程名、方向或观点试试。"
      action={{ label: "清空筛选", onPress: () => setNarrowing(WHOLE_DIRECTORY) }}
    />
  )
  // Rows without an id fall back to their index as key, since several empty ids would clash. The
  // target row is found by object identity, so the relay has to return an element of this very
  // list, not a copy. Rows 0 to 19 read their count; later ones don't.
  return (
    <Page header={<DirectoryBar isFromVexo={relay.isFromVexo} />}>
      <ReadList
        read={read}
        refreshes={[coursesQuery()]}
        items={shown}
        keyExtractor={({ id }, index) => id || String(index)}
        initialNumToRender={10}
        maxToRenderPerBatch={20}
        windowSize={9}
        header={(refreshButton) => (
          <>
            {read.isError && (
              <Notice tone="warning" text={FAILED}>
                <Button
                  look="outline"
                  size="small"
                  label="重试 →"
                  busy={read.isFetching}
                  onPress={() => read.refetch()}
                />
              </Notice>
            )}
            <DirectoryHero courses={courses} />
            {relay.hasItem && <RelayPanel {...relay} read={read} />}
            <DirectoryFilters
              courses={courses}
              shownCount={shown.length}
              narrowing={narrowing}
              onChange={setNarrowing}
              refreshButton={refreshButton}
            />
          </>
        )}
        renderItem={(course, index) => (
          <DirectoryCard
            course={course}
            isTarget={course === relay.target}
            readsCount={index < COUNTED_ROWS}
            onOpen={relay.open}
          />
        )}
        failed={FAILED}
        empty={empty}
        // Also after a failed read: the catalog stands in, so only the filters can have emptied the list.
        ListEmptyComponent={empty}
        footer={
          shown.length > 0 && (
            <Text variant="caption" tone="dim" centered>
              课程信息来自公开课表与真实课程笔记 · 人数只展示真实记录
            </Text>
          )
        }
      />
    </Page>
  )
}
