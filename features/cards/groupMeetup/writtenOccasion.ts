const clausesOf = (text: string) => text.split("，").filter(Boolean)

/**
 * What the member has written for the guests, once the talk has changed what it says by itself from `before` to `now`: only
 * that changes in it. Of "轻松桌游" with "桌游" and then "桌游，在五道口" comes "轻松桌游，在五道口".
 */
export function writtenOccasion(written: string, before: string, now: string): string {
  const [old, next] = [clausesOf(before), clausesOf(now)]
  const gone = old.filter((one) => !next.some((other) => other.includes(one)))
  const come = next
    .map((one) => old.reduce((rest, other) => rest.replace(other, ""), one))
    .filter((one) => one && !written.includes(one))
  const changed = gone.reduce(
    (text, one) => (text.includes(one) ? text.replace(one, come.shift() ?? "") : text),
    written,
  )
  return [...clausesOf(changed), ...come].join("，")
}
