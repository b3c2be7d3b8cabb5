import type { GalaShellKey, GalaShellLedger } from "./shellLedger"

const GROUPS = [
  { key: "self", mark: "门", tasks: ["lit", "bio", "persona", "stance"] },
  { key: "connect", mark: "荷", tasks: ["signal", "mutual", "meetup"] },
  { key: "invite", mark: "舟", tasks: ["referral"] },
  { key: "offer", mark: "行", tasks: ["offer"] },
  { key: "night", mark: "紫", tasks: ["exchange"] },
] as const

/** A key as the names of its texts hold it: "lit" in `itemLit`. */
export const capitalized = <Key extends string>(key: Key) =>
  (key.charAt(0).toUpperCase() + key.slice(1)) as Capitalize<Key>

/** The ledger's tasks as the five stops of the wallet's map. */
export const shellGroupsOf = ({ items, nextKey }: GalaShellLedger) =>
  GROUPS.map(({ key, mark, tasks }) => {
    const own = items.filter((item) => tasks.some((task: GalaShellKey) => task === item.key))
    const done = own.every((item) => item.done)
    return {
      key,
      mark: done ? "✓" : mark,
      title: `gala.shell.group${capitalized(key)}` as const,
      items: own,
      done,
      current: own.some((item) => item.key === nextKey),
    }
  })

export type ShellGroup = ReturnType<typeof shellGroupsOf>[number]

/** The text that says what to do next. */
export function nextHintOf({ items, nextKey }: GalaShellLedger) {
  if (!nextKey) return "gala.shell.allDone"
  if (nextKey !== "referral") return `gala.shell.hint${capitalized(nextKey)}` as const
  const hasBroughtAny = items.some(({ key, earned }) => key === nextKey && earned > 0)
  return hasBroughtAny ? "gala.shell.hintReferralMore" : "gala.shell.hintReferralNone"
}
