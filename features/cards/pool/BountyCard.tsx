/*
 * Keeps a draft question and a reward in card state, ranks recipients from the member directory on
 * each render, and sends text, people and reward together in one write. While that write runs and
 * after it succeeds, the card takes its people from the bounty that was sent, not from a new
 * ranking, and locks the text and the reward. A failed write leaves the draft as it was and
 * unlocks it, so that the same button can post again.
 */
import { armWebPushNudge } from "@/core/push/webPushNudge"
import type { MemberCard } from "@/core/queries/members"
import { useMembers } from "@/core/queries/members"
import { allPoolItems } from "@/core/queries/poolItems"
import { type Bounty, POOL_TEXT_LIMIT } from "@/core/writes/poolPosts"
import { Choices } from "@/ui/Choices"
import { Field } from "@/ui/Field"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { useCardState, useCardWrite } from "../kit/cardState"
import { Label } from "../kit/Label"
import { gateWordsOr, poolToast, sendBounty } from "./poolWrites"
import { RecipientList } from "./RecipientList"
import { recipientsOf } from "./recipients"

/**
 * Each entry holds the Chinese words first and the English second. `send` holds functions, because
 * its label carries the reward.
 */
const TEXTS = {
  label: ["☕ 悬赏 · 谁能帮我想清楚这个", "☕ BOUNTY · Who can help me think this through"],
  lead: [
    "写下你想求解的问题——AI 会找圈内最可能有答案的 3 个人，匿名转给 TA 们，也匿名公开在频道里。",
    "Write down your question. Without your name, it goes to the 3 members likeliest to know, and stands in the public channel.",
  ],
  placeholder: [
    "例：ToB SaaS 定价策略有什么反直觉原则…",
    "Say: what is counter-intuitive about pricing B2B software…",
  ],
  reward: ["悬赏额度", "Reward"],
  likely: ["可能知道答案的人", "Likely to know"],
  send: [(reward: string) => `发出悬赏 · ${reward}`, (reward: string) => `Post the bounty · ${reward}`],
  sending: ["发出中…", "Posting…"],
  posted: [
    "✓ 悬赏已发 · 若 TA 们有回应，你会在 inbox 看到。",
    "✓ Posted · any answer will show in your inbox.",
  ],
  toInbox: ["去 inbox 等 →", "Wait in the inbox →"],
  done: ["悬赏已发 · 有回应会在 inbox 出现", "Bounty posted · answers will show in your inbox"],
  replayed: ["这条悬赏已经发过了 · 没有重复打扰这批人", "Already posted · nobody was bothered twice"],
  failed: ["发出失败 · 稍后再试", "Not posted · try again later"],
} as const

const coffees = (count: number) => `☕×${count}`
/**
 * The number goes into the request and the label onto the screen: 3 becomes { value: 3, label:
 * "☕×3" }, and the button then reads "发出悬赏 · ☕×3".
 */
const REWARDS = [1, 2, 3].map((value) => ({ value, label: coffees(value) }))

/** Puts a question, with one to three coffees on it, to the three members likeliest to know. */
export function BountyCardImpl({ query = "", aiContent }: { query?: string; aiContent?: string }) {
  const t = useOwnTexts(TEXTS)
  const members = useMembers()
  const [text, setText] = useCardState("text", query.trim())
  const [reward, setReward] = useCardState("reward", 1)
  // Stays undefined until a post succeeds. Once set, it replaces the send button with the way to
  // the inbox, so this card can't post twice.
  const [posted, setPosted] = useCardState<Bounty<MemberCard> | undefined>("posted", undefined)
  const send = useCardWrite("post", {
    send: sendBounty,
    refreshes: [allPoolItems("bounty")],
    // A replayed answer counts as success too, but its toast says that nobody was asked again.
    done: ({ replayed }) => poolToast(replayed ? t.replayed : t.done),
    failed: (error) => gateWordsOr(error, t.failed),
    // Keeps the bounty as it was sent, so the people listed remain those it went to.
    onDone(_answer, bounty) {
      setPosted(bounty)
      armWebPushNudge("bounty")
    },
  })
  // Undefined while the member is still writing, and again after a failure.
  const sent = posted ?? send.underWay[0]
  // Before sending, the people follow the text as it is typed. If the text is emptied, the ranking
  // falls back to `query`, as does the context handed to `RecipientList` below.
  const people = sent?.people ?? recipientsOf(members, { text, query, aiContent, count: 3 })

  return (
    <Card>
      <Label>{t.label}</Label>
      <Text variant="body">{t.lead}</Text>
      <Field
        value={text}
        onChangeText={setText}
        placeholder={t.placeholder}
        lines={3}
        limit={POOL_TEXT_LIMIT}
        readOnly={!!sent}
      />
      <Label>{t.reward}</Label>
      <Choices
        look="boxes"
        label={t.reward}
        options={REWARDS}
        value={reward}
        onChange={setReward}
        disabled={!!sent}
      />
      <RecipientList label={t.likely} people={people} context={text || query.trim()} />
      {posted ? (
        <>
          <Text variant="small" tone="success">
            {t.posted}
          </Text>
          <Btn label={t.toInbox} onPress={() => openPage("/(tabs)/inbox?tab=sys")} />
        </>
      ) : (
        <Btn
          primary
          label={send.isRunning ? t.sending : t.send(coffees(reward))}
          disabled={send.isRunning || !text.trim() || people.length === 0}
          onPress={() => send.run({ text: text.trim(), people, reward })}
        />
      )}
    </Card>
  )
}
