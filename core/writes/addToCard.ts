import { readOwnProfile } from "../queries/ownProfile"
import { createSerialQueue } from "../serialQueue"

/** As the service holds it now: the cached one may be a day old. */
export async function readCard() {
  const card = await readOwnProfile()
  if (card.isFallback) throw new Error("A sample says nothing about the member's card")
  return card
}

type Card = Awaited<ReturnType<typeof readCard>>

const inTurn = createSerialQueue()

/**
 * For whatever adds tags to the member's card. The service takes them as a whole list: of two that were added side by
 * side, the first would be lost.
 */
export const addToCard = <Result>(add: (card: Card) => Promise<Result>): Promise<Result> =>
  inTurn(async () => add(await readCard()))
