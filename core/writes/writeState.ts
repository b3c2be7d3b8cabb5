import { createListeners } from "../listeners"
import { type RememberedRequests, rememberRequest } from "./clientRequestId"

type Snapshot<Input> = {
  /** What is being sent, the oldest first. */
  underWay: readonly Input[]
  /** Why the last attempt failed, in the member's words. */
  failure?: string
}

/**
 * What a write remembers between presses. It lies outside React, since a second tap can come before a button is drawn
 * anew. Each lane (a row's id, say) runs once at a time and has a request id of its own.
 */
export function createWriteState<Input>() {
  const running = new Map<string, Input>()
  const requests: RememberedRequests = new Map()
  const { subscribe, tell } = createListeners()
  let snapshot: Snapshot<Input> = { underWay: [] }

  function publish(failure?: string): void {
    snapshot = { underWay: [...running.values()], failure }
    tell()
  }

  return {
    subscribe,
    getSnapshot: () => snapshot,

    /** False when the lane is taken. */
    begin(lane: string, input: Input): boolean {
      if (running.has(lane)) return false
      running.set(lane, input)
      publish()
      return true
    },
    end(lane: string, failure?: string): void {
      running.delete(lane)
      // The success of one lane leaves the failure of another to be read.
      publish(failure ?? snapshot.failure)
    },
    clearFailure: (): void => void (snapshot.failure !== undefined && publish()),

    /** Those of its lanes. */
    requests,
    requestId: (lane: string, parts: readonly string[]): string => rememberRequest(requests, lane, parts).id,
    /** After a success the same words are a new write. */
    endRequestId: (lane: string): void => void requests.delete(lane),
  }
}

export type WriteState<Input> = ReturnType<typeof createWriteState<Input>>
