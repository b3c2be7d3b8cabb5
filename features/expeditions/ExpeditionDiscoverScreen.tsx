/*
 * Shows the scheduled games under a head that holds the realtime peek, the archive entry, the
 * campus filter and the host button. The chosen campus is kept here because three things read it:
 * the peek, the list and the address of the host's form. The head is built as an element and
 * handed to the list, which places it.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { openPage } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { ListHero } from "@/ui/panels/ListHero"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ArchiveEntry } from "./discover/ArchiveEntry"
import { type CampusFilter, campusOf } from "./discover/discoverQueries"
import { RealtimeEntry } from "./discover/RealtimeEntry"
import { ScheduledGames } from "./discover/ScheduledGames"
import { CAMPUS_LABEL } from "./rules/vocabulary"

/**
 * "all" belongs to the filter alone and names no campus, so `campusOf` has to turn the filter into
 * one before it goes into an address.
 */
const FILTERS = [
  { value: "all", label: "全清北" },
  { value: "zur", label: CAMPUS_LABEL.zur },
  { value: "dod", label: CAMPUS_LABEL.dod },
] as const

/**
 * In the unit of the responsive width, and inclusive: 760 gets the wide entry, 759 the narrow one.
 */
const WIDE_ENTRY_FROM = 760

/** The entrance to the expeditions: the scheduled games, and the ways to the lobby, the archive and the host's form. */
export function ExpeditionDiscoverScreen() {
  const [filter, setFilter] = useState<CampusFilter>("all")
  const width = useResponsiveWidth()

  // Both ways to the form pass through here, and `from` tells the telemetry whether it was the
  // button in the head or the one of the empty list.
  function host(from: "discover" | "empty") {
    track("expedition_host_open", { from })
    openPage({ pathname: "/expedition/host", params: { campus: campusOf(filter) } })
  }

  const head = (
    <>
      <ListHero
        plate="实景局 · FIELD"
        title="下楼就能玩一局"
        line="校园寻宝内测 —— 组队闯真实点位、打卡解线索、出战报海报；追踪战通过隐私与玩法验收前暂不开放。"
      />
      <RealtimeEntry filter={filter} wide={width >= WIDE_ENTRY_FROM} />
      <ArchiveEntry />
      <View style={styles.controls}>
        <Choices label="校区" options={FILTERS} value={filter} onChange={setFilter} style={styles.filters} />
        <Button size="small" icon="add" label="办一场" onPress={() => host("discover")} />
      </View>
    </>
  )
  return (
    <Page header={<TopBar back />} width="full">
      <ScheduledGames filter={filter} head={head} onHost={() => host("empty")} />
    </Page>
  )
}

const styles = StyleSheet.create({
  controls: { flexDirection: "row", alignItems: "center", gap: 8 },
  filters: { flex: 1 },
})
