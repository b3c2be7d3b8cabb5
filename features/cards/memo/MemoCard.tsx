/*
 * Lets a member write a note about one person and shows what became of it. The card goes through
 * three views: a picker until a person is known, then the form, then a confirmation once something
 * was saved. Person, draft and result live in the card's state, and the hook that saves reports
 * back through a callback that stores the result and empties the draft. The confirmation offers a
 * follow-up question that differs by kind of member.
 */
import { cutText } from "@/core/cutText"
import { chineseDayOf } from "@/core/localTime"
import type { MemberCard } from "@/core/queries/members"
import { MEMO_MAX_LENGTH } from "@/core/queries/memos"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { MEMO_TAGS } from "../kit/cardContents"
import { useCardState, useCardText } from "../kit/cardState"
import { FollowUpButton, type FollowUps } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { PersonLine } from "../kit/PersonLine"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { useNamedPerson } from "../kit/useNamedPerson"
import { type SavedMemo, useSaveMemo } from "./useSaveMemo"

const TEXTS = {
  pickLabel: ["✦ 记谁的笔记", "✦ A NOTE ABOUT WHOM"],
  pickHint: [
    "跟谁聊的？选一个人我就建一条备忘存下来。",
    "Who did you talk to? Pick one and I'll keep a note.",
  ],
  title: [(name: string) => `关于 ${name} · 这次聊了什么`, (name: string) => `About ${name} · this talk`],
  private: ["私密", "Private"],
  placeholder: ["聊了什么？她/他提到什么值得记？", "What did they say that is worth keeping?"],
  tags: ["快捷标签", "QUICK TAGS"],
  save: ["存笔记", "Save note"],
  saving: ["存…", "Saving…"],
  other: ["换个人", "Somebody else"],
  onDevice: [
    "⚠ 网络不通 · 这段只存在这台设备上，没同步到云端。联网后请重新保存一次，我才接得上。",
    "⚠ No connection · this note is on this device only. Save it again once you are online, so that I can use it.",
  ],
  saved: [
    (name: string) => `✓ 已存 · 下次提到 ${name} 时我会把这段接上。`,
    (name: string) => `✓ Saved · I'll pick it up when ${name} next comes up.`,
  ],
  next: {
    builder: ["定下一步行动 →", "Set the next step →"],
    thinker: ["标待验证 →", "Mark what to test →"],
    curator: ["找可以引荐的人 →", "Find whom to introduce →"],
    mover: ["设跟进提醒 →", "Plan a follow-up →"],
    scout: ["找交叉点 →", "Find the overlap →"],
  },
} as const

/**
 * Only the label follows the chosen language; the seed, the question handed on to the chat, is the
 * same Chinese sentence with the name filled in. The record type demands a label for each kind, so
 * a kind added to FollowUps must be given one here and in TEXTS.
 */
const followUpsAbout = (name: string, next: Record<keyof FollowUps, string>): FollowUps => ({
  builder: { label: next.builder, seed: `关于刚才跟 ${name} 的笔记，有没有一个下一步行动？` },
  thinker: { label: next.thinker, seed: `刚才和 ${name} 聊的内容里，有没有一个我还没验证的假设？` },
  curator: { label: next.curator, seed: `关于刚才和 ${name} 的对话，圈子里有没有应该认识 TA 的人？` },
  mover: { label: next.mover, seed: `和 ${name} 的这次谈话，下次跟进应该在什么时候、说什么？` },
  scout: { label: next.scout, seed: `和 ${name} 聊到的方向，圈子里还有谁在做相关的事？` },
})

/**
 * Adds a tag with exactly one space before it: "abc" and "abc " both become "abc tag", and an
 * empty draft becomes just "tag" because the leading space is trimmed off. The cut comes last, so
 * in a nearly full note it is the end, the new tag, that is shortened.
 */
const withTag = (text: string, tag: string) =>
  cutText(`${text}${text.endsWith(" ") ? "" : " "}${tag}`.trim(), MEMO_MAX_LENGTH)

/** A private note about one member, right after a talk. */
export function MemoCardImpl(props: TurnOfCard) {
  const t = useOwnTexts(TEXTS)
  // The card name comes after the spread, so it wins over a card name in the props.
  const turn = { ...props, card: "memo" } as const
  const [person, setPerson] = useNamedPerson(turn)
  const [text, setText] = useCardText("text", "")
  const [saved, setSaved] = useCardState<SavedMemo | null>("saved", null)
  // Called only when the note was kept, on the service or on the device. After a failure the draft
  // therefore stays in the field for another try.
  const save = useSaveMemo((memo) => {
    setSaved(memo)
    setText("")
  })

  // The result is checked before the person, since the person is usually still set after saving
  // and the form would otherwise come back. Both returns stand below the hooks, which must run in
  // the same order on each render.
  if (saved) return <Saved {...saved} />
  if (!person) {
    return <PersonPicker label={t.pickLabel} hint={t.pickHint} turn={turn} onPick={setPerson} />
  }
  // Field, tags and buttons are all locked during a save: success empties the draft, so words
  // typed meanwhile would be lost. A draft of mere spaces can't be saved, and the spaces around a
  // note are trimmed before it is sent. Choosing somebody else clears the person but not the
  // draft, which can then be kept about the next one.
  return (
    <Card>
      <MemoHead person={person} />
      <Field
        lines={3}
        limit={MEMO_MAX_LENGTH}
        placeholder={t.placeholder}
        value={text}
        readOnly={save.isRunning}
        onChangeText={setText}
      />
      <Label>{t.tags}</Label>
      <ChipRow>
        {MEMO_TAGS.map((tag) => (
          <Chip
            key={tag}
            label={tag}
            disabled={save.isRunning}
            onPress={() => setText((now) => withTag(now, tag))}
          />
        ))}
      </ChipRow>
      <ButtonRow>
        <Btn
          primary
          label={save.isRunning ? t.saving : t.save}
          disabled={save.isRunning || !text.trim()}
          onPress={() => save.run({ person, text: text.trim() })}
          style={IN_ROW}
        />
        <Btn label={t.other} disabled={save.isRunning} onPress={() => setPerson(null)} style={IN_ROW} />
      </ButtonRow>
    </Card>
  )
}

/**
 * Uses the person stored with the result, not the one picked in the form, so the confirmation
 * names whom the note was saved about.
 */
function Saved({ person, degraded }: SavedMemo) {
  const t = useOwnTexts(TEXTS)
  return (
    <Card>
      <MemoHead person={person} />
      <Text variant="small" tone={degraded ? "warning" : "success"}>
        {degraded ? t.onDevice : t.saved(person.name)}
      </Text>
      <FollowUpButton personId={person.id} byKind={followUpsAbout(person.name, t.next)} />
    </Card>
  )
}

function MemoHead({ person }: { person: MemberCard }) {
  const t = useOwnTexts(TEXTS)
  // The date follows the clock and isn't the time of saving, which the saved result doesn't hold.
  const today = chineseDayOf(useNow())
  return (
    <PersonLine person={person} title={t.title(person.name)} note={today}>
      <Tag label={t.private} tone="dim" />
    </PersonLine>
  )
}
