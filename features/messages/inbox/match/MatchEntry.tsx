/*
 * Connects a match card to the service: reveal and pass are two separate writes, and the card
 * receives their run functions and running flags. A pass is shown in the cached list before the
 * service answers, whereas a reveal waits for the service and then for the fresh list. The card
 * gets its new state through that shared list, not through local state.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { changeAhead } from "@/core/queries/changeAhead"
import { type ChannelMatch, type ChannelMatches, channelMatchesQuery } from "@/core/queries/channelMatches"
import { dmListQuery } from "@/core/queries/dmList"
import { looseText } from "@/core/queries/recordFields"
import { useOwnTexts } from "@/ui/texts/locale"
import { allRefreshed, refreshAfterFailure, useWrite } from "@/ui/useWrite"
import { MatchCourseCard } from "./MatchCourseCard"

const TEXTS = {
  both: ["双方都亮了 · 可以去私聊", "Both identities are revealed · you can start a DM"],
  waiting: ["已亮身份 · 等对方也亮", "Your identity is revealed · waiting for the other person"],
  revealFailed: ["暂时亮不出来 · 稍后再试", "Could not reveal yet · try again shortly"],
  passFailed: ["跳过失败 · 稍后再试", "Could not pass · try again shortly"],
} as const

/**
 * The literal true makes the parse throw on any other answer, so a reply without ok counts as a
 * failed write.
 */
const DoneSchema = v.object({ ok: v.literal(true), status: looseText })

const answerMatch = async (id: string, answer: "reveal" | "pass") =>
  v.parse(DoneSchema, await postAction(apiPath`/api/match/${id}/${answer}`))

/**
 * Marks the one match as dismissed in a new object and keeps the others as they are. A list that
 * isn't loaded yet stays undefined.
 */
const withPassed = (id: string) => (matches: ChannelMatches | undefined) =>
  matches && { items: matches.items.map((one) => (one.id === id ? { ...one, viewerDismissed: true } : one)) }

/** A match in the inbox, with the two answers to it. */
export function MatchEntry({ item }: { item: ChannelMatch }) {
  const t = useOwnTexts(TEXTS)
  const reveal = useWrite({
    send: (id: string) => answerMatch(id, "reveal"),
    // The toast waits for the card that it speaks of.
    onDone: (_answer, _id, cache) => allRefreshed(cache, [channelMatchesQuery()]),
    refreshes: [dmListQuery()],
    // The status in the answer tells whether the other side had revealed already: "mutual" invites
    // to a DM, anything else says to wait.
    done: ({ status }) => (status === "mutual" ? t.both : t.waiting),
    failed: t.revealFailed,
    // Only its answer may have been lost, and the member be known by now.
    onFailed: (_error, _id, cache) => refreshAfterFailure(cache, [channelMatchesQuery()]),
  })
  const pass = useWrite({
    send: (id: string) => answerMatch(id, "pass"),
    // The card folds to its short form at once; the refresh, which follows a failure too, then
    // brings the service's view.
    ahead: (id, cache) => changeAhead(cache, channelMatchesQuery(), withPassed(id)),
    refreshes: [channelMatchesQuery()],
    refreshesOnFailure: true,
    failed: t.passFailed,
  })
  return (
    <MatchCourseCard
      item={item}
      onReveal={reveal.run}
      revealPending={reveal.isRunning}
      onPass={pass.run}
      passPending={pass.isRunning}
    />
  )
}
