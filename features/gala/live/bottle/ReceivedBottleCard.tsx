/*
 * Draws a bottle that somebody sent to the member, with the means to answer it. The status picks
 * the lower half: a delivered bottle offers a reply or a return, any other one shows the answer
 * given. The draft lives in the shared `writes` and not in the card, so one answer field at most
 * is open across the whole list.
 */
import { StyleSheet } from "react-native"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { Field } from "@/ui/Field"
import { useText } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { DIM } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { GALA_BOTTLE_TEXT_MAX, isDelivered } from "./bottleRules"
import { bottleTable } from "./bottleTexts"
import { MiniButton } from "./MiniButton"
import type { BottleCardProps } from "./SentBottleCard"

export function ReceivedBottleCard(props: BottleCardProps) {
  const t = useText(bottleTable)
  const { bottle } = props
  // The name falls back to a neutral text both when `from` is missing and when the name is empty,
  // which is why `||` is used and not `??`.
  return (
    <GalaCard testID="gala-bottle-received" style={styles.card}>
      <GalaCopy variant="caption" tone="gold" bold>
        {bottle.from?.name || t("gala.bottle.someone")}
      </GalaCopy>
      <GalaCopy variant="reading">『{bottle.content}』</GalaCopy>
      {isDelivered(bottle) ? <Unanswered {...props} /> : <Answered {...props} />}
      <UgcContentActions targetType="bottle" targetId={bottle.id} color={DIM} />
    </GalaCard>
  )
}

/**
 * Shows two buttons until this bottle owns the draft, then the answer field. Starting an answer on
 * another card replaces the single draft, text included, and this card returns to its buttons.
 */
function Unanswered({ bottle: { id: bottleId }, writes }: BottleCardProps) {
  const t = useText(bottleTable)
  const { answer, setAnswer, isBusy } = writes
  // Also true while there is no draft at all, since undefined equals no id.
  if (answer?.bottleId !== bottleId) {
    return (
      <Wrap>
        <MiniButton
          action="start_reply"
          tone="solid"
          label={t("gala.bottle.catch")}
          onPress={() => setAnswer({ bottleId, text: "" })}
        />
        <MiniButton
          action="return"
          label={t("gala.bottle.return")}
          disabled={isBusy}
          onPress={() => writes.letDrift(bottleId)}
        />
      </Wrap>
    )
  }
  // From here on the draft belongs to this bottle. Each keystroke stores the id along with the
  // text, so the two cannot come apart. The length is taken after trimming: if the least were 3,
  // two letters between spaces would still leave the button disabled.
  return (
    <>
      <Field
        autoFocus
        lines={3}
        limit={GALA_BOTTLE_TEXT_MAX}
        aria-label={t("gala.bottle.replyA11y")}
        placeholder={t("gala.bottle.replyPlaceholder")}
        value={answer.text}
        onChangeText={(text) => setAnswer({ bottleId, text })}
      />
      <Wrap>
        <MiniButton
          action="reply"
          tone="solid"
          label={t("gala.bottle.reply")}
          disabled={isBusy || answer.text.trim().length < LETTER_LIMITS.leastReply}
          onPress={() => writes.reply(answer)}
        />
      </Wrap>
    </>
  )
}

/**
 * The conversation button and the adoption line depend on separate fields, so either can appear
 * without the other. `!!` keeps an empty id from reaching the view as a bare string, which React
 * Native wants inside a Text.
 */
function Answered({ bottle: { replyContent, dmId, adopted }, onOpenDm }: BottleCardProps) {
  const t = useText(bottleTable)
  return (
    <>
      <GalaCopy>{t("gala.bottle.myReply", { text: replyContent })}</GalaCopy>
      {!!dmId && (
        <Wrap>
          <MiniButton
            action="open_dm"
            tone="solid"
            label={t("gala.bottle.keepTalking")}
            onPress={() => onOpenDm?.(dmId)}
          />
        </Wrap>
      )}
      {adopted && (
        <GalaCopy variant="caption" tone="gold" bold>
          {t("gala.bottle.replyAdopted")}
        </GalaCopy>
      )}
    </>
  )
}

const styles = StyleSheet.create({ card: { gap: 8, padding: 12 } })
