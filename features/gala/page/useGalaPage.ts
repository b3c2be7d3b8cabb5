/*
 * Joins the member's records, the wall and the clock into one set of facts, and hands them out
 * with the page's actions as `state` and `actions`. The phase is settled first, since the facts
 * and the view are both derived from it. The view's jumps are then passed to the hooks that move
 * the page, so `usePageView` has to run before them.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { galaPhaseMax } from "@/core/gala/clock"
import { events, track } from "@/core/telemetry/track"
import { openThread } from "@/ui/navigation"
import { DEPARTURES, openAnswerPage } from "../actions/departures"
import { useCoffeeAsks } from "../actions/useCoffeeAsks"
import { useConnectionActions } from "../actions/useConnectionActions"
import { useFollowUps } from "../actions/useFollowUps"
import { useLighting } from "../actions/useLighting"
import { usePickName } from "../actions/usePickName"
import { useShellTasks } from "../actions/useShellTasks"
import { reloadGalaWall } from "../gate/useWall"
import type { GalaMutualPerson, GalaRelaySnapshot } from "../records/me"
import type { GalaWall } from "../records/wall"
import type { AnswerPlace } from "../rules/meetings"
import { galaConnectionDraftForPeer } from "../rules/openers"
import { galaFacts, ticketOn } from "./galaFacts"
import { useCodexRead } from "./useCodexRead"
import { useLocalPhase } from "./useGalaClock"
import { galaMeQuery, reloadGalaMe, reloadGalaProfile, type useMemberRecords } from "./useMemberRecords"
import { usePageView } from "./usePageView"

export type GalaPageSource = {
  pass: string
  wall: GalaWall
  member: ReturnType<typeof useMemberRecords>
  focus: string | undefined
  hostMode: boolean
}

/**
 * The meetup may be left out, so a caller that knows only the conversation and the ticket can open
 * it too, as the daily match does.
 */
type Acquaintance = Pick<GalaMutualPerson, "convId" | "ticketId"> & Partial<Pick<GalaMutualPerson, "meetup">>

/** All that the open page holds and does. Its sections only show the one and call the other. */
export function useGalaPage({ pass, wall, member, focus, hostMode }: GalaPageSource) {
  const cache = useQueryClient()
  // The local phase redraws the page when the device's clock crosses into another one, without a
  // new wall having to come.
  const phase = galaPhaseMax(wall.phase, useLocalPhase())
  const facts = galaFacts({ ...member, pass, wall, phase })
  // A visitor and a failed record both count as not loading, so a jump then scrolls at once.
  const { viewing, route, moves } = usePageView({ phase, focus, isLoading: member.meState === "loading" })
  const { codexRead, markCodexRead } = useCodexRead()
  // Here and not in its tab, which closes when the evening goes on.
  const [isBioOpen, setIsBioOpen] = useState(false)
  // Only the id is held. The ticket is looked up in the present wall on each draw, and one that
  // the wall lacks gives a `selectedPerson` of null.
  const [selectedId, setSelectedId] = useState<string | null>(null)

  /** Opens the person sheet, in every phase. */
  function openPerson(ticketId: string): void {
    track(events.galaMemberOpen, { phase })
    setSelectedId(ticketId)
  }

  /** With the ten minutes where those are agreed. */
  function openConversation({ convId: id, ticketId, meetup }: Acquaintance): void {
    const draft = galaConnectionDraftForPeer(ticketOn(wall, ticketId), phase)
    if (id) openThread({ id, meetupId: meetup?.meetupId ?? null, draft })
  }

  const followUps = useFollowUps(facts)
  const coffee = useCoffeeAsks(wall)
  const connections = useConnectionActions(facts)
  const shellTasks = useShellTasks(facts, moves.jumpTo)
  // The wall moves to the foot. After the evening the member goes on ticking there; else the ticket is what is new.
  const lighting = useLighting(pass, () =>
    moves.jumpTo(viewing === "after" && phase === "after" ? "gala-wall" : "gala-ticket"),
  )
  const { pickName, tickingIds } = usePickName(facts, {
    openPerson,
    offerClaim: lighting.offerClaim,
    openFollowUp: followUps.openSheet,
  })

  // In `busyEdgeId` a follow-up being changed goes before a coffee being asked, so it names one
  // edge at most.
  const state = {
    ...facts,
    viewing,
    route,
    focus,
    hostMode,
    codexRead,
    tickingIds,
    selectedPerson: ticketOn(wall, selectedId) ?? null,
    isBioOpen,
    claim: lighting.claim,
    followUpSheet: followUps.followUpSheet,
    busyEdgeId: followUps.changingEdgeId ?? coffee.askingEdgeId ?? null,
    shareState: shellTasks.shareState,
  }
  // `replaceRelaySnapshot` changes the cached record without a request. While no record is there
  // the updater returns undefined, and the cache stays as it is.
  const actions = {
    ...moves,
    ...DEPARTURES,
    ...connections,
    ...followUps.actions,
    ...coffee.actions,
    ...lighting.actions,
    ...shellTasks.actions,
    pickName,
    openPerson,
    editBio: () => setIsBioOpen(true),
    closeBio: () => setIsBioOpen(false),
    closePerson: () => setSelectedId(null),
    openConversation,
    answerInvitation: (place: AnswerPlace): void =>
      place === "ledger" ? moves.jumpTo("gala-greetings") : openAnswerPage(place),
    markCodexRead,
    // The new record comes back through `member`, since `useMemberRecords` watches the same query.
    reloadMe: () => reloadGalaMe(cache),
    reloadProfile: () => reloadGalaProfile(cache),
    reloadWall: () => reloadGalaWall(cache),
    replaceRelaySnapshot: (preMatchRelay: GalaRelaySnapshot | null): void =>
      void cache.setQueryData(galaMeQuery().queryKey, (me) => me && { ...me, preMatchRelay }),
  }
  return { state, actions }
}
