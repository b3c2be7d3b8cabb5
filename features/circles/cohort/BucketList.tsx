/*
 * Lists the members of one picked cohort bucket, page by page, under a heading with a way back to
 * the choice of buckets. The bucket's kind and value build the query, and each loaded member
 * becomes a row keyed by user id. Failure offers a retry, while an empty bucket offers an
 * invitation instead.
 */
import { useInfiniteQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { ALL_COHORTS, type CohortKind, cohortMembersQuery } from "@/core/queries/cohorts"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { PagedList } from "@/ui/PagedList"
import { Text } from "@/ui/Text"
import { CohortQueryError } from "./CohortQueryError"
import { MemberRow } from "./MemberRow"

/**
 * The kind and value select the members; the label is only shown as the heading.
 */
export type Bucket = { by: CohortKind; value: string; label: string }

export function BucketList({ bucket, onLeave }: { bucket: Bucket; onLeave: () => void }) {
  const query = cohortMembersQuery(bucket.by, bucket.value)
  // The hook is here for its refetch alone. The list gets the same query object, so a retry renews
  // the cache entry under that query's key.
  const { refetch } = useInfiniteQuery(query)
  return (
    <PagedList
      testID="cohort-members"
      query={query}
      refreshes={[ALL_COHORTS]}
      items={(pages) => pages.flatMap(({ items }) => items)}
      keyExtractor={({ userId }) => userId}
      gap={8}
      renderItem={(member) => <MemberRow member={member} />}
      header={(refreshButton) => (
        <View>
          <View style={styles.line}>
            <Button look="link" icon="chevron-back" label="换一组" onPress={onLeave} />
            {refreshButton}
          </View>
          <Text role="heading" variant="title">
            {bucket.label}
          </Text>
          <Text variant="small" tone="dim">
            都是真实填了画像的校友 · 点开看档案 / 打招呼
          </Text>
        </View>
      )}
      more={{ label: "看更多同学 ↓", loading: "读取中…" }}
      failed={<CohortQueryError title="这组同学暂时没加载出来" onRetry={() => refetch()} />}
      empty={{
        title: "这组还没有填好画像的同学",
        note: "拉认识的进来,这组就热闹了",
        action: { label: "邀请这组同学 →", onPress: () => openPage("/fleet-invite") },
      }}
    />
  )
}

const styles = StyleSheet.create({ line: { flexDirection: "row", alignItems: "center" } })
