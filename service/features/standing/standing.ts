import { type Community, defineState } from "../../community"

const FAVOUR_PHRASES = {
  advice: (times: number) => `答过 ${times} 次疑`,
  introduction: (times: number) => `牵过 ${times} 次线`,
  campus_visit: (times: number) => `帮过 ${times} 人进校`,
  shout: (times: number) => `帮过 ${times} 人`,
  errand: (times: number) => `搭过 ${times} 次手`,
}

export type Favour = {
  helperId: string
  helpedId: string
  kind: keyof typeof FAVOUR_PHRASES
  /** The cups of a bounty. */
  coffee?: number
  /** Where it doesn't count at once. */
  countsFrom?: number
}

/** Help that one member has given another, by its id. */
export const favours = defineState(() => new Map<string, Favour>())

/** By member id. A title stays with its holder after their term. */
export const titles = defineState(() => new Map<string, { pinText: string; isCurrent: boolean }>())

export function helpGivenBy(community: Community, memberId: string) {
  const given = [...favours(community).values()].filter(
    ({ helperId, countsFrom = 0 }) => helperId === memberId && countsFrom <= community.clock.now(),
  )
  const byKind = Object.entries(FAVOUR_PHRASES).flatMap(([kind, phraseFor]) => {
    const n = given.filter((favour) => favour.kind === kind).length
    return n > 0 ? [{ kind, n, phrase: phraseFor(n) }] : []
  })
  return { total: given.length, byKind, coffee: given.reduce((cups, { coffee = 0 }) => cups + coffee, 0) }
}
