/*
 * Lays out the row of buttons that lead from the current draft to another one. A change of tone or
 * length goes back through `onRestyle` to the card, which owns the style and builds the text from
 * it. The rewrite and the follow-ups leave the draft alone and carry a seed that names the person
 * and the opener card. Which buttons appear depends on the kind of user: a mover gets the copy
 * button first and neither the length nor the rewrite button.
 */
import type { MemberCard } from "@/core/queries/members"
import { useUserKind } from "@/core/queries/portraitPct"
import { askCaptain } from "@/shell/askCaptain"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { FollowUpButton } from "../kit/FollowUpButton"
import { type DraftStyle, openerRewriteSeed, toneAfter } from "./drafts"
import { OPENER_TEXTS } from "./openerTexts"

type DraftButtonsProps = {
  target: MemberCard
  style: DraftStyle
  /**
   * Takes the whole next style, not only the changed part, and the card drops the member's edits
   * when it is called.
   */
  onRestyle: (style: DraftStyle) => void
  copy: () => void
  isCopied: boolean
}

/** The ways to another draft. A mover, who wants to be off, copies first. */
export function DraftButtons({ target, style, onRestyle, copy, isCopied }: DraftButtonsProps) {
  const t = useOwnTexts(OPENER_TEXTS)
  const isMover = useUserKind() === "mover"
  // The name goes into the follow-up seeds, which are in Chinese whichever language the labels are
  // in.
  const { name } = target
  return (
    <ButtonRow>
      {isMover && <Btn primary label={isCopied ? t.copied : t.copyAndGo} onPress={copy} style={IN_ROW} />}
      <Btn
        label={t.otherTone}
        takesFastTaps
        onPress={() => onRestyle({ ...style, tone: toneAfter(style.tone) })}
        style={IN_ROW}
      />
      {!isMover && (
        <>
          <Btn
            label={style.short ? t.fullLength : t.shorter}
            onPress={() => onRestyle({ ...style, short: !style.short })}
            style={IN_ROW}
          />
          <Btn
            primary
            label={t.rewrite}
            onPress={() =>
              askCaptain(openerRewriteSeed(target, style), { personId: target.id, card: "opener" })
            }
            style={IN_ROW}
          />
        </>
      )}
      <FollowUpButton
        style={IN_ROW}
        personId={target.id}
        byKind={{
          mover: {
            label: t.shorterStill,
            seed: `帮我给 ${name} 写一句 30 字以内、直接说约见目的的开场白，第一句就带时间或地点`,
            card: "opener",
          },
          thinker: {
            label: t.next.thinker,
            seed: `帮我给 ${name} 写一条开场白，在里面放一个真实的、我有立场的问题——不要寒暄，直接问`,
            card: "opener",
          },
          curator: {
            label: t.next.curator,
            seed: `帮我给 ${name} 写一条开场白，说我在组一个局，你是我第一个想邀请的人`,
            card: "opener",
          },
          builder: {
            label: t.next.builder,
            seed: `帮我给 ${name} 写一条开场白，在里面提到我正在做的事，说明为什么找 TA 有价值`,
            card: "opener",
          },
        }}
      />
    </ButtonRow>
  )
}
