import { useLayoutEffect } from "react"
import type { MemberCard } from "@/core/queries/members"
import { sinceMeeting } from "../askedBefore"
import { useCardMemory, useCardState, useCardText } from "../kit/cardState"
import { initialPicks, LEAST_GUESTS, namesakes, otherPicks, picksAfter } from "./picks"

type Table = {
  /** The directory's ids at the time of the proposal. */
  drawnFrom: string
  picks: readonly MemberCard[]
  untickedIds: readonly string[]
  /** Who was agreed on by then, where others were drawn. */
  agreed?: readonly MemberCard[][]
}

type Sources = {
  members: readonly MemberCard[]
  query: string
  /** Who was agreed on; those in a row share a name. */
  guests: readonly MemberCard[][]
  /** When the plan for this table began. */
  beganAt?: number
  /** The invitations are leaving or have left: the table stays what it was. */
  isFixed: boolean
}

/** What the member has made of it, by ids. */
type ByHand = { picks: readonly string[]; unticked: readonly string[] }

const NO_TABLE: Table = { drawnFrom: "", picks: [], untickedIds: [] }

/** Who is proposed and who of them is ticked. Only a directory with other members makes a new proposal. */
export function useTable({ members, query, guests, beganAt = 0, isFixed }: Sources) {
  const [table, setTable] = useCardState("table", NO_TABLE)
  const [byHand, keepByHand] = useCardText<ByHand | undefined>("table", undefined)
  const { tableAbove, askedBefore } = useCardMemory()
  const { picks, untickedIds } = table
  const drawnFrom = members.map(({ id }) => id).join()
  const isOutdated = !isFixed && table.drawnFrom !== drawnFrom
  const before = sinceMeeting(askedBefore).filter((one) => one.intent === "meetup" && one.askedAt >= beganAt)
  // Whom "别叫周屿" has refused stays away, and "改周六" is no topic.
  const topic = [query, ...before.map((one) => one.query)].reverse().join("\n")

  useLayoutEffect(() => {
    if (!isOutdated) return
    const kept = byHand?.picks.flatMap((id) => members.find((member) => member.id === id) ?? [])
    if (kept && kept.length === byHand?.picks.length)
      return setTable({ drawnFrom, picks: kept, untickedIds: byHand.unticked, agreed: guests })
    const isSameTable = tableAbove && tableAbove.askedAt >= beganAt
    const above = isSameTable ? tableAbove.cell("table", NO_TABLE).get() : NO_TABLE
    const held = picksAfter(above, { members, query, guests })
    const picks = held ?? initialPicks(members, topic, guests)
    const unticked = picks.filter((guest) => {
      const isKnown = above.picks.some(({ id }) => id === guest.id) && !query.includes(guest.name)
      // Whoever was unticked there isn't to come, unless they are named anew.
      return isKnown ? above.untickedIds.includes(guest.id) : namesakes(guests).includes(guest)
    })
    const agreed = held || guests.length < LEAST_GUESTS ? guests : undefined
    setTable({ drawnFrom, picks, untickedIds: unticked.map(({ id }) => id), agreed })
  }, [isOutdated, drawnFrom, members, topic, query, guests, beganAt, tableAbove, setTable, byHand])

  function change(next: Table): void {
    setTable(next)
    keepByHand({ picks: next.picks.map(({ id }) => id), unticked: next.untickedIds })
  }

  return {
    picks,
    chosen: picks.filter(({ id }) => !untickedIds.includes(id)),
    toggle(id: string): void {
      const others = untickedIds.filter((unticked) => unticked !== id)
      change({ ...table, untickedIds: untickedIds.includes(id) ? others : [...others, id] })
    },
    drawAgain() {
      const untickedIds = namesakes(guests).map(({ id }) => id)
      change({ drawnFrom, picks: otherPicks(members, topic, picks), untickedIds, agreed: guests })
    },
  }
}
