/*
 * Chooses one of four views from the state of the lobby query: an alert with a retry, a spinner,
 * an invitation to start a game, or the cards. Each card gets the query's `dataUpdatedAt` along
 * with its entry, because its remaining seconds only mean something from the time they were read.
 */
import type { UseQueryResult } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { Icon } from "@/ui/Icon"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import type { ExpeditionLobby } from "../records/lobby"
import { LobbyCard } from "./LobbyCard"

/** A failed poll takes the cards away: their windows are a minute long, so what was read before is worth nothing. */
export function LobbyList({ lobby }: { lobby: UseQueryResult<ExpeditionLobby> }) {
  // Asked before the data: a failed refetch leaves the earlier `data` in the result, and its cards
  // would go on showing.
  if (lobby.isError) {
    return (
      <EmptyState role="alert" title="大厅没读出来 · 这不代表没人在场">
        <Button label="重新读取 →" busy={lobby.isFetching} onPress={lobby.refetch} />
      </EmptyState>
    )
  }
  if (!lobby.data) {
    return (
      <PaperPanel contentStyle={styles.panel}>
        <Spinner />
      </PaperPanel>
    )
  }

  const entries = lobby.data.lobbies.filter(({ mode }) => mode === "treasure")
  // Counts after the filter, so a lobby holding only other modes shows the empty panel too.
  if (entries.length === 0) {
    return (
      <PaperPanel contentStyle={styles.panel}>
        <Icon name="radio" size={28} />
        <Text variant="small" tone="soft" centered>
          这会儿还没人开局。你开第一局 —— 系统会给近 30
          分钟在同校附近粗略活跃的人推一条「有人在你校发起实时局」。
        </Text>
      </PaperPanel>
    )
  }
  return (
    <>
      <MaritimeSectionLabel title="正在凑人的局" />
      {entries.map((entry) => (
        <LobbyCard key={entry.id} entry={entry} readAt={lobby.dataUpdatedAt} />
      ))}
    </>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", justifyContent: "center", gap: 8, minHeight: 120, padding: 20 },
})
