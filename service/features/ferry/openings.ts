import { randomUUID } from "node:crypto"
import type { DuDirection } from "@/core/ferry"
import { type Community, defineState } from "../../community"
import { isoTime } from "../../time"

export type Opening = {
  id: string
  memberId: string
  direction: DuDirection
  topic: string
  updatedAt: number
}

/** By member id: nobody has more than one. */
export const openings = defineState(() => new Map<string, Opening>())

/** Replaces the member's last one, under a new id: a report is about the words that it was made for. */
export function openDirection(community: Community, given: Omit<Opening, "id">): void {
  openings(community).set(given.memberId, { ...given, id: randomUUID() })
}

export function ownOpening(community: Community, memberId: string) {
  const opening = openings(community).get(memberId)
  if (!opening) return null
  return { direction: opening.direction, topic: opening.topic, updatedAt: isoTime(opening.updatedAt) }
}
