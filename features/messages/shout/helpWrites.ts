import { useQueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { UnsentForm } from "@/core/writes/unsentForms"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { dmShoutQuery } from "./shoutDetail"

const ANSWER_TOAST_MS = 2_000

const TEXTS = {
  recorded: ["已记一笔 · 等对方确认", "Saved · awaiting confirmation"],
  notRecorded: ["没记上 · 稍后再试", "Could not save · try again later"],
  answered: {
    confirm: ["已确认 · 这次帮忙记进了 TA 的档案", "Confirmed · this help is now on their profile"],
    dispute: ["已记下 · 这次不计入", "Saved · this one will not count"],
  },
  notAnswered: ["操作失败 · 稍后再试", "Action failed · try again later"],
} as const

/**
 * The help record as the service holds it. Once one is written, the thread goes on to the pair's next shout: whoever were
 * told to try again would do so for that one.
 */
function useReadReceipt(shoutId: string) {
  const cache = useQueryClient()
  return async () => (await cache.fetchQuery({ ...dmShoutQuery(shoutId), retry: false })).deed ?? undefined
}

/** The catcher's write. It runs until the shout is fresh again. */
export function useRecordHelp(shoutId: string) {
  const t = useOwnTexts(TEXTS)
  const readReceipt = useReadReceipt(shoutId)
  return useWrite({
    send: () => sendOrFind<unknown>(() => postAction(apiPath`/api/shouts/${shoutId}/deed`), readReceipt),
    refreshes: [dmShoutQuery(shoutId)],
    waitsForRefresh: true,
    refreshesOnFailure: true,
    done: t.recorded,
    failed: () => t.notRecorded,
  })
}

type HelpAnswer = { action: "confirm"; thanks?: string } | { action: "dispute" }

const OUTCOMES = { confirm: "confirmed", dispute: "disputed" } as const

/** The author's write. A refusal refreshes too: the three days may have passed since the card was drawn. */
export function useAnswerHelp(
  shoutId: string,
  { receiptId, form }: { receiptId: string; form: UnsentForm<string> },
) {
  const t = useOwnTexts(TEXTS)
  const readReceipt = useReadReceipt(shoutId)
  return useWrite({
    form,
    send: (answer: HelpAnswer) =>
      sendOrFind<unknown>(
        () => postAction(apiPath`/api/deeds/${receiptId}`, answer),
        async () => {
          const receipt = await readReceipt()
          return receipt?.state === OUTCOMES[answer.action] ? receipt : undefined
        },
      ),
    refreshes: [dmShoutQuery(shoutId), ALL_SHOUTS],
    waitsForRefresh: true,
    refreshesOnFailure: true,
    done: (_answer, { action }) => ({ text: t.answered[action], ms: ANSWER_TOAST_MS }),
    failed: () => t.notAnswered,
  })
}
