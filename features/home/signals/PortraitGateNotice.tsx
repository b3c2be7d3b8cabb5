/*
 * Tells a member whose profile is below a form's gate why the gate exists, which percentage it
 * needs and where they stand, and offers a button to the profile editor.
 */
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { SIGNAL_FORMS } from "./signalForms"

/**
 * One English sentence serves both forms, while the Chinese ones differ in their verb. A gate of
 * 60 at 45 reads "Complete 60% of your profile first (currently 45%)".
 */
const neededInEnglish = (gate: number, pct: number) =>
  `Complete ${gate}% of your profile first (currently ${pct}%)`

const TEXTS = {
  idea: {
    why: [
      "投想法池 = push 进 5 个陌生人 inbox · 先把画像填到 30% 让人知道你是真人",
      "Idea pool messages reach up to five new people · complete 30% of your profile so recipients know you are real",
    ],
    needed: [(gate: number, pct: number) => `画像填到 ${gate}% 才能投（当前 ${pct}%）`, neededInEnglish],
  },
  bounty: {
    why: [
      "发悬赏 = 占用别人注意力 + 付 ☕",
      "A bounty uses someone else’s attention and includes a ☕ reward",
    ],
    needed: [(gate: number, pct: number) => `画像填到 ${gate}% 才能发（当前 ${pct}%）`, neededInEnglish],
  },
  toProfile: ["去填画像", "Complete profile"],
} as const

/** Stands in place of a form for which the member's profile tells too little. */
export function PortraitGateNotice({ form, pct }: { form: "idea" | "bounty"; pct: number }) {
  // The gate is looked up in SIGNAL_FORMS, the same source the composer tests, but the 30% within
  // the idea's why text is written out and has to follow by hand.
  const t = useOwnTexts(TEXTS)
  return (
    <Notice tone="warning" text={t[form].why}>
      <Text variant="small" tone="warning" bold>
        {t[form].needed(SIGNAL_FORMS[form].gatePct, pct)}
      </Text>
      <Button label={`${t.toProfile} →`} description={t.toProfile} onPress={() => openPage("/bio-edit")} />
    </Notice>
  )
}
