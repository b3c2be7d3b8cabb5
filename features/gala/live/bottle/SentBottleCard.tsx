/*
 * Draws a bottle that the member sent: a trail of stages, the question, and then either the answer
 * with its next steps or a line saying why there is none. The bottle's data decides what appears,
 * the list of hidden items can hold back the answer alone, and `writes` carries out the adoption.
 * The border follows the same progress, from dashed to solid once revealed and to gold once
 * adopted.
 */
import { Fragment } from "react"
import { StyleSheet } from "react-native"
import type { BottleLetter } from "@/features/letters/bottleLetters"
import { useIsHidden } from "@/ui/hiddenItems"
import { useText } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { Dot } from "../../look/Dot"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { DIM, FAINT, GOLD, ZUR_BLUE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { bottleTable } from "./bottleTexts"
import { MiniButton } from "./MiniButton"
import type { BottleWrites } from "./useBottleWrites"

/**
 * Shared by sent and received cards, so the inbox can hand one bundle to both. `writes` is a
 * single object for the whole list: while one write runs, its `isBusy` disables the adopt button
 * on every card.
 */
export type BottleCardProps = { bottle: BottleLetter; writes: BottleWrites; onOpenDm?: (id: string) => void }

/**
 * Whatever is neither delivered nor replied counts as ended, so a status added later shows as
 * ended until it is named here.
 */
const hasEnded = ({ status }: BottleLetter) => status !== "delivered" && status !== "replied"

/**
 * Each later stage is judged by its own field, not by the one before it. A revealed, replied
 * bottle with a `dmId` that is not adopted gives done, done, done, open. An ended bottle has one
 * finished stage in place of the four. The stage names serve as React keys and must differ within
 * a result.
 */
function progressOf(bottle: BottleLetter) {
  if (hasEnded(bottle)) return [{ stage: "stageEnded", isDone: true }] as const
  return [
    { stage: "stageSent", isDone: true },
    { stage: bottle.revealed ? "stageReplied" : "stageWaiting", isDone: bottle.revealed },
    { stage: "stageDm", isDone: !!bottle.dmId },
    { stage: "stageKeep", isDone: bottle.adopted },
  ] as const
}

export function SentBottleCard({ bottle, writes, onOpenDm }: BottleCardProps) {
  const t = useText(bottleTable)
  const { id, content, revealed, adopted, dmId } = bottle
  // Holds back the text of the answer and its content menu. The name, the conversation button and
  // the adoption stay.
  const isAnswerHidden = useIsHidden()("bottle_reply", id)
  // The answer needs both `revealed` and a status that has not ended: an ended bottle shows the
  // closing line even if it had been revealed. In the style array the later entry wins, so a
  // bottle both revealed and adopted has the gold border.
  return (
    <GalaCard
      testID="gala-bottle-sent"
      style={[styles.card, revealed && styles.revealed, adopted && styles.adopted]}
    >
      <Wrap style={styles.progress}>
        {progressOf(bottle).map(({ stage, isDone }, index) => (
          <Fragment key={stage}>
            {index > 0 && (
              <GalaCopy aria-hidden variant="meta" tone="dim">
                →
              </GalaCopy>
            )}
            <Dot color={isDone ? ZUR_BLUE : "transparent"} ring={isDone ? ZUR_BLUE : FAINT} />
            <GalaCopy variant="meta" tone={isDone ? "blue" : "dim"}>
              {t(`gala.bottle.${stage}`)}
            </GalaCopy>
          </Fragment>
        ))}
      </Wrap>
      <GalaCopy variant="reading">『{content}』</GalaCopy>
      {revealed && !hasEnded(bottle) ? (
        <>
          <GalaCopy bold tone="deep">
            {bottle.to?.name || t("gala.bottle.someone")}
          </GalaCopy>
          {!isAnswerHidden && (
            <GalaCopy>{t("gala.bottle.theirReply", { text: bottle.replyContent })}</GalaCopy>
          )}
          <Wrap>
            {!!dmId && (
              <MiniButton
                action="open_dm"
                tone="solid"
                label={t("gala.bottle.openDm")}
                onPress={() => onOpenDm?.(dmId)}
              />
            )}
            <MiniButton
              action="adopt"
              label={t(adopted ? "gala.bottle.adoptedShort" : "gala.bottle.adopt")}
              disabled={adopted || writes.isBusy}
              onPress={() => writes.adopt(id)}
            />
          </Wrap>
          {adopted && (
            <GalaCopy variant="caption" tone="gold" bold>
              {t("gala.bottle.closed")}
            </GalaCopy>
          )}
          {!isAnswerHidden && <UgcContentActions targetType="bottle_reply" targetId={id} color={DIM} />}
        </>
      ) : (
        <GalaCopy variant="small" tone="dim">
          {t(hasEnded(bottle) ? "gala.bottle.ended" : "gala.bottle.waiting")}
        </GalaCopy>
      )}
    </GalaCard>
  )
}

/**
 * `revealed` and `adopted` both override the dashed border of `card`, so they must stay behind it
 * wherever they are combined.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 12, borderStyle: "dashed", borderColor: FAINT },
  revealed: { borderStyle: "solid", borderColor: ZUR_BLUE },
  adopted: { borderStyle: "solid", borderColor: GOLD, borderLeftWidth: 4 },
  progress: { gap: 4 },
})
