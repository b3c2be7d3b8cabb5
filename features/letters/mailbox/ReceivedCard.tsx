/*
 * Shows one received letter with its sender, text, report actions and gala actions. An answered
 * letter shows the member's answer. With any other status it shows the children, through which the
 * parent supplies the reply button or box.
 */
import type { ReactNode } from "react"
import { joinFacts } from "@/core/textLine"
import { Text } from "@/ui/Text"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { type BottleLetter, bottleInboxQuery } from "../bottleLetters"
import { BottleGalaHandoff } from "./BottleGalaHandoff"
import { LetterAnswer, LetterSheet, LetterText } from "./letterParts"

type ReceivedCardProps = {
  letter: BottleLetter
  /** The way to answer, shown until the letter has its answer. */
  children: ReactNode
}

export function ReceivedCard({ letter, children }: ReceivedCardProps) {
  const t = useText(bottleTexts)
  // The sender's grade is left out of the line until the letter is revealed, even if the service
  // has already sent it.
  const { id, from, revealed, content, status, replyContent } = letter
  // Reports use the type "bottle" and the letter's id, the same pair by which the mailbox leaves
  // out hidden letters.
  return (
    <LetterSheet>
      <Text variant="small" tone="brass" bold numberOfLines={2}>
        {joinFacts(from?.name, revealed && from?.grade)}
      </Text>
      <LetterText>{content}</LetterText>
      <UgcContentActions
        targetType="bottle"
        targetId={id}
        refreshes={[bottleInboxQuery()]}
        style={{ marginVertical: -8 }}
      />
      {status === "replied" ? (
        <LetterAnswer eyebrow={t("bottle.youReplied")} text={replyContent} />
      ) : (
        children
      )}
      <BottleGalaHandoff letter={letter} side="received" />
    </LetterSheet>
  )
}
