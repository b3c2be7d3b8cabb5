/*
 * Polls one campus's realtime games and lays them out beside the panel for starting one. The
 * campus lives in the route: a choice rewrites the address, the new prop changes the query, and
 * the panels follow. One polling interval drives both the lobby and the nearby activity, so they
 * slow down or stop together. The pull to refresh and the button share one refresh as well.
 */
import { useQuery } from "@tanstack/react-query"
import { useEffect } from "react"
import { StyleSheet, View } from "react-native"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { track } from "@/core/telemetry/track"
import { setRouteParams, useIsFocused } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { RefreshButton } from "@/ui/RefreshButton"
import { useRefresh } from "@/ui/useRefresh"
import { ActiveExpeditionResumeCard } from "./lobby/ActiveExpeditionResumeCard"
import { ActivityPanel } from "./lobby/ActivityPanel"
import { CreatePanel } from "./lobby/CreatePanel"
import { LobbyList } from "./lobby/LobbyList"
import { useNearbyActivity } from "./lobby/useNearbyActivity"
import { ExpeditionCampusChoices } from "./parts/ExpeditionCampusChoices"
import { useExpeditionLayout } from "./parts/useExpeditionLayout"
import { lobbyQuery } from "./records/lobby"
import type { ExpeditionCampus } from "./rules/vocabulary"

const POLL_MS = 8_000

/** The realtime games of one campus that still gather players, and the way to start one. */
export function ExpeditionLobbyScreen({ campus }: { campus: ExpeditionCampus }) {
  const { contentPadding, gap, wide, lobbyMinHeight } = useExpeditionLayout()
  // Polling is tied to the focus, so a lobby that lies under another screen doesn't go on asking.
  const refetchInterval = useIdlePolling(POLL_MS, { enabled: useIsFocused() })
  // A failed poll leaves the last data in the query, so the resume card can stay while `isError`
  // tells the activity panel of the failure.
  const lobby = useQuery({ ...lobbyQuery(campus), refetchInterval })
  const nearby = useNearbyActivity(campus, refetchInterval)
  const refresh = useRefresh([lobbyQuery(campus)])

  // Counts an opening for the first campus and again after each change of campus, since `campus`
  // is the dependency.
  useEffect(() => {
    track("expedition_lobby_open", { campus })
  }, [campus])

  // The nearby activity is told to forget while the old campus is still in the address; the new
  // one arrives as a prop only with the next render.
  function chooseCampus(chosen: ExpeditionCampus) {
    nearby.forget()
    setRouteParams({ campus: chosen })
  }

  return (
    <Page title="实时大厅" backTo="/expedition" width="wide">
      <PageScroll refresh={refresh} contentContainerStyle={{ paddingHorizontal: contentPadding }}>
        {lobby.data?.myActive && <ActiveExpeditionResumeCard entry={lobby.data.myActive} />}
        <View
          testID="expedition_lobby_full_viewport_layout_v2"
          style={[{ gap, minHeight: lobbyMinHeight }, wide && styles.columns]}
        >
          <View style={[styles.games, wide && styles.wideGames]}>
            <View style={styles.campuses}>
              <ExpeditionCampusChoices look="chips" value={campus} onChange={chooseCampus} />
              <RefreshButton {...refresh} />
            </View>
            <ActivityPanel campus={campus} nearby={nearby} hasLobbyFailed={lobby.isError} />
            <LobbyList lobby={lobby} />
          </View>
          <View style={wide && styles.wideCreate}>
            <CreatePanel campus={campus} />
          </View>
        </View>
      </PageScroll>
    </Page>
  )
}

/**
 * The shares 1.18 and 0.82 add up to 2, so the games get 59 percent of the free width and the form
 * 41.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: "row" },
  campuses: { flexDirection: "row", alignItems: "center" },
  games: { gap: 14 },
  wideGames: { flex: 1.18 },
  wideCreate: { flex: 0.82 },
})
