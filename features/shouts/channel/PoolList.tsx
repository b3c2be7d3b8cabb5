/*
 * Lists the ideas or the bounties of one scope and offers the choice of scope above them. The
 * caller owns the scope: a choice goes up through onScope and returns as a prop, which selects
 * another query. ChannelList takes care of the read's states, and PoolCard draws each item.
 */
import { useQuery } from "@tanstack/react-query"
import { type PoolScope, poolItemsQuery } from "@/core/queries/poolItems"
import { Choices } from "@/ui/Choices"
import { EmptyState } from "@/ui/EmptyState"
import { useOwnTexts } from "@/ui/texts/locale"
import { ChannelList } from "./ChannelList"
import { PoolCard, type PoolCardProps } from "./PoolCard"
import { openPosting } from "./PostButton"
import { POOL_LOOKS, POOL_TEXTS } from "./poolKinds"
import { SEGMENT_TEXTS } from "./segments"

/**
 * The choices appear on screen in this order.
 */
const SCOPES = ["public", "sent", "received"] as const

const SCOPE_NAMES = {
  public: ["公海", "Open sea"],
  sent: ["我发的", "Sent"],
  received: ["我收到的", "Received"],
} as const

/**
 * Everything but onScope goes on to each card unchanged, and the list adds the item.
 */
type PoolListProps = Omit<PoolCardProps, "item"> & { onScope: (scope: PoolScope) => void }

/** The ideas, or the bounties. */
export function PoolList({ onScope, ...card }: PoolListProps) {
  const { kind, scope, hidden } = card
  const t = useOwnTexts(POOL_TEXTS)[kind]
  const { post } = useOwnTexts(SEGMENT_TEXTS)[kind]
  const names = useOwnTexts(SCOPE_NAMES)
  // Needed twice: for the read, and as what ChannelList refreshes.
  const query = poolItemsQuery(kind, scope)
  const read = useQuery(query)
  const scopes = SCOPES.map((value) => ({ value, label: names[value], accent: POOL_LOOKS[kind].underline }))
  // Items stay undefined until there is data, which is not the same as an empty list. The received
  // scope's empty state has no posting button, since a post of one's own would not land there.
  return (
    <ChannelList
      query={query}
      read={read}
      items={read.data?.[scope].filter(({ id }) => !hidden.isHidden(kind, id))}
      renderItem={(item) => <PoolCard {...card} item={item} />}
      tabs={<Choices look="underlined" options={scopes} value={scope} onChange={onScope} />}
      strap={t.strap}
      empty={
        <EmptyState
          {...t.empty[scope]}
          action={scope === "received" ? undefined : { label: post, onPress: openPosting }}
        />
      }
    />
  )
}
