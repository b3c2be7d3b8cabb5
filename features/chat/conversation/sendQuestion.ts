import type { QueryClient } from "@tanstack/react-query"
import { apiErrorUserMessage } from "@/core/api/errors"
import type { ChatMessage } from "@/core/chat/messages"
import { type ChatContextRelay, streamChat } from "@/core/chat/streamChat"
import { failureText, failureWords } from "@/core/failureText"
import { pause } from "@/core/pause"
import { type MemberCard, membersQuery, membersRead } from "@/core/queries/members"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { leaveRefusedSession } from "@/core/session/leaveRefusedSession"
import { type HeldIdentity, holdIdentity, session } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { inviteUnasked } from "@/features/cards/inviteUnasked"
import { haptics } from "@/platform/haptics"
import { bioDraft, type QuestionAbout } from "@/shell/handOffs"
import { reportIdentityChange } from "@/ui/IdentityChangeReport"
import type { ToastOptions } from "@/ui/ToastProvider"
import { lookUpText } from "@/ui/texts/locale"
import { refreshAll } from "@/ui/useWrite"
import { fillCard, type Replacement, replacementQuestion } from "./cardFromReply"
import { chooseCard } from "./chooseCard"
import type { Conversation } from "./conversation"
import { type ProfileChange, readProfileBlock, withoutBlocks, wordsOf, wordsSoFar } from "./profileBlock"
import { pushHist } from "./questionHistory"
import { isWorthRepeating, type ReplyAttempt, replyFailure } from "./replyOutcome"
import { keepUnanswered, leaveQuestion } from "./unsentQuestion"

const PAUSE_BEFORE_REPEAT_MS = 600
/** How long a whole reply waits for its card, without which it would end in other suggestions. */
const LONGEST_WAIT_FOR_CARD_MS = 5_000

export type ChatQuestion = {
  text: string
  /** Written by the member in the composer: no seed, chip or retry. */
  isTyped?: boolean
  /** Asked by the app for the member: only the reply is shown. */
  hiddenUser?: boolean
  /** The reply is to become the member's own introduction. */
  draftsBio?: boolean
  about?: QuestionAbout
  /** What the member was after in the sister product that sent them here. */
  relay?: ChatContextRelay | null
}

export type ChatTools = {
  conversation: Conversation
  cache: QueryClient
  showToast: (text: string, options?: ToastOptions) => void
}

/** The way back, which a relay carries too, is no business of the service. */
const relayContext = ({ source, itemId, goal, label }: ChatContextRelay) => ({ source, itemId, goal, label })

type Subscribe = Conversation["subscribe"]

/** What waits for the member is aborted once they have gone on, which any of the sources may tell. */
function abortWhen(isOver: () => boolean, ...sources: Subscribe[]) {
  const controller = new AbortController()
  const stops = sources.map((subscribe) => subscribe(() => isOver() && controller.abort()))
  const release = () => {
    for (const stop of stops) stop()
  }
  return { signal: controller.signal, release }
}

/**
 * The one way to put a question to the assistant. Tells at once whether the question was taken: none is while an
 * answer is still coming, or before the kept conversation has been looked up.
 */
export function sendQuestion(question: ChatQuestion, tools: ChatTools): boolean {
  const text = question.text.trim()
  const { conversation } = tools
  const { isReady, isReplying } = conversation.getStatus()
  if (!isReady || isReplying || text === "") return false

  const { hiddenUser = false } = question
  const held = holdIdentity()
  if (!hiddenUser) {
    track(events.chatMessage, { len: text.length })
    haptics.lightTap()
    if (held.userId) {
      void pushHist(held.userId, text)
      keepUnanswered(held.userId, text)
    }
  }

  const asked = { role: "user", content: text } as const
  const history = conversation
    .getTurns()
    .filter((turn) => !turn.failed && turn.content.trim())
    .map(({ role, content }) => ({ role, content }))
  const questionTurns = hiddenUser ? [] : [{ id: conversation.nextTurnId(), ...asked }]
  const replyId = conversation.nextTurnId()
  conversation.changeStatus({ isReplying: true, lastFailure: null })
  const { personId, card } = question.about ?? {}
  conversation.addTurns(...questionTurns, {
    id: replyId,
    role: "assistant",
    content: "",
    query: text,
    intent: card,
    personId,
  })
  // Somebody whom a button has handed on is invited only where it says so.
  const known = personId || !held.userId ? [] : tools.cache.getQueryData(membersQuery().queryKey)
  let reading: Promise<MemberCard[]> | undefined
  const read = () => {
    reading ??= tools.cache.fetchQuery(membersRead()).catch(() => [])
    return reading
  }
  const findCard = async () => (card ? undefined : chooseCard(conversation, replyId, held, { known, read }))
  void findCard()

  const messages = hiddenUser ? history : [...history, asked]
  const contextRelay = question.relay ? relayContext(question.relay) : undefined
  const exchange = { messages, contextRelay, replyId, findCard, held }
  void receiveReply({ ...question, text }, exchange, tools).finally(() => {
    conversation.changeStatus({ isReplying: false })
    // Only now does the kept conversation have it.
    if (held.userId) keepUnanswered(held.userId, undefined)
  })
  return true
}

/** The conversation goes with the refused session. The question waits in the composer for the same member. */
async function leaveWithQuestion({ text, hiddenUser }: ChatQuestion, held: HeldIdentity): Promise<void> {
  if (!held.userId || !(await leaveRefusedSession(held))) return
  if (!hiddenUser) leaveQuestion(held.userId, { text })
  reportIdentityChange(failureWords(apiErrorUserMessage(401)))
}

type Exchange = {
  messages: Parameters<typeof streamChat>[0]
  contextRelay: ChatContextRelay | undefined
  replyId: string
  /** Nothing to find where a button has named the card. */
  findCard: () => Promise<void>
  held: HeldIdentity
}

