/** "12月19日", in local time. */
export function monthAndDay(time: number): string {
  const date = new Date(time)
  return `${date.getMonth() + 1}月${date.getDate()}日`
}

/** "12/19", in local time; empty for what is no time. */
export function shortDate(time: Date | number | string): string {
  const date = new Date(time)
  return Number.isNaN(date.getTime()) ? "" : `${date.getMonth() + 1}/${date.getDate()}`
}
