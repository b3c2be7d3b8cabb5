import { useLayoutEffect } from "react"
import type { MemberCard } from "@/core/queries/members"
import { useCardMemory, useCardState } from "../kit/cardState"
import { initialPicks, namesakes, otherPicks } from "./picks"

type Table = {
  /** The directory's ids at the time of the proposal. */
  drawnFrom: string
  picks: MemberCard[]
  untickedIds: string[]
}

type Sources = {
  members: readonly MemberCard[]
  topic: string
  /** Who was agreed on; those in a row share a name. */
  guests: readonly MemberCard[][]
  /** The invitations are leaving or have left: the table stays what it was. */
  isFixed: boolean
}

const NO_TABLE: Table = { drawnFrom: "", picks: [], untickedIds: [] }

/** Who is proposed and who of them is ticked. Only a directory with other members makes a new proposal. */
export function useTable({ members, topic, guests, isFixed }: Sources) {
  const [table, setTable] = useCardState("table", NO_TABLE)
  const { tableAbove } = useCardMemory()
  const { picks, untickedIds } = table
  const drawnFrom = members.map(({ id }) => id).join()
  const isOutdated = !isFixed && table.drawnFrom !== drawnFrom

  useLayoutEffect(() => {
    if (!isOutdated) return
    const above = tableAbove?.cell("table", NO_TABLE).get() ?? NO_TABLE
    const picks = initialPicks(members, topic, guests)
    const unticked = picks.filter((guest) => {
      const isKnown = above.picks.some(({ id }) => id === guest.id) && !topic.includes(guest.name)
      // Whoever was unticked there isn't to come, unless they are named anew.
      return isKnown ? above.untickedIds.includes(guest.id) : namesakes(guests).includes(guest)
    })
    setTable({ drawnFrom, picks, untickedIds: unticked.map(({ id }) => id) })
  }, [isOutdated, drawnFrom, members, topic, guests, tableAbove, setTable])

  return {
    picks,
    chosen: picks.filter(({ id }) => !untickedIds.includes(id)),
    toggle(id: string): void {
      const others = untickedIds.filter((unticked) => unticked !== id)
      setTable({ ...table, untickedIds: untickedIds.includes(id) ? others : [...others, id] })
    },
    drawAgain() {
      const untickedIds = namesakes(guests).map(({ id }) => id)
      setTable({ drawnFrom, picks: otherPicks(members, topic, picks), untickedIds })
    },
  }
}
