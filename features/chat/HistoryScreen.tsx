/*
 * Lists the member's earlier questions, today's section first and the older periods below it. The
 * two parts come from separate reads, `useTodaysQuestions` and `historyQuery`, so one can be on
 * screen while the other is loading or has failed.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { clockOf } from "@/core/localTime"
import { useUser } from "@/core/session/InviteAuthProvider"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { NotLoaded } from "@/ui/Loaded"
import { LoadingLine } from "@/ui/LoadingLine"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { HistorySection } from "./history/HistorySection"
import { historyQuery } from "./history/historyQuery"
import { useTodaysQuestions } from "./history/useTodaysQuestions"

/** The questions that the member put to the captain: today's from the device, earlier ones from the service. */
export function HistoryScreen() {
  // Undefined while no user is known. Both reads below are called even then, as hooks must be, and
  // the check on `memberId` further down keeps the notice for the earlier part off the screen.
  const memberId = useUser().user?.id
  // Undefined means not read yet, and an empty array means that nothing was asked today. The
  // section draws a different child for each, so the two must not be merged.
  const today = useTodaysQuestions(memberId)
  // The notice depends on missing `data` and not on the error, so periods already read stay
  // visible if a later refetch fails.
  const earlier = useQuery(historyQuery(memberId))
  const bar = (
    <ClosingHeader plain title="对话历史" close={{ label: "关闭 ✕", onPress: () => goBack("/(tabs)/me") }} />
  )
  // Periods use their label as the React key, so no two of them may share one.
  return (
    <Page header={bar} width="narrow" textureOpacity={0}>
      <PageScroll gap={24} style={styles.ground}>
        <HistorySection label="今天" items={today?.map(({ q, t }) => ({ q, label: clockOf(t) })) ?? []}>
          {!today && <LoadingLine text="加载中…" />}
          {today?.length === 0 && (
            <Text variant="body" tone="dim" centered style={styles.empty}>
              还没有对话——去问问 AI 吧。
            </Text>
          )}
        </HistorySection>
        {memberId && !earlier.data && (
          <NotLoaded
            read={earlier}
            loading="加载中…"
            failed={{ title: "更早的对话没读出来", note: "记录都还在" }}
          />
        )}
        {earlier.data?.periods.map((period) => (
          <HistorySection key={period.label} {...period} />
        ))}
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: MARITIME.background },
  empty: {
    padding: 24,
    borderWidth: 1,
    borderColor: MARITIME.hairline,
    borderRadius: 10,
    backgroundColor: MARITIME.surface,
  },
})
