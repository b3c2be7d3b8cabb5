/*
 * Renders the list's heading with the number of canteens and, after a failed read, a notice that
 * can be pressed to try again. The count, the sync state and the failure come from usePublicSpots,
 * and the notice hands its press to that hook's retry, which repeats just the reads that failed.
 */
import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideHeading } from "../../guide/GuideHeading"
import { useGuide } from "../../guide/useGuide"
import type { PublicSpots } from "./usePublicSpots"

/**
 * The keys are the outcomes of failedRead in usePublicSpots. Its undefined outcome has no text
 * here, since the notice is not drawn then.
 */
const FAILURE_TEXT = {
  both: "实时热度和同学评价都没读到 · 下面是示例",
  popularity: "实时热度没读到 · 下面的热度是示例",
  reviews: "同学评价没读到 · 其余照常",
}

/**
 * Picking from PublicSpots ties these props to the hook, so a new kind of failure without a text
 * is a type error.
 */
type SpotListHeadingProps = Pick<PublicSpots, "isSyncing" | "failed" | "retry"> & { count: number }

/** Above the cards: how many they are, and what could not be read for them. */
export function SpotListHeading({ count, isSyncing, failed, retry }: SpotListHeadingProps) {
  const { shortName, accent } = useGuide()
  return (
    <>
      <GuideHeading
        eyebrow={`${shortName} · 食堂全册`}
        title={`${shortName}当前食堂与餐厅`}
        note="每处都拆成位置与业态、约饭建议、避坑提醒和学生真实评价"
      >
        <Text variant="small" tone="soft">
          <Text variant="title" style={{ color: accent }}>
            {count}
          </Text>{" "}
          处{isSyncing && " · 同步中"}
        </Text>
      </GuideHeading>
      {failed && (
        <Pressable onPress={retry} style={styles.notice}>
          <Text aria-live="polite" variant="small" tone="warning" style={styles.words}>
            {FAILURE_TEXT[failed]}
          </Text>
          <Text variant="small" tone="warning" bold>
            重试 →
          </Text>
        </Pressable>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: withAlpha(MARITIME.warning, 0.3),
    backgroundColor: MARITIME.warningSoft,
  },
  words: { flex: 1 },
})
