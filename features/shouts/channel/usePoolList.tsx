/*
 * Gathers what a list needs to show one scope of one pool: the query and its state, the visible
 * items, the scope tabs, the heading and the empty state. The caller owns the scope, so a press on
 * a tab goes out through `onScope` and comes back as a new option, which selects another query and
 * other texts.
 */
import { useQuery } from "@tanstack/react-query"
import { type PoolScope, poolItemsQuery } from "@/core/queries/poolItems"
import { Choices } from "@/ui/Choices"
import { EmptyState } from "@/ui/EmptyState"
import { useIsHidden } from "@/ui/hiddenItems"
import { useOwnTexts } from "@/ui/texts/locale"
import { openPosting } from "./openPosting"
import { PoolCard, type PoolCardProps } from "./PoolCard"
import { POOL_LOOKS, POOL_TEXTS } from "./poolKinds"
import { SEGMENT_TEXTS } from "./segments"

const SCOPES = ["public", "sent", "received"] as const

const SCOPE_NAMES = {
  public: ["公海", "Open sea"],
  sent: ["我发的", "Sent"],
  received: ["我收到的", "Received"],
} as const

type PoolListOptions = Omit<PoolCardProps, "item"> & {
  isShown: boolean
  onScope: (scope: PoolScope) => void
}

/** What a `ChannelList` shows of the ideas, or of the bounties. */
export function usePoolList({ isShown, onScope, ...card }: PoolListOptions) {
  // Both are read here yet stay in `card`, because each `PoolCard` gets them too.
  const { kind, scope } = card
  const t = useOwnTexts(POOL_TEXTS)[kind]
  const { post } = useOwnTexts(SEGMENT_TEXTS)[kind]
  const names = useOwnTexts(SCOPE_NAMES)
  const isHidden = useIsHidden()
  const query = poolItemsQuery(kind, scope)
  // While the list is out of sight nothing is fetched on its account, though data already in the
  // cache can still be read.
  const read = useQuery({ ...query, enabled: isShown })
  const scopes = SCOPES.map((value) => ({ value, label: names[value], accent: POOL_LOOKS[kind].underline }))
  // `items` is undefined until there is data, and an empty array when the scope has none or all
  // are hidden, so a caller can tell loading from empty.
  return {
    query,
    read,
    items: read.data?.[scope].filter(({ id }) => !isHidden(kind, id)),
    renderItem: (item: PoolCardProps["item"]) => <PoolCard {...card} item={item} />,
    tabs: <Choices look="underlined" options={scopes} value={scope} onChange={onScope} />,
    strap: t.strap,
    empty: (
      <EmptyState
        {...t.empty[scope]}
        action={scope === "received" ? undefined : { label: post, onPress: openPosting }}
      />
    ),
  }
}
