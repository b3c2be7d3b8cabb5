import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { type BottleLetter, bottleInboxQuery, postLetter } from "../bottleLetters"
import { LetterSectionHead } from "./letterParts"
import { contentOf, letterFailure } from "./letterWrites"
import { ReceivedCard } from "./ReceivedCard"
import { ReplyBox, unsentAnswer } from "./ReplyBox"

type Answer = { bottleId: string; content: string }

/** One reply box is open at a time. */
export function ReceivedLetters({ letters }: { letters: readonly BottleLetter[] }) {
  const t = useText(bottleTexts)
  const [openId, setOpenId] = useState<string>()
  const cache = useQueryClient()

  /** A letter takes one answer: told to send it again, the member would look for a field that is gone. */
  async function findAnswered({ bottleId, content }: Answer): Promise<BottleLetter | undefined> {
    const { received } = await cache.fetchQuery({ ...bottleInboxQuery(), staleTime: 0, retry: false })
    return received.find(({ id, replyContent }) => id === bottleId && replyContent === content)
  }

  const reply = useWrite({
    send: (answer: Answer) =>
      sendOrFind<unknown>(
        () => postLetter("/api/bottle/reply", answer),
        () => findAnswered(answer),
      ),
    unsentAs: ({ bottleId }) => unsentAnswer(bottleId),
    refreshes: [bottleInboxQuery()],
    refreshesOnFailure: true,
    waitsForRefresh: true,
    done: t("bottle.toastReplied"),
    failed: letterFailure({ refused: t("bottle.toastReplyFallback"), network: t("bottle.toastNetwork") }),
    onDoneHere: (_, { bottleId }) => setOpenId((current) => (current === bottleId ? undefined : current)),
  })

  return (
    <>
      <LetterSectionHead label={t("bottle.sectionReceived")} count={letters.length} accent={MARITIME.red} />
      {letters.map((letter) => (
        <ReceivedCard key={letter.id} letter={letter}>
          {letter.id === openId ? (
            <ReplyBox
              bottleId={letter.id}
              isSending={reply.underWay.some(({ bottleId }) => bottleId === letter.id)}
              disabled={reply.isRunning}
              onSend={(typed) => reply.run({ bottleId: letter.id, content: contentOf(typed) })}
              onCancel={() => setOpenId(undefined)}
            />
          ) : (
            <Button look="secondary" label={t("bottle.replyCta")} onPress={() => setOpenId(letter.id)} />
          )}
        </ReceivedCard>
      ))}
    </>
  )
}
