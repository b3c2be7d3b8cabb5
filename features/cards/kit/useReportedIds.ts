import { useCardState } from "./cardState"

/** What the member has reported from a card. It leaves at once, and stays away although the service still lists it. */
export function useReportedIds() {
  const [ids, setIds] = useCardState<readonly string[]>("reported", [])
  return { has: (id: string) => ids.includes(id), add: (id: string) => setIds((others) => [...others, id]) }
}
