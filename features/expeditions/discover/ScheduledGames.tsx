/*
 * Shows the scheduled treasure games for one campus filter as a scrolling list, in one column or
 * two. The query result is filtered down to treasure games that the viewer has not hidden, then
 * cut into rows, so the list renders rows and each row renders its cells. ReadList gets the read
 * itself along with the views for loading, failure and emptiness; the failure view reads again,
 * and the empty one hands over to onHost.
 */
import { useQuery } from "@tanstack/react-query"
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { useIsHidden } from "@/ui/hiddenItems"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { ReadList } from "@/ui/ReadList"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { useExpeditionLayout } from "../parts/useExpeditionLayout"
import { EXPEDITION_LISTS } from "../records/gameQueries"
import { type CampusFilter, expeditionListQuery } from "./discoverQueries"
import { EmptyStage, StageNotice } from "./EmptyStage"
import { ExpeditionRow } from "./ExpeditionRow"

type ScheduledGamesProps = {
  filter: CampusFilter
  /** What stands above the list's heading, and scrolls with it. */
  head: ReactNode
  onHost: () => void
}

/**
 * Cuts the list into slices by starting a new one at each index divisible by columns. Five items
 * in two columns start slices at 0, 2 and 4, giving rows of 2, 2 and 1. An empty list gives no
 * rows at all, not one empty row.
 */
const inRows = <Item,>(items: Item[], columns: number) =>
  items.flatMap((_item, at) => (at % columns === 0 ? [items.slice(at, at + columns)] : []))

export function ScheduledGames({ filter, head, onHost }: ScheduledGamesProps) {
  // The filter is part of the query key, so changing it reads another list instead of overwriting
  // this one.
  const read = useQuery(expeditionListQuery(filter))
  const isHidden = useIsHidden()
  const { contentPadding, wide } = useExpeditionLayout()
  const now = useNow()
  // Stays undefined while there is no data, so that ReadList is not given an empty list before
  // anything has been read.
  const games = read.data?.items.filter(
    ({ id, mode, joined }) => mode === "treasure" && !isHidden("expedition", id, joined),
  )

  return (
    <ReadList
      testID="expedition_index_fluid_grid_v2"
      read={read}
      refreshes={[EXPEDITION_LISTS]}
      items={games && inRows(games, wide ? 2 : 1)}
      keyExtractor={([first]) => String(first?.id)}
      contentContainerStyle={{ paddingHorizontal: contentPadding }}
      header={(refreshButton) => (
        <>
          {head}
          <View style={styles.heading}>
            <View style={styles.row}>
              <MaritimeSectionLabel title="已排期的局" />
              {refreshButton}
            </View>
            <Text variant="caption" tone="dim">
              到约定时间且达到最低人数后开局 · 白天校内公共区 · 全数字打卡
            </Text>
          </View>
        </>
      )}
      renderItem={(row) => (
        <View style={styles.row}>
          {row.map((item) => (
            <View
              key={item.id}
              testID="expedition_scheduled_grid_cell"
              style={[styles.cell, wide && styles.half]}
            >
              <ExpeditionRow item={item} now={now} />
            </View>
          ))}
        </View>
      )}
      loading={
        <EmptyStage>
          <Spinner />
        </EmptyStage>
      }
      failed={
        <StageNotice
          role="alert"
          plate="读取中断"
          title="排期局没有读出来"
          note="这不代表本周没有人办局"
          action={{ label: "重新读取 →", onPress: () => void read.refetch() }}
        />
      }
      empty={
        <StageNotice
          plate="现场空档 · 等你开局"
          title="这周还没人办局"
          note="第一个开局的人，把整个校区叫醒"
          action={{ label: "我来办第一场 →", onPress: onHost }}
        >
          <Text variant="caption" tone="dim" centered>
            只开放白天校内公共区的校园寻宝 · 满 18 周岁后参与
          </Text>
        </StageNotice>
      }
    />
  )
}

/**
 * The cap on half matters for an odd count: the lone cell of the last row has flex 1 and would
 * otherwise stretch across both columns.
 */
const styles = StyleSheet.create({
  heading: { gap: 2, marginTop: 4 },
  row: { flexDirection: "row", gap: 12 },
  cell: { flex: 1 },
  half: { maxWidth: "49.5%" },
})
