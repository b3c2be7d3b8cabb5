// Without lookbehinds, which older iPhones can't read.
const YEARS_AGO = [/今年|this year/i, /去年|上一年|last year/i, /(^|[^以之])前年/]

/** The year that a question names, "2025", "25 年" or "去年", where it is asked in `thisYear`. "2025 级" names a class. */
export function namedYear(question: string, thisYear: number): number | undefined {
  const [, digits, shortened] = /(?:^|\D)(?:20(\d\d)(?!\d|\s*[级届])|(2\d)\s*年)/.exec(question) ?? []
  if (digits ?? shortened) return 2000 + Number(digits ?? shortened)
  const yearsAgo = YEARS_AGO.findIndex((words) => words.test(question))
  return yearsAgo < 0 ? undefined : thisYear - yearsAgo
}

/** The year that the snapshot is of: in January the one that has just ended, since the next is still empty. */
export function snapshotYear(question: string, askedAt: number): number {
  const day = new Date(askedAt)
  const thisYear = day.getFullYear()
  return namedYear(question, thisYear) ?? (day.getMonth() === 0 ? thisYear - 1 : thisYear)
}