async function receiveReply(question: ChatQuestion, exchange: Exchange, tools: ChatTools): Promise<void> {
  const { replyId, held } = exchange
  const { conversation } = tools
  // A silent stream must not outlive the member who asked.
  const { signal, release } = abortWhen(() => !held.isCurrent(), session.subscribe)
  try {
    let attempt = await readReply(exchange, conversation, signal)
    if (held.isCurrent() && isWorthRepeating(attempt)) {
      await pause(PAUSE_BEFORE_REPEAT_MS)
      if (held.isCurrent()) attempt = await readReply(exchange, conversation, signal)
    }
    if (!held.isCurrent()) return
    const failure = replyFailure(attempt)
    if (failure) {
      const error = lookUpText(...failure.text)
      if (attempt.error?.code === 401) void leaveWithQuestion(question, held)
      showFailure(question, { replyId, error, mayRetry: failure.mayRetry }, conversation)
    } else {
      const finding = exchange.findCard()
      await Promise.race([finding, pause(LONGEST_WAIT_FOR_CARD_MS)])
      if (!held.isCurrent()) return
      await acceptReply(question, attempt.text, exchange, tools)
      if (question.isTyped) void inviteBelow(finding, exchange, tools)
    }
  } catch (cause) {
    if (!held.isCurrent()) return
    const reason = failureText(cause, "unknown")
    const error = lookUpText("tabs.chat.fail_connection", { error: reason })
    showFailure(question, { replyId, error, mayRetry: true }, conversation)
  } finally {
    release()
  }
}

async function readReply(
  exchange: Exchange,
  conversation: Conversation,
  signal: AbortSignal,
): Promise<ReplyAttempt> {
  const { messages, contextRelay, replyId, findCard, held } = exchange
  let text = ""
  for await (const event of streamChat(messages, held.token, signal, contextRelay)) {
    if (!held.isCurrent()) break
    if (event.type === "text") {
      text += event.delta
      conversation.growTurn(replyId, wordsSoFar(text))
    } else if (event.type === "matches") {
      conversation.changeTurn(replyId, { matches: event.matches })
      void findCard()
    } else if (event.type === "error") {
      return { text, error: event }
    }
  }
  return { text }
}

function showFailure(
  { text, hiddenUser = false, draftsBio = false, about }: ChatQuestion,
  { replyId, error, mayRetry }: { replyId: string; error: string; mayRetry: boolean },
  conversation: Conversation,
): void {
  const interrupted = Boolean(conversation.getTurn(replyId)?.content)
  conversation.changeTurn(replyId, interrupted ? { interrupted } : { content: error, failed: true })
  if (mayRetry)
    conversation.changeStatus({ lastFailure: { text, error, hiddenUser, interrupted, draftsBio, about } })
}

async function acceptReply(
  question: ChatQuestion,
  reply: string,
  { replyId, held }: Exchange,
  tools: ChatTools,
): Promise<void> {
  const { conversation, showToast } = tools
  const words = wordsOf(reply)
  conversation.changeTurn(replyId, { content: words })
  const bio = withoutBlocks(reply)
  if (question.draftsBio && bio) {
    bioDraft.put(bio)
    const toast = { href: "/bio-edit", ms: 3_500 } as const
    showLater(600, held, () => showToast(lookUpText("tabs.chat.toast_bio_drafted"), toast))
  }
  const block = readProfileBlock(reply)
  if (!block) return
  const outcome = saveLearnt(question, block.change, held, tools)
  // Without words of its own, the reply ends with what has come of it.
  if (words === "") conversation.changeTurn(replyId, await outcome)
}

/** Not once the member has asked something else, begun a new chat or left. */
async function inviteBelow(
  finding: Promise<void>,
  { replyId, held }: Exchange,
  { conversation, ...tools }: ChatTools,
): Promise<void> {
  const isLast = () => conversation.getTurnIds().at(-1) === replyId
  if (!isLast() || !held.isCurrent()) return
  const hasGoneOn = () => !isLast() || !held.isCurrent()
  const { signal, release } = abortWhen(hasGoneOn, session.subscribe, conversation.subscribe)
  const reading = finding.then(() => conversation.getTurn(replyId))
  await inviteUnasked(reading, { ...tools, memory: conversation.cardMemoryOf(replyId), signal })
  release()
}

function showLater(ms: number, held: HeldIdentity, show: () => void): void {
  setTimeout(() => held.isCurrent() && show(), ms)
}

/** Never fails. Gives a turn that tells the outcome. */
async function saveLearnt(
  { draftsBio }: ChatQuestion,
  change: ProfileChange,
  held: HeldIdentity,
  { conversation, cache, showToast }: ChatTools,
): Promise<Partial<ChatMessage>> {
  try {
    const { isChanged, replacements } = await fillCard(change, held)
    if (!held.isCurrent()) return {}
    refreshAll(cache, [portraitPctQuery(), ownProfileQuery()])
    const saved = lookUpText("tabs.chat.toast_profile_saved")
    // Another toast is the way back to the editor.
    if (isChanged && !draftsBio) showLater(400, held, () => showToast(saved, { ms: 2_000 }))
    const isOutdated = (waiting: Replacement) => replacements.some(({ field }) => field === waiting.field)
    const waiting = conversation.getStatus().replacements.filter((one) => !isOutdated(one))
    conversation.changeStatus({ replacements: [...waiting, ...replacements] })
    const [asked] = replacements
    return { content: asked && !isChanged ? replacementQuestion(asked) : saved }
  } catch {
    // The assistant will ask again.
    return { content: lookUpText("tabs.chat.fail_ai_empty"), failed: true }
  }
}
