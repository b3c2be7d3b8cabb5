/** With fewer answers, the shares are written ones, marked as a sample. */
export const LEAST_REAL_ANSWERS = 5

/**
 * The answers that figures count, of all in the order in which they came: five, ten and so on. A figure that moved with
 * each answer would tell the others what the last one was.
 */
export const countedAnswers = <Answer>(answers: readonly Answer[]): Answer[] =>
  answers.slice(0, answers.length - (answers.length % LEAST_REAL_ANSWERS))

/**
 * The same as a member sees them, whose own answer always counts, and of a cohort alone. Empty as long as the shares are
 * written ones.
 */
export function countedFor<Answer>(
  memberId: string,
  answers: ReadonlyArray<[memberId: string, Answer]>,
  isInCohort = (_memberId: string) => true,
): Array<[memberId: string, Answer]> {
  const counted = countedAnswers(countedAnswers(answers).filter(([id]) => isInCohort(id)))
  const own = answers.filter(([id]) => id === memberId && isInCohort(id))
  return counted.length > 0 ? [...new Set([...counted, ...own])] : []
}

/** Whole percents that add up to 100: what rounding down leaves over goes to the largest remainders. */
export function percentsOf(counts: number[]): number[] {
  const total = counts.reduce((sum, count) => sum + count, 0)
  if (total === 0) return counts
  const shares = counts.map((count) => ({
    pct: Math.floor((100 * count) / total),
    rest: (100 * count) % total,
  }))
  const leftOver = 100 - shares.reduce((sum, { pct }) => sum + pct, 0)
  for (const share of [...shares].sort((one, other) => other.rest - one.rest).slice(0, leftOver)) share.pct++
  return shares.map(({ pct }) => pct)
}
