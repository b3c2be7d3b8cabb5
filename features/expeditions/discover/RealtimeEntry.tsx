/*
 * Offers the way into the live lobby and shows whether games are gathering there. A small peek at
 * the lobby is polled for the chosen campus filter, and its result picks one of four looks: an
 * error link, a loading line, a panel for live games or a quiet line. Each look except the loading
 * line opens the same lobby page.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { track } from "@/core/telemetry/track"
import { Icon } from "@/ui/Icon"
import { LoadingLine } from "@/ui/LoadingLine"
import { openPage, useIsFocused } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { type CampusFilter, campusOf, type LobbyPeek, lobbyPeekQuery } from "./discoverQueries"

const POLL_MS = 20_000

/** The way into the lobby: a quiet line, which becomes a panel while games are gathering players. */
export function RealtimeEntry({ filter, wide }: { filter: CampusFilter; wide: boolean }) {
  // Polling is enabled only while this screen has focus, so a page left open beneath another does
  // not keep asking.
  const refetchInterval = useIdlePolling(POLL_MS, { enabled: useIsFocused() })
  const { data: peek, isError } = useQuery({ ...lobbyPeekQuery(filter), refetchInterval })
  // The lobby opens on the campus that campusOf derives from the filter, so the choice made here
  // carries over.
  const openLobby = () => openPage({ pathname: "/expedition/lobby", params: { campus: campusOf(filter) } })

  // Checked before peek, because after a failed poll the query still holds the last count, which
  // may no longer be true.
  if (isError) {
    return (
      <TextLink
        label="实时大厅状态未读到 · 点此进入重试 →"
        tone="danger"
        bold
        onPress={openLobby}
        style={styles.note}
      />
    )
  }
  if (!peek) {
    return <LoadingLine inline text="正在读取实时大厅…" style={styles.note} />
  }

  // Defined below the two early returns because the event needs peek.live; the error link has no
  // count to report and calls openLobby directly.
  const enter = () => {
    track("expedition_lobby_open", { from: "discover", live: peek.live })
    openLobby()
  }
  if (peek.live > 0) {
    return (
      <Pressable aria-label="实时大厅 · 现在开一局" onPress={enter}>
        <Gathering peek={peek} wide={wide} />
      </Pressable>
    )
  }
  return (
    <Pressable aria-label="实时大厅 · 在校可发起一局" onPress={enter} style={styles.line}>
      <Icon name="flash" />
      <Text variant="small" tone="brass" bold style={styles.words}>
        实时大厅 · 在校就能发起一局
      </Text>
      <Text variant="small" tone="brass">
        →
      </Text>
    </Pressable>
  )
}

function Gathering({ peek: { live, minNeed }, wide }: { peek: LobbyPeek; wide: boolean }) {
  // A missing minNeed or one of 0 falls back to the general sentence, while 1 reads as one player
  // short.
  const call =
    minNeed && minNeed > 0 ? `差 ${minNeed} 人就开一局 · 到校定位补位。` : "现场两个人就能开 · 到校定位补位。"
  // Count and text stand side by side when wide and stacked otherwise; the narrow form allows the
  // text a third line.
  return (
    <DarkGoldPanel screws={false} contentStyle={styles.panel}>
      <View style={styles.row}>
        <View style={styles.dot} />
        <BrassPlate>现在开一局 · NOW</BrassPlate>
      </View>
      <View style={wide && styles.row}>
        <Text variant="heading" tone="onDark" style={styles.count}>
          <Text variant="display" tone="gold">
            {live}
          </Text>
          {" 局正在凑人"}
        </Text>
        <Text variant="small" tone="onDarkDim" numberOfLines={wide ? 2 : 3} style={styles.words}>
          {call}60 秒不足则本次结束，不会擅自替你预约。
        </Text>
      </View>
      <View style={styles.row}>
        <Icon name="flash" color={MARITIME.brassLight} filled />
        <Text variant="small" tone="gold" bold>
          进实时大厅补位 →
        </Text>
      </View>
    </DarkGoldPanel>
  )
}

/**
 * The minimum width of count keeps the text beside it from shifting as the number changes, as long
 * as the count fits within 176.
 */
const styles = StyleSheet.create({
  note: { minHeight: 40, paddingHorizontal: 4 },
  line: { minHeight: 40, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 4 },
  words: { flexShrink: 1 },
  panel: { gap: 8, padding: 18 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: MARITIME.vermilion },
  count: { minWidth: 176, lineHeight: 38 },
})
