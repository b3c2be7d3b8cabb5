/** A mentor offers a road that they have walked; a mentee looks for somebody who has. */
export const DU_DIRECTIONS = ["mentor", "mentee"] as const

export type DuDirection = (typeof DU_DIRECTIONS)[number]

export const DU_TOPIC_LENGTH = { least: 2, most: 140 }

export const otherSideOf = (direction: DuDirection): DuDirection =>
  direction === "mentor" ? "mentee" : "mentor"
