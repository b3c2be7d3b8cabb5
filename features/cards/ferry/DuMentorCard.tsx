/*
 * Shows a short form in the chat for writing to one side of the ferry. The question suggests the
 * starting side, useFerry keeps the direction, text and submission, and the card draws what it
 * returns. Tabs, field and button each feed back into that hook.
 */
import { DU_TOPIC_LENGTH } from "@/core/ferry"
import type { DuOpening } from "@/core/queries/ferry"
import { DirectionTabs } from "@/features/ferry/DirectionTabs"
import { DU_DIRECTION_COPY, FERRY_TEXTS } from "@/features/ferry/ferryTexts"
import { type FerryDraft, NOTHING_SAID, useFerry } from "@/features/ferry/useFerry"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { useCardForm, useCardState } from "../kit/cardState"
import { Label } from "../kit/Label"
import type { TurnOfCard } from "../kit/turnOfCard"
import { sideSpokenOf } from "./sideSpokenOf"

/** Opens a side of the ferry from the chat. The other side is listed on the ferry's own page. */
export function DuMentorCardImpl({ query }: TurnOfCard) {
  const t = useOwnTexts(FERRY_TEXTS)
  // The draft and the opening live in the card's own state and are handed to useFerry, which works
  // on these cells.
  const memory = {
    draft: useCardForm<FerryDraft>("ferry", NOTHING_SAID),
    written: useCardState<DuOpening | null | undefined>("opening", undefined),
  }
  // sideSpokenOf gives undefined where the words tell no side, as for an absent query, read as "".
  const ferry = useFerry(memory, sideSpokenOf(query ?? ""))
  // Looked up by the current direction, so placeholder and submit label change with the tab.
  const copy = useOwnTexts(DU_DIRECTION_COPY)[ferry.direction]
  return (
    <Card>
      <Label>{t.label}</Label>
      <Text variant="body">{t.lead}</Text>
      <DirectionTabs compact value={ferry.direction} onChange={ferry.setDirection} />
      <Field
        value={ferry.text}
        onChangeText={ferry.setText}
        placeholder={copy.placeholder}
        lines={3}
        limit={DU_TOPIC_LENGTH.most}
      />
      <Btn
        primary
        label={ferry.isSubmitting ? t.submitting : copy.submit}
        disabled={!ferry.canSubmit}
        onPress={ferry.submit}
      />
      <Button
        look="link"
        role="link"
        size="small"
        label={t.toMessages}
        onPress={() => openPage("/(tabs)/inbox")}
      />
    </Card>
  )
}
