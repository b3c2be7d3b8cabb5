/*
 * Draws the letters a member has sent: a heading with their number, then one dashed sheet per
 * letter in the order given. A sheet holds the letter's own text and, depending on its status,
 * either the answer with its content actions or a waiting line. The gala handoff closes the sheet
 * in either case.
 */
import { StyleSheet, View } from "react-native"
import { useIsHidden } from "@/ui/hiddenItems"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { type BottleLetter, bottleInboxQuery } from "../bottleLetters"
import { BottleGalaHandoff } from "./BottleGalaHandoff"
import { LetterAnswer, LetterSectionHead, LetterSheet, LetterText } from "./letterParts"

export function SentLetters({ letters }: { letters: readonly BottleLetter[] }) {
  const t = useText(bottleTexts)
  return (
    <>
      <LetterSectionHead label={t("bottle.sectionSent")} count={letters.length} accent={MARITIME.brass} />
      {letters.map((letter) => (
        <SentCard key={letter.id} letter={letter} />
      ))}
    </>
  )
}

/**
 * A letter has three outcomes here. Replied and not hidden shows the answer; replied but hidden
 * shows neither answer nor waiting line, so the sheet keeps just the sent text and the handoff;
 * another status shows the waiting line.
 */
function SentCard({ letter }: { letter: BottleLetter }) {
  const t = useText(bottleTexts)
  const { id, to, content, status, replyContent } = letter
  // The answer has no id of its own here: it goes by the letter's id under "bottle_reply".
  // UgcContentActions below gets the same pair, and the two must stay alike for a hidden answer to
  // be found.
  const isAnswerHidden = useIsHidden()("bottle_reply", id)
  return (
    <LetterSheet dashed>
      <LetterText>{content}</LetterText>
      {status === "replied" && !isAnswerHidden && (
        <>
          <LetterAnswer eyebrow={t("bottle.theyReplied", { name: to?.name ?? "" })} text={replyContent} />
          <UgcContentActions
            targetType="bottle_reply"
            targetId={id}
            refreshes={[bottleInboxQuery()]}
            style={styles.report}
          />
        </>
      )}
      {status !== "replied" && (
        <View style={styles.waiting}>
          <View style={styles.dot} />
          <Text variant="caption" tone="dim">
            {t("bottle.deliveringWait")}
          </Text>
        </View>
      )}
      <BottleGalaHandoff letter={letter} side="sent" />
    </LetterSheet>
  )
}

const styles = StyleSheet.create({
  report: { marginVertical: -8 },
  waiting: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: MARITIME.brass },
})
