/*
 * Gathers what a list needs to show the shouts of one tab, in nearly the same shape as the hook
 * for the pools. The caller owns the tab and the writes; this hook reads the tab's query, drops
 * hidden shouts and hands the writes on to each card. The open tab differs from the other two: its
 * empty state alone offers a button to post and has the settled strip below it.
 */
import { useQuery } from "@tanstack/react-query"
import { type Shout, shoutsQuery } from "@/core/queries/shouts"
import { Choices } from "@/ui/Choices"
import { EmptyState } from "@/ui/EmptyState"
import { useIsHidden } from "@/ui/hiddenItems"
import { useOwnTexts } from "@/ui/texts/locale"
import { openPosting } from "./openPosting"
import { SettledStrip } from "./SettledStrip"
import { ShoutCard } from "./ShoutCard"
import { SEGMENT_TEXTS, SHOUT_TABS, type ShoutTab } from "./segments"
import type { ShoutWrites } from "./useShoutWrites"

/**
 * The first three keys are the values of `ShoutTab`, as the texts are looked up by `t[tab]` and
 * `t[value]`. A tab added to `SHOUT_TABS` needs its entry here as well.
 */
const TEXTS = {
  open: { name: ["等接", "Open"], empty: ["现在没人在喊。", "No open shouts right now."] },
  mine: { name: ["我喊的", "Mine"], empty: ["你还没喊过。", "You have not posted a shout yet."] },
  "claimed-by-me": {
    name: ["我接的", "Caught"],
    empty: ["你还没接过。", "You have not caught a shout yet."],
  },
  emptyNote: ["有人喊一声 · 全船都听得见", "One shout · everyone aboard can hear it"],
  post: SEGMENT_TEXTS.shouts.post,
} as const

type ShoutListOptions = {
  isShown: boolean
  tab: ShoutTab
  onTab: (tab: ShoutTab) => void
  writes: ShoutWrites
  onBoost: (shout: Shout) => void
}

/** What a `ChannelList` shows of the shouts. */
export function useShoutList({ isShown, tab, onTab, writes, onBoost }: ShoutListOptions) {
  const t = useOwnTexts(TEXTS)
  const isHidden = useIsHidden()
  const query = shoutsQuery(tab)
  const read = useQuery({ ...query, enabled: isShown })
  const tabs = SHOUT_TABS.map((value) => ({ value, label: t[value].name }))
  // `items` stays undefined until the first data are there, which keeps loading apart from an
  // empty tab. The last argument of `isHidden` is false for the open tab and true for the two tabs
  // that hold the member's own part.
  return {
    query,
    read,
    items: read.data?.items.filter(({ id }) => !isHidden("shout", id, tab !== "open")),
    renderItem: (shout: Shout) => <ShoutCard shout={shout} tab={tab} writes={writes} onBoost={onBoost} />,
    tabs: <Choices look="underlined" options={tabs} value={tab} onChange={onTab} />,
    empty: (
      <>
        <EmptyState
          title={t[tab].empty}
          note={t.emptyNote}
          action={tab === "open" ? { label: t.post, onPress: openPosting } : undefined}
        />
        {tab === "open" && <SettledStrip />}
      </>
    ),
  }
}
