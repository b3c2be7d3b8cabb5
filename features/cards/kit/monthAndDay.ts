/** "12月19日", in local time. */
export function monthAndDay(time: number): string {
  const date = new Date(time)
  return `${date.getMonth() + 1}月${date.getDate()}日`
}
