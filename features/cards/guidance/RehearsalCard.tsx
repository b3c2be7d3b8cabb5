/*
 * Offers to rehearse a meeting and starts it by sending a ready-made message to the assistant. The
 * first member of the directory is suggested as the partner, and a user of the kind "builder" gets
 * stricter wording both on the card and in the message.
 */
import { useMembers } from "@/core/queries/members"
import { useUserKind } from "@/core/queries/portraitPct"
import { askCaptain } from "@/shell/askCaptain"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"

const TEXTS = {
  label: ["✦ REHEARSAL · 对话彩排", "✦ REHEARSAL"],
  plain: [
    '我扮演你想见的人，你真正去见她之前先走一遍。结束后我给你"哪里说砸了 / 哪里加分"的反馈。',
    "I play the person you want to meet, and we run through it first. Afterwards I tell you what fell flat and what worked.",
  ],
  strict: [
    "我扮演对方，你真正去见她之前先走一遍。结束后我逐字引用你说的话，指出一处用词问题并给替换方案——不接受笼统评语。",
    "I play the other side, and we run through it first. Afterwards I quote you word for word, pick one phrase and offer a better one.",
  ],
  hint: [(name: string) => `在输入框说："彩排 跟${name}"`, (name: string) => `Or type: "彩排 跟${name}"`],
  start: ["开始彩排", "Start"],
  other: ["换一个人", "Somebody else"],
} as const

/**
 * Begins with a comma because it is appended to the sentence in `seed`.
 */
const STRICT_SEED_TAIL = "，走完后逐字引用我说的话，指出一处用词问题给替换方案"

/** Offers to rehearse a meeting in the chat, with the assistant as the other person. */
export function RehearsalCardImpl() {
  const t = useOwnTexts(TEXTS)
  // Undefined while the directory has nobody; the message then says 一位同学 and the hint 某位同学.
  const partner = useMembers()[0]?.name
  const isStrict = useUserKind() === "builder"
  const seed = `彩排 跟 ${partner || "一位同学"}${isStrict ? STRICT_SEED_TAIL : ""}`
  // The second button sends 彩排 without a name, so the suggested partner isn't carried along.
  return (
    <Card>
      <Label>{t.label}</Label>
      <Text variant="body">{isStrict ? t.strict : t.plain}</Text>
      <Text variant="caption" tone="dim">
        {t.hint(partner || "某位同学")}
      </Text>
      <ButtonRow>
        <Btn primary label={t.start} onPress={() => askCaptain(seed, { card: "rehearsal" })} style={IN_ROW} />
        <Btn label={t.other} onPress={() => askCaptain("彩排", { card: "rehearsal" })} style={IN_ROW} />
      </ButtonRow>
    </Card>
  )
}
