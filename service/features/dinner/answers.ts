/*
 * Keeps the answers to the yearly dinner in the community's state, where a new answer replaces the
 * member's earlier one for that year.
 */
import type { DinnerStatus } from "@/core/dinner"
import { type Community, defineState } from "../../community"

export type DinnerAnswer = {
  year: number
  memberId: string
  status: DinnerStatus
  /**
   * Null as long as the member has no seat.
   */
  tableNo: number | null
  /** When the member last changed tables. */
  swappedAt?: number
}

/** One a member and year. */
export const dinnerAnswers = defineState(() => new Map<string, DinnerAnswer>())

/**
 * The whole record is replaced: a caller that wants to keep the seat or swappedAt has to pass them
 * again.
 */
export const storeAnswer = (community: Community, answer: DinnerAnswer) =>
  dinnerAnswers(community).set(`${answer.year} ${answer.memberId}`, answer)

export const answersFor = (community: Community, year: number) =>
  [...dinnerAnswers(community).values()].filter((answer) => answer.year === year)
