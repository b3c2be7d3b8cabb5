/*
 * Lists the received letters and gives each card either a reply button or the open reply box. The
 * id of the open letter is the one piece of state, so opening a box closes the one before.
 */
import { useState } from "react"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import type { BottleLetter } from "../bottleLetters"
import { LetterSectionHead } from "./letterParts"
import { ReceivedCard } from "./ReceivedCard"
import { ReplyBox } from "./ReplyBox"

/** One reply box is open at a time. */
export function ReceivedLetters({ letters }: { letters: readonly BottleLetter[] }) {
  const t = useText(bottleTexts)
  // Holds an id, not a position, so the box stays with its letter when a refresh changes the list.
  // Closing clears whichever id is set.
  const [openId, setOpenId] = useState<string>()
  return (
    <>
      <LetterSectionHead label={t("bottle.sectionReceived")} count={letters.length} accent={MARITIME.red} />
      {letters.map((letter) => (
        <ReceivedCard key={letter.id} letter={letter}>
          {letter.id === openId ? (
            <ReplyBox bottleId={letter.id} onClose={() => setOpenId(undefined)} />
          ) : (
            <Button look="secondary" label={t("bottle.replyCta")} onPress={() => setOpenId(letter.id)} />
          )}
        </ReceivedCard>
      ))}
    </>
  )
}
