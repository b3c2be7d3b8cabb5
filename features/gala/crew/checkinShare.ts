/** Never more lit than there are, and no share of nobody. */
export function checkinShare(counts: { lit: number; total: number }) {
  const { total } = counts
  const lit = Math.min(total, counts.lit)
  return { lit, total, waiting: total - lit, percent: total > 0 ? Math.round((lit / total) * 100) : 0 }
}
