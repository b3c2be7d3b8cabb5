/*
 * Lists course reviews under headings for their tiers. One query feeds the whole page: its answer
 * is flattened into a single run of rows, headings and cards mixed, so that one list can scroll
 * them together. The same answer also gives the header its content and the cards their school.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { Text } from "@/ui/Text"
import { CourseCard } from "./reviews/CourseCard"
import { DEFAULT_SCHOOL, reviewRows } from "./reviews/courseReviews"
import { REVIEWS_PAGE_TITLE } from "./reviews/look"
import { courseReviewsQuery } from "./reviews/queries"
import { ReviewsHeader } from "./reviews/ReviewsHeader"
import { TierHeading } from "./reviews/TierHeading"

/** What members report about the courses they took, grouped by how many have written. */
export function ProfsScreen() {
  // Kept in a variable so that the read and the refresh button use the same query.
  const query = courseReviewsQuery()
  const read = useQuery(query)
  const list = read.data
  // Until there is an answer the items stay undefined rather than empty, which keeps "not read"
  // apart from "nothing there". A row is a card if it has a "review" field and a heading
  // otherwise, so heading rows must never carry that field. The footer waits for the first read to
  // end, also when it ends in failure.
  return (
    <Page title={REVIEWS_PAGE_TITLE}>
      <ReadList
        read={read}
        refreshes={[query]}
        items={list && reviewRows(list)}
        keyExtractor={(row) => row.key}
        renderItem={(row) =>
          "review" in row ? (
            <CourseCard review={row.review} school={list?.school ?? DEFAULT_SCHOOL} />
          ) : (
            <TierHeading tier={row.tier} count={row.count} />
          )
        }
        header={(refreshButton) => <ReviewsHeader list={list} refreshButton={refreshButton} />}
        loading="正在打捞同学们的课程经验…"
        failed={{ title: "课程经验没读出来 · 这不是「还没有样本」", retry: "重新读取 →" }}
        empty="课程经验接入中 · 样本积累中"
        footer={
          !read.isPending && (
            <Text variant="caption" tone="dim" centered style={styles.footer}>
              样本来自同学投稿 · 仅供选课参考 · 完整经验见「课」站
            </Text>
          )
        }
      />
    </Page>
  )
}

const styles = StyleSheet.create({ footer: { paddingTop: 16 } })
