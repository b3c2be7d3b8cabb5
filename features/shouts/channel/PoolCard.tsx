/*
 * Shows one idea or bounty in the shared card frame, with either an answer button or a note on
 * where it stands. The kind picks the texts, colour and emoji; the scope and the authorship pick
 * the label and the controls. An answer goes out through the write passed in, and that write's
 * list of running answers comes back to relabel and disable the buttons.
 */
import {
  bountyReward,
  type PoolItem,
  type PoolKind,
  type PoolScope,
  poolPeerCount,
} from "@/core/queries/poolItems"
import { WatchButton } from "@/features/watch/WatchButton"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardActions, ChannelCard } from "./ChannelCard"
import { POOL_LOOKS, POOL_TEXTS } from "./poolKinds"
import { ReportLine } from "./ReportLine"
import type { AnswerWrite } from "./usePoolAnswer"

/**
 * The bounty's worth is a function in each language, because the number stands inside the
 * sentence.
 */
const TEXTS = {
  worth: [
    (coffees: number) => `悬赏 ${coffees} 杯咖啡`,
    (coffees: number) => `Bounty worth ${coffees} coffees`,
  ],
  onlyOne: ["只投给 1 人", "Only 1 person"],
  settled: ["已完成", "Completed"],
} as const

export type PoolCardProps = {
  kind: PoolKind
  scope: PoolScope
  item: PoolItem
  /**
   * The same write goes to every card of a list, which is how a card knows of an answer begun on
   * another.
   */
  answer: AnswerWrite
}

/** An idea, or a bounty. A member's own reads in the open sea as among the sent: nobody can answer themselves. */
export function PoolCard({ kind, scope, item, answer }: PoolCardProps) {
  const t = useOwnTexts(POOL_TEXTS)[kind]
  const { worth, onlyOne, settled } = useOwnTexts(TEXTS)
  const { emoji, color, shown } = POOL_LOOKS[kind]
  const isReceived = scope === "received"
  // In the sent scope an item for one person shows onlyOne instead, so the isForOne test here
  // matters for the public scope.
  const label = isReceived || item.isForOne ? t.receivedLabel : t.label
  // Null means no tag. The tag is tested against null and not for truth, so a reward of 0 would
  // still show.
  const reward = kind === "bounty" ? bountyReward(item) : null
  const peerCount = poolPeerCount(item.payload)
  const waitingNote = peerCount > 0 ? t.sentTo(peerCount) : t.sent
  // Being settled outranks the count: an item sent to 3 people reads as completed once it is
  // settled, and as sent to 3 before that.
  const sentNote = item.isSettled ? settled : waitingNote
  // Matched by kind and not by id: while one idea is being answered, the buttons of all ideas are
  // disabled, but only the one with the same id changes its label. Bounties stay open to answers.
  const underWay = answer.underWay.find((answered) => answered.kind === kind)
  // The two authorship tests differ on purpose of use: an undefined viewerIsAuthor still gives the
  // answer button, but the public report line needs a definite false.
  return (
    <ChannelCard
      testID={`${kind}-${item.id}`}
      emoji={emoji}
      label={scope === "sent" && item.isForOne ? onlyOne : label}
      labelColor={color}
      tag={reward !== null && <Tag label={`${emoji} ×${reward}`} description={worth(reward)} />}
      time={item.createdAt}
    >
      <Text variant="reading">{shown(item.body)}</Text>
      <CardActions aside={!isReceived && <WatchButton targetType={kind} targetId={item.id} tint={color} />}>
        {scope === "public" && !item.viewerIsAuthor ? (
          <Button
            size="small"
            look={{ box: { backgroundColor: color, borderColor: color }, text: { color: MARITIME.onDark } }}
            label={underWay?.id === item.id ? t.answering : t.answer}
            disabled={!!underWay}
            onPress={() => answer.run({ kind, id: item.id })}
          />
        ) : (
          <Text variant="caption" tone="dim">
            {isReceived ? t.received : sentNote}
          </Text>
        )}
      </CardActions>
      {(isReceived || (scope === "public" && item.viewerIsAuthor === false)) && (
        <ReportLine type={kind} id={item.id} />
      )}
    </ChannelCard>
  )
}
