/** The longest row of characters that two texts share. */
export function shared(one: string, other: string): string {
  let best = ""
  for (let from = 0; from < one.length; from++)
    while (other.includes(one.slice(from, from + best.length + 1)) && from + best.length < one.length)
      best = one.slice(from, from + best.length + 1)
  return best
}
