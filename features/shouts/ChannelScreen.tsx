/*
 * Shows shouts, ideas and bounties under one row of segments, with the state of all of them held
 * here. The segment, the tab and the pool's scope go down into two list hooks, whose results are
 * drawn by the same `ChannelList` with a common frame. Writes and answers are created once at this
 * level and handed to the lists. A link that names something kept in the inbox is redirected
 * instead.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { ownValue } from "@/core/ownValue"
import type { PoolScope } from "@/core/queries/poolItems"
import { ALL_SHOUTS, type Shout } from "@/core/queries/shouts"
import { Choices } from "@/ui/Choices"
import { FloatingButton } from "@/ui/FloatingButton"
import type { Href } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { Redirect } from "@/ui/Redirect"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useOwnTexts } from "@/ui/texts/locale"
import { ShoutBoostSheet } from "./boost/ShoutBoostSheet"
import { ChannelHeading } from "./channel/ChannelHeading"
import { ChannelList } from "./channel/ChannelList"
import { openPosting } from "./channel/openPosting"
import { SEGMENT_ACCENTS, SEGMENT_TEXTS, SEGMENTS, SHOUT_TABS } from "./channel/segments"
import { usePoolAnswer } from "./channel/usePoolAnswer"
import { usePoolList } from "./channel/usePoolList"
import { useShoutList } from "./channel/useShoutList"
import { useShoutWrites } from "./channel/useShoutWrites"

/** What links may name as a segment, and lies in the inbox. */
const IN_THE_INBOX: Record<string, Href> = { match: "/(tabs)/inbox?tab=match", pods: "/(tabs)/inbox?tab=pod" }

/** `seg` and `tab` say where it begins. */
type ChannelScreenProps = { seg?: string; tab?: string }

/** The open sea's public square: everybody's shouts, ideas and bounties. */
export function ChannelScreen({ seg = "", tab }: ChannelScreenProps) {
  const t = useOwnTexts(SEGMENT_TEXTS)
  // The props count at the first render alone; later the member's own presses decide. An unknown
  // name falls back to "shouts", as an unknown tab falls back to "open".
  const [segment, setSegment] = useState(SEGMENTS.find((one) => one === seg) ?? "shouts")
  const [shoutTab, setShoutTab] = useState(SHOUT_TABS.find((one) => one === tab) ?? "open")
  const [poolScope, setPoolScope] = useState<PoolScope>("public")
  // Undefined while there is nothing to boost; closing the sheet brings it back to that.
  const [boostShout, setBoostShout] = useState<Shout>()
  const cache = useQueryClient()
  // Gives the writes a way to turn to the caught shouts, for a catch that has no conversation to
  // open.
  const writes = useShoutWrites({ showCaught: () => setShoutTab("claimed-by-me") })
  const answer = usePoolAnswer()

  /** The top bar's button would otherwise open the channel on top of itself. */
  function showNewest() {
    setSegment("shouts")
    setShoutTab("open")
    // Changing the tab alone could show a cached list, so the shouts are marked stale as well.
    // Nothing waits for the reload.
    void cache.invalidateQueries(ALL_SHOUTS)
  }

  // Both lists get this same frame, so heading and segments don't differ between them.
  const frame = {
    heading: <ChannelHeading />,
    tabs: (
      <Choices
        look="segments"
        options={SEGMENTS.map((value) => ({ value, label: t[value].name, accent: SEGMENT_ACCENTS[value] }))}
        value={segment}
        onChange={setSegment}
      />
    ),
    current: segment,
  }
  // Both list hooks run at each render, since React needs the same hooks in the same order.
  // `isShown` tells them which one is on the screen.
  const shouts = useShoutList({
    isShown: segment === "shouts",
    tab: shoutTab,
    onTab: setShoutTab,
    writes,
    onBoost: setBoostShout,
  })
  // While shouts are shown, `kind` is "idea" simply because it needs a value; `isShown` is false
  // then.
  const pool = usePoolList({
    isShown: segment !== "shouts",
    kind: segment === "bounty" ? "bounty" : "idea",
    scope: poolScope,
    onScope: setPoolScope,
    answer,
  })

  // This return has to stay below the hooks: leaving earlier for some values of `seg` would change
  // how many of them run.
  const elsewhere = ownValue(IN_THE_INBOX, seg)
  if (elsewhere) return <Redirect href={elsewhere} />
  return (
    <Page header={<TopBar back onChannel={showNewest} />} width="full">
      {/* One list for all segments: its tabs keep the focus, and their place. */}
      {segment === "shouts" ? (
        <ChannelList {...shouts} frame={frame} />
      ) : (
        <ChannelList {...pool} frame={frame} />
      )}
      <FloatingButton label={t[segment].post} onPress={openPosting} />
      <ShoutBoostSheet visible shout={boostShout} surface="card" onClose={() => setBoostShout(undefined)} />
    </Page>
  )
}
