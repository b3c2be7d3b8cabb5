/*
 * Lets the member word a topic and sends it, with the chosen receiver, to the service as a
 * proposal. Until something is typed, the field shows a default drawn from the question, the
 * receiver and the member's kind. The parent owns both the receiver and the last sent proposal: a
 * success goes up through `onSent`, and the next press compares itself with what comes back as
 * `lastSent`.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { cutText } from "@/core/cutText"
import { readRecord } from "@/core/json"
import { type MemberCard, useMembers } from "@/core/queries/members"
import { useUserKind } from "@/core/queries/portraitPct"
import { looseFlag, optionalText } from "@/core/queries/recordFields"
import { secretaryQuery } from "@/core/queries/secretary"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCardMemory, useCardState, useCardWrite } from "../kit/cardState"
import { MBtn } from "../kit/maritime"
import { SecretarySectionLabel } from "./SecretarySectionLabel"
import { secretaryDefaultTopic } from "./secretaryDefaultTopic"
import { SECRETARY_TEXTS } from "./secretaryTexts"

/**
 * Holds for the default as well as for the field, so a long name or question can't fill it beyond
 * its own limit.
 */
const TOPIC_LIMIT = 200

const AnswerSchema = v.object({ id: optionalText, replayed: looseFlag })

type Draft = { toUserId: string; topic: string }
/**
 * Keeps the exact words and the request id together, since a repeat is recognised by the words and
 * then needs the id.
 */
export type SentProposal = Draft & { clientRequestId: string; id?: string; replayed?: boolean }

type TopicSectionProps = {
  query: string | undefined
  receiver: MemberCard | null
  lastSent: SentProposal | undefined
  onSent: (sent: SentProposal) => void
}

export function TopicSection({ query, receiver, lastSent, onSent }: TopicSectionProps) {
  const t = useOwnTexts(SECRETARY_TEXTS).topic
  const kind = useUserKind()
  // `undefined` means untouched. An emptied field is "", which `??` keeps, so clearing it doesn't
  // bring the default back.
  const [typed, setTyped] = useCardState<string | undefined>("topic", undefined)
  const { askedAt } = useCardMemory()
  const asked = { query, askedAt, members: useMembers() }
  const text = typed ?? cutText(secretaryDefaultTopic(kind, receiver, asked), TOPIC_LIMIT)
  const propose = useCardWrite("propose", {
    async send({ toUserId, topic }: Draft, { requestId }): Promise<SentProposal> {
      // The form stays filled after a success, so another press must count as the same proposal.
      const isRepeat = lastSent?.toUserId === toUserId && lastSent.topic === topic
      // Pressing twice with "coffee" for the same person reuses the first id. Another topic or
      // another receiver asks for an id of its own.
      const clientRequestId = isRepeat ? lastSent.clientRequestId : requestId(["secretary", toUserId, topic])
      const body = { toUserId, topic, clientRequestId }
      return { ...body, ...readRecord(AnswerSchema, await postAction("/api/secretary", body)) }
    },
    refreshes: [secretaryQuery()],
    done: ({ replayed }) => (replayed ? t.replayed : t.sent),
    failed: () => t.failed,
    onDone: (sent) => onSent(sent),
  })
  // The missing person is told before the missing topic, and blanks alone count as no topic.
  // Whatever is lacking both labels the button and disables it.
  const lacking = !receiver ? t.needsPerson : !text.trim() ? t.needsTopic : undefined

  return (
    <>
      <SecretarySectionLabel number="02" title={t.title} />
      <Field value={text} onChangeText={setTyped} placeholder={t.placeholder} lines={3} limit={TOPIC_LIMIT} />
      <MBtn
        primary
        label={propose.isRunning ? t.sending : (lacking ?? t.send)}
        disabled={propose.isRunning || !!lacking}
        onPress={() => receiver && propose.run({ toUserId: receiver.id, topic: text.trim() })}
        style={{ alignSelf: "stretch" }}
      />
      <Text variant="caption" tone="dim">
        {receiver ? t.goesTo(receiver.name) : t.goesToNobody}
      </Text>
    </>
  )
}
