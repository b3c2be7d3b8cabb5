import type { ChatMessage } from "@/core/chat/messages"
import { createListeners } from "@/core/listeners"
import { type CardMemory, createCardMemory } from "@/features/cards/cardMemory"
import { questionsAbove } from "@/features/cards/questionsAbove"
import type { QuestionAbout } from "@/shell/handOffs"
import type { Replacement } from "./cardFromReply"

/** The question that failed last, for the retry bar. */
export type LastFailure = {
  text: string
  error: string
  hiddenUser: boolean
  /** Part of the answer had arrived. */
  interrupted: boolean
  draftsBio: boolean
  about?: QuestionAbout
}

export type ConversationStatus = {
  /** The kept transcript has been looked up; nothing can be asked before. */
  isReady: boolean
  isReplying: boolean
  lastFailure: LastFailure | null
  /** What replies would change on the member's card. Each waits for an answer, also past a new chat. */
  replacements: readonly Replacement[]
}

/** Often enough to read as flowing, and leaves a slow phone two free frames after each new layout. */
const GROWTH_EVERY_MS = 50

export type Conversation = ReturnType<typeof createConversation>

/**
 * The turns on screen, held outside React: a growing reply redraws its own turn and nothing else. Growth is
 * reported in steps, every other change at once.
 */
export function createConversation() {
  const { subscribe, tell } = createListeners()
  let turns: readonly ChatMessage[] = []
  let turnIds: readonly string[] = []
  let status: ConversationStatus = {
    isReady: false,
    isReplying: false,
    lastFailure: null,
    replacements: [],
  }
  const cardMemories = new Map<string, CardMemory>()
  let newestId = 0
  let growthReport: ReturnType<typeof setTimeout> | undefined

  function report(): void {
    clearTimeout(growthReport)
    growthReport = undefined
    tell()
  }

  function setTurns(next: readonly ChatMessage[]): void {
    turns = next
    turnIds = next.map(({ id }) => id)
    for (const id of cardMemories.keys()) if (!turnIds.includes(id)) cardMemories.delete(id)
    report()
  }

  const replaceTurn = (id: string, change: Partial<ChatMessage>) => {
    turns = turns.map((turn) => (turn.id === id ? { ...turn, ...change } : turn))
  }

  return {
    subscribe,
    getTurns: () => turns,
    getTurnIds: () => turnIds,
    getTurn: (id: string) => turns.find((turn) => turn.id === id),
    getStatus: () => status,
    /** What the turn's card remembers: it ends with the turn, and is not kept for the next start. */
    cardMemoryOf(id: string): CardMemory {
      const known = cardMemories.get(id)
      if (known) return known
      const above = turns.slice(0, turnIds.indexOf(id))
      const table = above.findLast(({ intent }) => intent === "meetup")
      const memory = createCardMemory(id, questionsAbove(above), table && cardMemories.get(table.id))
      cardMemories.set(id, memory)
      return memory
    },
    /** The current time, or one more than the newest id where the clock stands still. */
    nextTurnId(): string {
      newestId = Math.max(Date.now(), newestId + 1)
      return String(newestId)
    },
    setTurns,
    addTurns: (...added: ChatMessage[]) => setTurns([...turns, ...added]),
    changeTurn(id: string, change: Partial<ChatMessage>): void {
      replaceTurn(id, change)
      report()
    },
    growTurn(id: string, content: string): void {
      replaceTurn(id, { content })
      growthReport ??= setTimeout(report, GROWTH_EVERY_MS)
    },
    changeStatus(change: Partial<ConversationStatus>): void {
      status = { ...status, ...change }
      report()
    },
  }
}
