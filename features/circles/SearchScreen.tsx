import { Platform } from "react-native"
import { ALL_SEARCHES } from "@/core/queries/peopleSearch"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useText } from "@/ui/texts/locale"
import { NobodyFound, SeedingHint } from "./search/NobodyFound"
import { ResultPlate } from "./search/ResultPlate"
import { SearchPanel } from "./search/SearchPanel"
import { SearchStatus } from "./search/SearchStatus"
import { useSearch } from "./search/useSearch"

const FEW_ROWS = 2

/** Finds people outside the chat; without a text it lists those who joined last. `q` fills the field. */
export function SearchScreen({ q }: { q?: string }) {
  const t = useText()
  const search = useSearch(q)
  const { read, rows, sought } = search
  const areFew = !sought.text && !sought.school && !sought.year && rows.length > 0 && rows.length <= FEW_ROWS
  // The answer to an earlier text may stand in for this one's, but can't say that there is nobody.
  const isUnanswered = !read.data || (read.isPlaceholderData && rows.length === 0)
  return (
    <Page header={<TopBar />} textureOpacity={0.24}>
      <ReadList
        testID="search-results"
        read={read}
        refreshes={[ALL_SEARCHES]}
        items={isUnanswered ? undefined : rows}
        gap={10}
        renderItem={(person) => <ResultPlate person={person} />}
        header={(refreshButton) => (
          <>
            <SearchPanel search={search} />
            <SearchStatus search={search} refreshButton={refreshButton} />
          </>
        )}
        loading={t("search.searching")}
        empty={<NobodyFound sought={sought} />}
        failed={{
          title: t("search.readFailed"),
          note: t("search.readFailedHint"),
          retry: t("search.readFailedRetry"),
        }}
        footer={areFew && <SeedingHint />}
        initialNumToRender={20}
        maxToRenderPerBatch={20}
        windowSize={10}
        // In the browser even a list that grows shorter would take the focus from the field.
        keyboardDismissMode={Platform.OS === "web" ? "none" : "on-drag"}
      />
    </Page>
  )
}
