/*
 * Shows one suggested person at a time and fetches another when the member skips. The skipped ids
 * live in storage, for cards to come, and in the card's state, which feeds the query. An answer
 * without a peer means that nobody is left to suggest.
 */
import { useQuery } from "@tanstack/react-query"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardState } from "../kit/cardState"
import { MCard, MKicker } from "../kit/maritime"
import { FatePerson } from "./FatePerson"
import { fateQuery } from "./fateQuery"

const TEXTS = {
  kicker: ["✦ 缘分卡 · 本周推送", "✦ FATE CARD · THIS WEEK"],
  loading: ["正在翻圈子记录…", "Going through your circle…"],
  nobody: [
    "圈子里还没有更多人可以推了——等圈子再大一点，就会有了。",
    "Nobody else to put forward yet. There will be, as the circle grows.",
  ],
  failed: ["圈子记录没翻出来", "Your circle could not be loaded"],
  skipped: ["这周不推 TA 了 · 换一个", "Not this week · here is somebody else"],
} as const

function readSkipped(): string[] {
  const stored = storage.get(KEYS.fateHistory, [])
  // What is stored may have any shape, so anything but a list counts as empty, and entries that
  // aren't strings are dropped.
  return Array.isArray(stored) ? stored.filter((id) => typeof id === "string") : []
}

/** Puts one person forward: a contact gone quiet, or somebody worth a first meeting. */
export function FateCardImpl() {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  // The stored list is the starting value; afterwards this card goes by its own state.
  const [skippedIds, setSkippedIds] = useCardState("skipped", readSkipped)
  const read = useQuery(fateQuery(skippedIds))

  function skip(userId: string): void {
    // Read anew: another fate card may have added to the list.
    const ids = [...new Set([...readSkipped(), userId])]
    storage.set(KEYS.fateHistory, ids)
    // The ids are part of the query's key, so this change is what brings up the next person.
    // Storing them alone would leave the same one on show.
    setSkippedIds(ids)
    show(t.skipped)
  }

  return (
    <MCard>
      <MKicker>{t.kicker}</MKicker>
      {!read.data ? (
        <CardNotLoaded read={read} loading={t.loading} failed={t.failed} />
      ) : read.data.peer ? (
        <FatePerson peer={read.data.peer} onSkip={skip} />
      ) : (
        <Text variant="small" tone="dim">
          {t.nobody}
        </Text>
      )}
    </MCard>
  )
}
