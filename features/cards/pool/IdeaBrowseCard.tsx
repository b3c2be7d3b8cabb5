/*
 * Reads both lists of ideas with one query and shows one of them at a time under two counted tabs.
 * The outer component deals with loading and failure, so `IdeaLists` runs only once there is data.
 * Each idea becomes an `IdeaRow`, and the button below hands a prompt for a new idea to the
 * captain.
 */
import { useQuery } from "@tanstack/react-query"
import { type PoolItem, poolItemsQuery } from "@/core/queries/poolItems"
import { useUserKind } from "@/core/queries/portraitPct"
import { askCaptain } from "@/shell/askCaptain"
import { Choices } from "@/ui/Choices"
import { useIsHidden } from "@/ui/hiddenItems"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardState } from "../kit/cardState"
import { Label } from "../kit/Label"
import { castingSeed } from "./castingSeeds"
import { IdeaRow } from "./IdeaRow"

/**
 * `received` and `sent` are also the tab values, so a tab looks up its own label here, and its own
 * words under `empty`.
 */
const TEXTS = {
  label: ["漂流瓶 · IDEA POOL", "IDEA POOL"],
  failed: ["想法池读取失败 · 这不代表没有人给你扔过", "The pool didn't load · that doesn't mean it is empty"],
  received: [(count: number) => `收到 ${count}`, (count: number) => `Received ${count}`],
  sent: [(count: number) => `我投的 ${count}`, (count: number) => `Mine ${count}`],
  empty: {
    received: ["还没人给你扔想法。先投一个出去？", "No idea has drifted your way yet. Cast one first?"],
    sent: ["还没投过想法。", "You haven't cast an idea yet."],
  },
  castFirst: ["去投一个", "Cast one"],
  castAnother: ["+ 投一个", "+ Cast one"],
} as const

/**
 * For a minute after a read, opening the card again uses the cached lists without a new request.
 */
const FRESH_MS = 60_000

/** The ideas that the member has received, and those that they cast. */
export function IdeaBrowseCardImpl() {
  const t = useOwnTexts(TEXTS)
  const read = useQuery({ ...poolItemsQuery("idea", "received"), staleTime: FRESH_MS })
  return (
    <Card>
      <Label>{t.label}</Label>
      {read.data ? <IdeaLists {...read.data} /> : <CardNotLoaded read={read} failed={t.failed} />}
    </Card>
  )
}

type Tab = "received" | "sent"

function IdeaLists(lists: Record<Tab, PoolItem[]>) {
  const t = useOwnTexts(TEXTS)
  const kind = useUserKind()
  const isHidden = useIsHidden()
  const [tab, setTab] = useCardState<Tab>("tab", "received")
  // Only received ideas can be hidden. The filter runs before the tabs are labelled, so with five
  // received and one hidden the tab says 4.
  const shown = { received: lists.received.filter(({ id }) => !isHidden("idea", id)), sent: lists.sent }
  const tabs = (["received", "sent"] as const).map((value) => ({
    value,
    label: t[value](shown[value].length),
  }))
  // Judged after hiding: if each received idea is hidden, the tab shows its empty text. The button
  // below is left out only on an empty `sent` tab.
  const isEmpty = shown[tab].length === 0

  return (
    <>
      <Choices look="pills" options={tabs} value={tab} onChange={setTab} />
      {isEmpty && (
        <Text variant="body" tone="dim">
          {t.empty[tab]}
        </Text>
      )}
      {shown[tab].map((idea) => (
        <IdeaRow key={idea.id} idea={idea} isReportable={tab === "received"} />
      ))}
      {(!isEmpty || tab === "received") && (
        <Btn
          label={isEmpty ? t.castFirst : t.castAnother}
          onPress={() => askCaptain(castingSeed(kind), { card: "idea" })}
        />
      )}
    </>
  )
}
