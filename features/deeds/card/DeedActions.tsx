/*
 * Renders the buttons under a deed and hands the pressed deed back to the caller, which does the
 * work. The crew size decides the main button: a deed for one person leads straight to the
 * check-in, while any other asks for company and gets a second, smaller check-in button. The texts
 * for sight and for speech are chosen together, so that both name the same action.
 */
import type { Deed } from "@/core/deeds/deed"
import { CATEGORY_ACCENT, CREW_CTA } from "@/core/deeds/vocabulary"
import { accentLook, BUTTON_LOOKS, Button, type ButtonLook } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { DeedMark, type DeedMarks } from "../marks/DeedMark"

export type DeedOperations = {
  /** Looks for company. */
  onAct: (deed: Deed) => void
  /**
   * For a solo deed the main button calls this, for the others the small one. It serves a first
   * record and later edits alike.
   */
  onCheckin: (deed: Deed) => void
  onShare: (deed: Deed) => void
}

const DONE_LOOK: ButtonLook = {
  box: { borderColor: MARITIME.success, backgroundColor: MARITIME.successSoft },
  text: { color: MARITIME.success },
}
/**
 * The spread is shallow: this text style replaces the one of the link look as a whole and is not
 * merged with it.
 */
const SHARE_LOOK: ButtonLook = { ...BUTTON_LOOKS.link, text: { color: MARITIME.red } }

/**
 * The completion state changes the words only for a solo deed, because there the main button is
 * itself the check-in.
 */
function mainTexts({ crew }: Deed, isDone: boolean) {
  if (crew !== 1) {
    const { label, hint } = CREW_CTA[crew]
    return { label, spoken: label, spokenHint: hint, hint }
  }
  return {
    label: isDone ? "更新完成记录" : "我完成了 · 记一笔",
    spoken: isDone ? "更新完成记录" : "我完成了，记一笔",
    spokenHint: "保存为个人完成记录，并可同步到我的名片",
    hint: "留一笔真实完成，可以同步到我的名片",
  }
}

type DeedActionsProps = DeedOperations & { deed: Deed; isDone: boolean; marks: DeedMarks }

export function DeedActions({ deed, isDone, marks, onAct, onCheckin, onShare }: DeedActionsProps) {
  const { id, title } = deed
  // A solo deed with no record shows "我完成了 · 记一笔 →" and calls onCheckin. The small check-in button
  // is then left out, as it would do the same thing twice.
  const isSolo = deed.crew === 1
  const main = mainTexts(deed, isDone)
  return (
    <>
      <Button
        testID={`deed-cta-${id}`}
        look={accentLook(CATEGORY_ACCENT[deed.category])}
        label={`${main.label} →`}
        description={`${main.spoken} · ${title}`}
        accessibilityHint={main.spokenHint}
        onPress={() => (isSolo ? onCheckin : onAct)(deed)}
      />
      <Text variant="caption" tone="dim" centered>
        {main.hint}
      </Text>
      <DeedMark deed={deed} marks={marks} isDone={isDone} />
      {!isSolo && (
        <Button
          testID={`deed-checkin-${id}`}
          look={isDone ? DONE_LOOK : "outline"}
          size="small"
          label={isDone ? "✓ 已完成 · 编辑回执" : "我自己完成了 · 记一笔"}
          description={`${isDone ? "编辑完成记录" : "我自己完成了"} · ${title}`}
          onPress={() => onCheckin(deed)}
        />
      )}
      <Button
        testID={`deed-share-${id}`}
        look={SHARE_LOOK}
        size="small"
        label="发给同学 · 回到这件事 →"
        description={`把 ${title} 发给同学`}
        accessibilityHint="分享这件事的精确链接，收件人打开后会回到当前行动"
        onPress={() => onShare(deed)}
      />
    </>
  )
}
