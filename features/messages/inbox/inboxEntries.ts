import type { ChannelMatch, ChannelMatches } from "@/core/queries/channelMatches"
import type { InboxInvite, InboxNotice, InboxPayload } from "@/core/queries/inbox"
import type { PodList, PodSummary } from "@/core/queries/pods"
import type { MeetChip, Place, Segment } from "./place"

type NotedSegment = Exclude<Segment, "meet">
type NoteVariant = "loading" | "error" | "empty"

/** One entry of the inbox's list. */
export type InboxListEntry =
  /** Stands in a segment that has nothing to list. */
  | { kind: "note"; id: string; seg: NotedSegment; variant: NoteVariant }
  /** Stands above the invitations that are known from before. */
  | { kind: "load-failed"; id: string; chip: MeetChip }
  | { kind: "in" | "out"; item: InboxInvite }
  | { kind: "match"; item: ChannelMatch }
  | { kind: "pod"; item: PodSummary }
  | { kind: "sys"; item: InboxNotice }

export function entryKey(entry: InboxListEntry): string {
  if (entry.kind === "pod") return `pod-${entry.item.podId}`
  return `${entry.kind}-${"item" in entry ? entry.item.id : entry.id}`
}

/** A list of the service as a query holds it: with the first load under way, or the last one failed. */
type Loaded<Data> = { data: Data | undefined; isLoading: boolean; isError: boolean }

export type InboxLists = {
  inbox: Loaded<InboxPayload>
  matches: Loaded<ChannelMatches>
  pods: Loaded<PodList>
  /** The notices that this list shows. */
  notices: readonly InboxNotice[]
  /** Invitations that the service doesn't list yet. */
  localOnly: readonly InboxInvite[]
  /** Whether the member has reported an invitation. */
  isReported: (id: string) => boolean
  /** The match to which a link has led. */
  matchId: string | undefined
}

function entriesOrNote<Item>(
  seg: NotedSegment,
  { isLoading, isError }: Loaded<unknown>,
  items: readonly Item[],
  entryOf: (item: Item) => InboxListEntry,
): InboxListEntry[] {
  const note = (variant: NoteVariant): InboxListEntry[] => [
    { kind: "note", id: `n-${seg}-${variant}`, seg, variant },
  ]
  if (isLoading) return note("loading")
  if (isError) return note("error")
  return items.length === 0 ? note("empty") : items.map(entryOf)
}

function meetEntries(chip: MeetChip, { inbox, localOnly, isReported }: InboxLists) {
  if (inbox.isLoading) return undefined
  const invites =
    chip === "in"
      ? (inbox.data?.incoming ?? []).filter(({ id }) => !isReported(id))
      : [...localOnly, ...(inbox.data?.outgoing ?? [])]
  const entries: InboxListEntry[] = invites.map((item) => ({ kind: chip, item }))
  if (inbox.isError && entries.length > 0)
    entries.unshift({ kind: "load-failed", id: `n-meet-${chip}-error`, chip })
  return entries
}

/** What the inbox lists at this place; undefined until the invitations have arrived. */
export function inboxEntries({ segment, chip }: Place, lists: InboxLists): InboxListEntry[] | undefined {
  const { inbox, matches, pods, notices, matchId } = lists
  switch (segment) {
    case "meet":
      return meetEntries(chip, lists)
    case "match": {
      const items = matches.data?.items ?? []
      const linked = items.filter(({ id }) => id === matchId)
      const others = items.filter(({ id }) => id !== matchId)
      return entriesOrNote("match", matches, [...linked, ...others], (item) => ({ kind: "match", item }))
    }
    case "pod":
      return entriesOrNote("pod", pods, pods.data?.items ?? [], (item) => ({ kind: "pod", item }))
    case "sys":
      return entriesOrNote("sys", inbox, notices, (item) => ({ kind: "sys", item }))
  }
}
